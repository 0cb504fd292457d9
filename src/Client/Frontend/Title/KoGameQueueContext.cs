/// <summary>The window in which the user waits for a place on a full server.</summary>
[StandIn("the window of the login queue")]
public sealed class KoGameQueueContext() : WUIContext("", []);
