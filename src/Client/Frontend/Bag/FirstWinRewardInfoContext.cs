/// <summary>The window that tells what a box for wins holds.</summary>
public sealed class FirstWinRewardInfoContext(string title = "", List<RewardData>? rewards = null) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/FirstWinRewardPanel.prefab", ["ZanraGame_Main/POP"]), IExample
{
    public readonly List<RewardData> rewards = rewards ?? [];
    public readonly string title = title;

    public static Context? Example => new FirstWinRewardInfoContext(
        Localization.Localize("FirstWinReward"), [new(REWARDTYPE.COIN, 0, 500), new(REWARDTYPE.CASH, 0, 10)]);
}
