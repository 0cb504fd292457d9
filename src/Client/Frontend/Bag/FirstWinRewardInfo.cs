using Sideline;

/// <summary>Tells what the next box for wins holds.</summary>
[NeedsTweens("FirstWinRewardIn", "FirstWinRewardOut")]
public sealed class FirstWinRewardInfo : KoWINUIBehaviour
{
    public Label titleLabel = null!;

    /// <summary>Up to three stand in the middle, more begin at the left.</summary>
    public Place uiGrid = null!;
    public NewRewardItem rewardItem = null!;

    public override void Refresh()
    {
        if (context is not FirstWinRewardInfoContext box)
        {
            return;
        }

        if (box.title.Length > 0)
        {
            titleLabel.Text = box.title;
        }

        uiGrid.Pack = box.rewards.Count > 3 ? Pack.Start : Pack.Centre;
        Utile.AddChild(
            uiGrid.Transform,
            rewardItem,
            box.rewards,
            (reward, cell) => cell.SetData(reward, NewRewardItem.EnumRewardType.None, 45, ShowEffect: true));
    }

    public override void PlayOpenAni() => CommonFunc.TweenRestartById("FirstWinRewardIn");

    public override void PlayCloseAni() => CommonFunc.TweenRestartById("FirstWinRewardOut");

    public void OnClose() => KoPOPWINMgr.ClosePOPWIN(new FirstWinRewardInfoContext());
}
