/*
 * Feeds the lobby's small widgets with fixed sample data, one public method for one case. Some
 * methods hand values straight to a widget or window; the others change the shared managers, so
 * level, tags and notices live there and not in this component. OnStart sets the level that
 * RaiseLevel then counts up from.
 */
using Sideline;

/// <summary>Plays the back end for the page of the lobby's small parts.</summary>
public sealed class LobbyTour : Component
{
    private static readonly int[] s_features =
        [(int)FunTag.Character_Train, (int)FunTag.Battle_Room, (int)FunTag.Function_Qualifying];

    private static readonly List<RewardData> s_gifts = [new(REWARDTYPE.COIN, 0, 500), new(REWARDTYPE.CASH, 0, 20)];

    public ChangePositionInfo Prompt = null!;
    public BoxUIHelper Box = null!;
    public PopWinGetRewards Gifts = null!;

    public void Announce() => Queue(new(GameMarquee.MarqueeInfo.Notice, Localization.Localize("MARQUEE_TRIAL_1")));

    public void Horn()
        => Queue(new(GameMarquee.MarqueeInfo.Horn, Localization.Localize("MARQUEE_TRIAL_3"), "Pico", repeatCount: 2));

    public void CloseFeatures(bool isClosed)
    {
        // Taking the three tags out before adding them keeps them from piling up when the same
        // value comes twice. The message goes last, so that its receivers find the finished list.
        CommonData.FunTag.RemoveAll(s_features.Contains);
        CommonData.FunTag.AddRange(isClosed ? s_features : []);
        AppFacade.Instance.SendMessageCommand(NotiConst.Function_Edit_TagChange);
    }

    /// <summary>
    /// From the 1 that OnStart sets, the level goes to 6, 11, 16 and so on.
    /// </summary>
    public void RaiseLevel() => UsersDataManager.instance.playUserData.level += 5;

    public void Ask() => Prompt.ShowChangeInfo(null);

    public void OfferCrest()
        => KoPOPWINMgr.ShowPOPWin(new UICrestBuyWinContext(RuneDataManager.Offers.FirstOrDefault()));

    public void OpenBox() => Box.PlayBoxAni(s_gifts);

    public void ListRewards() => Gifts.Show(s_gifts);

    public void OpenEffects()
        => UIContextMgr.Push(new UIContext(0, "Assets/Game/Widgets/EffectTour.prefab", ["ZanraGame_Main/BP"]));

    protected override void OnStart() => UsersDataManager.instance.playUserData.level = 1;

    private static void Queue(GameMarquee.MarqueeInfo line)
    {
        // The line is added before the marquee starts, and is added even where no marquee exists.
        PublicGameData.addNotice(line);
        GameMarquee.instance?.MarqueeStart();
    }
}
