/// <summary>The window that says that a server is full.</summary>
public sealed class KoGameQueueContext()
    : WUIContext("assets/zanralobby/res/prefab/popwin/mylogin/GameQueuePanel.prefab", ["Client/WIN"]);
