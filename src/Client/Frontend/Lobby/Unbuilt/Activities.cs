/// <summary>
/// Hands WUIContext the prefab of the log-in rewards window.
/// </summary>
[StandIn("the rewards for logging in")]
public sealed class GameProfitLoginContext() : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/GameProfitLogin.prefab", ["ZanraGame_Main/POP"]);
