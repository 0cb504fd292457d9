/// <summary>What a newcomer gets on each of his first days.</summary>
public sealed class GameProfitLoginContext() : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/GameProfitLogin.prefab", ["ZanraGame_Main/POP"]);
