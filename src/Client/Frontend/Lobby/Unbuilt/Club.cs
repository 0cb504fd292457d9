[StandIn("the club")]
public sealed class GameClubContext() : UIContext(
    62, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/GameClubNew.prefab", ["ZanraGame_Main/BP"]);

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
