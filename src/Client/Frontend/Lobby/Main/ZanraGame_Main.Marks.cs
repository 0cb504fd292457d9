using System.Collections;
using Sideline;

/// <content>The red marks that say where there is something new.</content>
public sealed partial class ZanraGame_Main
{
    /// <summary>The activities that earn a mark while they run, by the numbers that the scripts know.</summary>
    private static readonly (int Type, FunTag Tag)[] s_timedActivities =
    [
        (9, FunTag.Activity_Multi2v2),
        (10, FunTag.Activity_Single3v3ai),
        (11, FunTag.Activity_Double),
        (16, FunTag.Activity_Qualifying),
        (15, FunTag.Activity_Multi3v3),
    ];

    public SceneObject? playerNewMark;
    public SceneObject? activityNewMark;
    public SceneObject? profitLoginNewMark;
    public SceneObject? puzzleDrawNewMark;

    private Routine? _watchingActivities;

    /// <summary>Whether an open activity runs or has something to take.</summary>
    public bool CheckActivityMask()
    {
        foreach ((int type, FunTag tag) in s_timedActivities)
        {
            if (!CommonData.FindFunTag(tag)
                && KoGameMainUIStart.Instance?.CheckBooleanLuaFunction("CheckActivityGoing", type) == true)
            {
                return true;
            }
        }

        return HasNews(UsersDataManager.IsShowActivityTimeLimitedNew, FunTag.Activity_TimeLimited)
            || HasNews(UsersDataManager.IsShowActivityLoginNew, FunTag.Activity_LoginGift)
            || HasNews(UsersDataManager.IsShowActivityLevelNew, FunTag.Activity_LevelUpGift)
            || HasNews(UsersDataManager.IsShowActivityWebViewNew, FunTag.Activity_Qustionnaire)
            || HasNews(UsersDataManager.IsShowActivityInviteFriend, FunTag.Activity_InviteFriend)
            || HasNews(UsersDataManager.IsShowActivityTotalChargeNew, FunTag.Activity_TotalCharge)
            || HasNews(UsersDataManager.IsShowActivityTotalComsumptionNew, FunTag.Activity_TotalConsumption);

        static bool HasNews(int mark, FunTag feature) => mark == 1 && !CommonData.FindFunTag(feature);
    }

    public void UpdateNewMarkStatus()
    {
        playerNewMark?.Active = UsersDataManager.IsShowPlayerNew == 1;
        profitLoginNewMark?.Active = UsersDataManager.IsShowActivityProfitLoginNew == 1;
        obj_questMark?.Active = UsersDataManager.IsShowQuestNew == 1 || UsersDataManager.IsShowAchievementNew == 1;
        UpdatePuzzleDrawNewMark();
        ShowClubRedMark();
        ShowChatNews();
    }

    /// <summary>Shows what was said last, and whether a friend or the club has written something that was not read yet.</summary>
    public void ShowChatNews()
    {
        chatText?.Text = ChatLog.LastWords is { Length: > 0 } words ? words : Localization.Localize("CHAT_HINT");
        newMessageMark?.Active = ChatLog.Unread.Count > 0;
        newGuildMessageMark?.Active = ChatLog.HasClubNews;
    }

    public void UpdatePuzzleDrawNewMark()
        => puzzleDrawNewMark?.Active = UsersDataManager.IsShowActivityPuzzleDrawNew == 1;

    /// <summary>Has the top bar take off the marks of mail and friends.</summary>
    public void UpdateNewInfo()
    {
        facade.SendMessageCommand("TopMain_MailNewHide");
        facade.SendMessageCommand("TopMain_FriendNewHide");
    }

    public void UpdateFirstChargeNewMark() => facade.SendMessageCommand("UpdateFirstChargeNewMark");

    /// <summary>Shows the offer for the first purchase for as long as its reward is not taken.</summary>
    public void SetFirstPayActive() => facade.SendMessageCommand("FirstChargeActive");

    /// <summary>Shows whether somebody would like to join the user's club, or a chest waits for him there.</summary>
    public void ShowClubRedMark()
        => guildRedMark?.Active = Account.Club is { } club && (club.applyNum > 0 || club.HasChest);

    /// <summary>Midnight brings other boxes, quests and marks, as if the player had just come.</summary>
    private IEnumerator WatchActivities()
    {
        DateTime day = UsersDataManager.Today;

        // The first look always draws the badges: what they say may have ended while another screen was open.
        bool? isDoubled = null;
        while (UsersDataManager.now_dt > 0)
        {
            activityNewMark?.Active = CheckActivityMask();
            if (isDoubled != DoubleHours.AreNow)
            {
                isDoubled = DoubleHours.AreNow;
                DoubleInfo?.ShowDouble(false);
            }

            if (day != UsersDataManager.Today)
            {
                day = UsersDataManager.Today;
                Tell("Reopen");
                KoPOPWINMgr.Refresh();
            }

            yield return Wait.Seconds(1);
        }
    }
}
