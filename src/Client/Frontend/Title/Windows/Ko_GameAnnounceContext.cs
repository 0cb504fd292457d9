/// <summary>The window with the server's announcement.</summary>
public sealed class Ko_GameAnnounceContext() : WUIContext(
    "assets/zanralobby/res/prefab/popwin/mylogin/GameAnnouncePanel.prefab", ["ZanraGame_Main/POP", "Client/layer2"]);
