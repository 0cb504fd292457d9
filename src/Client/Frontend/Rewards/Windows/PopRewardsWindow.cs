using System.Collections;
using System.Numerics;
using Sideline;

/// <summary>Shows what the account was given, one reward after the other: up to five in a row, more in a long list.</summary>
[NeedsTweens("PopIn", "PopColIn", "PopOut", "PopColOut")]
public sealed class PopRewardsWindow : KoWINUIBehaviour
{
    private const float SecondsBetweenCells = 0.3f;
    private const int LongestRow = 5;
    private const string Effects = "assets/zanrashare/ui_effect/prefab/";
    private const string Titles = "assets/zanralobby/res/images/common/frame/ui_global_Result_title_0";

    /// <summary>Runs whenever the window closes.</summary>
    public static Action? activitiClickExit;

    public Label title = null!;

    /// <summary>Says what a single reward is good for, or what to do with a card among several.</summary>
    public Label Description = null!;

    /// <summary>Says by a picture why there are rewards.</summary>
    public DrawingView img_title = null!;

    /// <summary>What holds the row, and the row.</summary>
    public SceneObject rewardObj1 = null!;
    public Transform rewardGrid1 = null!;

    /// <summary>What holds the long list, and the list.</summary>
    public SceneObject rewardObj2 = null!;
    public Transform rewardGrid2 = null!;
    public ScrollView srollRect = null!;
    public NewRewardItem newRewardItemPrefab = null!;

    /// <summary>The light behind the window, and the window.</summary>
    public Place img_BG1 = null!;
    public Place img_BG2 = null!;

    /// <summary>Both, which stand higher with a long list.</summary>
    public Transform MainUI = null!;
    public LuaTarget luaTarget = null!;
    public SceneObject effectRoot1 = null!;
    public SceneObject effectRoot2 = null!;

    /// <summary>The cells that are still hidden.</summary>
    private readonly List<NewRewardItem> itemList = [];
    private Action? CallBack;

    public override void Open()
    {
        base.Open();
        PopRewardsWindowWContext given = context as PopRewardsWindowWContext
            ?? throw new InvalidOperationException("The rewards were opened with another window's context.");
        if (given.luaTable is { } filling)
        {
            luaTarget.InvokeLuaMethod("Open", filling);
            return;
        }

        title.Text = string.IsNullOrEmpty(given.title) ? Localization.Localize("TipInfo36") : given.title;
        ShowRewards(given.list, given.Close, given.ShowRewardEffect);
        int picture = given.getRewardType switch
        {
            GetRewardType.Activity or GetRewardType.TrainReward => 1,
            GetRewardType.Buying => 2,
            GetRewardType.LevelUp => 3,
            _ => 0,
        };
        if (picture > 0)
        {
            img_title.Drawing = AssetBundleLoader.LoadSprite($"{Titles}{picture}.png");
        }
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
    /// <param name="rewards">What is shown.</param>
    /// <param name="call">Runs when the window closes.</param>
    /// <param name="isLit">Whether the rewards glow.</param>
    public void ShowRewards(List<RewardData>? rewards, Action? call, bool isLit)
    {
        if (rewards is not { Count: > 0 })
        {
            return;
        }

        bool isLong = rewards.Count > LongestRow;
        RewardData? told = rewards.Count == 1 ? rewards[0] : rewards.Find(reward => !isLong && reward.Given != reward);
        Description.Text = told is null ? "" : Utile.DescriptionOf(told);
        (rewardObj1.Active, rewardObj2.Active) = (!isLong, isLong);
        (img_BG1.Height, img_BG2.Height) = isLong ? (Units(1025), Units(497)) : (Units(690), Units(328));
        MainUI.LocalPosition = new Vector3(0, isLong ? 65 : 0, 0);
        Utile.AddChild(
            isLong ? rewardGrid2 : rewardGrid1,
            newRewardItemPrefab,
            rewards,
            (reward, cell) => cell.SetData(reward, NewRewardItem.EnumRewardType.ShowType, 90, isLit),
            cellList: itemList,
            bornActive: false);
        CallBack = call;
        UpdateUI();
    }

    /// <summary>Goes on to show the rewards that are still hidden.</summary>
    public void UpdateUI() => Run(Reveal());

    /// <summary>Shows them all at once.</summary>
    public void ShowReward() => itemList.ForEach(cell => cell.Object.Active = true);

    public void OnClose() => KoPOPWINMgr.ClosePOPWIN(new PopRewardsWindowWContext(GetRewardType.Activity));

    protected override void OnCreated()
    {
        AssetBundleLoader.Copy<Transform>($"{Effects}FX_Reward_Popup.prefab", effectRoot1);
        AssetBundleLoader.Copy<Transform>($"{Effects}FX_Reward_Comp.prefab", effectRoot2)
            .LocalScale = new Vector3(1.25f);
    }

    private static Extent Units(float length) => new(0, length);

    private IEnumerator Reveal()
    {
        while (itemList.Count > 0)
        {
            itemList[0].Object.Active = true;
            itemList.RemoveAt(0);
            if (rewardObj2.Active)
            {
                srollRect.Offset = srollRect.Limit;
            }

            yield return Wait.Seconds(SecondsBetweenCells);
        }
    }
}
