/*
 * Shows one band of the ranking by wins: its places, its reward and two pictures. SetData stores
 * band and count before UpdateUI, which reads both.
 */
using Sideline;

/// <summary>What a place, or the last places together, will get.</summary>
public sealed class WinRewardSlot : Component
{
    private const int LastPlace = 10;
    private const string Pictures = "assets/zanralobby/res/images/event/event_winReward_productImage_0";

    public Label? descLabel;
    public Label? rankLabel;

    /// <summary>The band, from 1.</summary>
    public int rankIndex;

    /// <summary>The number of bands.</summary>
    public int max;
    public DrawingView? rewardIcon;
    public DrawingView? rewardType;

    public void SetData(int band, int bandCount)
    {
        (rankIndex, max) = (band, bandCount);
        UpdateUI();
    }

    public void UpdateUI()
    {
        // The last band takes in the places up to the tenth: with max at 8, band 3 reads 3 and
        // band 8 reads 8-10.
        rankLabel?.Text = string.Format(
            Localization.Localize("SAMEPROINF12"), rankIndex < max ? $"{rankIndex}" : $"{rankIndex}-{LastPlace}");
        descLabel?.Text = string.Format(
            Localization.Localize($"ActivityWinRankDesc{rankIndex}"),
            GameActivityDataManager.instance.winRewardDic.GetValueOrDefault(rankIndex)?.RewardValue);
        // Bands count from 1 but pictures from 0, so band 1 loads the names ending in 00_0.png and
        // 00_1.png.
        AssetBundleLoader.LoadSprite($"{Pictures}{rankIndex - 1}_0.png", rewardIcon);
        AssetBundleLoader.LoadSprite($"{Pictures}{rankIndex - 1}_1.png", rewardType);
    }
}
