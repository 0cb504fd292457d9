using System.Collections;
using Sideline;

/// <summary>Shows what the account was given, one reward after the other.</summary>
[StandIn("It has one row of plain icons: no long list that scrolls, no sparkle, no title picture, and no script.")]
[NeedsTweens("PopIn", "PopColIn", "PopOut", "PopColOut")]
public sealed class PopRewardsWindow : KoWINUIBehaviour
{
    private const float SecondsBetweenCells = 0.3f;

    /// <summary>Runs whenever the window closes.</summary>
    public static Action? activitiClickExit;

    public Label title = null!;
    public Transform rewardGrid1 = null!;
    public RewardItem newRewardItemPrefab = null!;

    /// <summary>The cells that are still hidden.</summary>
    private readonly List<RewardItem> itemList = [];
    private Action? CallBack;

    public override void Open()
    {
        base.Open();
        PopRewardsWindowWContext given = context as PopRewardsWindowWContext
            ?? throw new InvalidOperationException("The rewards were opened with another window's context.");
        if (!string.IsNullOrEmpty(given.title))
        {
            title.Text = given.title;
        }

        ShowRewards(given.list, given.Close);
    }

    public override void PlayOpenAni()
        => CommonFunc.TweenRestartById("PopIn", startCall: () => CommonFunc.TweenRestartById("PopColIn"));

    public override void PlayCloseAni() => CommonFunc.TweenRestartById("PopOut", startCall: () =>
    {
        CommonFunc.TweenRestartById("PopColOut");
        activitiClickExit?.Invoke();
        CallBack?.Invoke();
        itemList.Clear();
    });

    /// <summary>Begins to show rewards. An empty list changes nothing.</summary>
    public void ShowRewards(List<RewardData>? rewards, Action? call)
    {
        if (rewards is { Count: > 0 })
        {
            Utile.AddChild(
                rewardGrid1,
                newRewardItemPrefab,
                rewards,
                (reward, cell) => cell.SetData(reward, showName: true),
                cellList: itemList,
                bornActive: false);
            CallBack = call;
            Run(Reveal());
        }
    }

    public void OnClose() => KoPOPWINMgr.ClosePOPWIN(new PopRewardsWindowWContext(GetRewardType.Activity));

    private IEnumerator Reveal()
    {
        while (itemList.Count > 0)
        {
            itemList[0].Object.Active = true;
            itemList.RemoveAt(0);
            yield return Wait.Seconds(SecondsBetweenCells);
        }
    }
}
