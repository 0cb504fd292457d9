// Windows that the lobby opens and that are not built yet. Whoever builds one takes it out of here.

[StandIn("the ranking by wins")]
public sealed class WinRankContext() : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwiniii/WinRankPanel.prefab", ["ZanraGame_Main/POP"]);

[StandIn("the card of an account")]
public sealed class MyUserInfoContext(TeamUserData? data = null) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwiniii/MyUserInfoPanel.prefab", ["ZanraGame_Main/POP"])
{
    public readonly TeamUserData? data = data;
}

[StandIn("the rewards for logging in")]
public sealed class GameProfitLoginContext() : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/GameProfitLogin.prefab", ["ZanraGame_Main/POP"]);

[StandIn("the offer for the first purchase")]
public sealed class FirstChargeContext() : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/FirstChargeActivity.prefab", ["ZanraGame_Main/POP"]);

[StandIn("the wheel of fortune")]
public sealed class PuzzleDrawContext() : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/PuzzleDraw.prefab", ["ZanraGame_Main/POP"]);

[StandIn("the promotions")]
public sealed class GamePromotionContext() : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/GamePromotion.prefab", ["ZanraGame_Main/POP"]);

[StandIn("the cards")]
public sealed class ZanraCardWinContext() : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/CardWin.prefab", ["ZanraGame_Main/POP"]);

[StandIn("the tips for beginners")]
public sealed class GuideTipTransformContext() : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwiniii/GuideTip.prefab", ["ZanraGame_Main/TOP"]);

[StandIn("what a box for wins holds")]
public sealed class FirstWinRewardInfoContext(string title, List<RewardData> rewards) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/FirstWinRewardPanel.prefab", ["ZanraGame_Main/POP"])
{
    public readonly string title = title;
    public readonly List<RewardData> rewards = rewards;
}

[StandIn("the welcome for a new character")]
public sealed class MyPlayerNewAddedPanelContext(List<RewardData> heroes, Action? afterCall) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/MyPlayerNewAddedPanel.prefab", ["ZanraGame_Main/POP"])
{
    public readonly List<RewardData> heroes = heroes;
    public readonly Action? afterCall = afterCall;
}
