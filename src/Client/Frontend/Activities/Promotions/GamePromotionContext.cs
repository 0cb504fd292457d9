/// <summary>The offers.</summary>
/// <param name="afterCall">Kept for the window's script.</param>
public sealed class GamePromotionContext(Action? afterCall = null) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/GamePromotion.prefab", ["ZanraGame_Main/POP"])
{
    public readonly Action? afterCall = afterCall;
}
