using Newtonsoft.Json.Linq;
using Quorra;

/// <content>
/// What the lobby asks of the back end when it opens. What fills the account is read even when the screen has been left.
/// </content>
public sealed partial class ZanraGame_Main
{
    private static readonly int[] s_stepsOfTutorial = [1000, 10, 30, 50, 60, 70];

    /// <summary>Nobody has told the player of his level yet.</summary>
    private static bool HasLevelNews => LevelNews.KnownAt(Account.playUserData.level) < Account.playUserData.level;

    /// <summary>Called after each reply with the main screen's news.</summary>
    public Action? Call { get; set; }

    /// <summary>Levels 10 and 12 each bring a lesson of their own.</summary>
    private static bool IsPastTutorial => Account.playUserData.level switch
    {
        10 => UsersDataManager.GuideIDList.Contains(100),
        12 => UsersDataManager.GuideIDList.Contains(120),
        _ => s_stepsOfTutorial.All(UsersDataManager.GuideIDList.Contains),
    };

    /// <summary>Asks for what is new.</summary>
    public void GetGameMainInfo(Action? call = null)
    {
        Call = call;
        Ask(Http.GameMainInfo(Sid, callBack: OnSuccessGetMainInfo));
    }

    public void GetFriendList()
        => Http.GetFriendList(Sid, null, OnSuccessGetFriendList, GetFriendListAfter);

    /// <summary>Asks for the owned characters, and then for the computer's habits.</summary>
    public void GetAllPlayers() => Http.GetPlayers(Sid, null, OnSuccessGetPlayers);

    public void OnSuccessGetMainInfo(string reply)
    {
        foreach (JToken detail in Reply.Details(reply))
        {
            Account.ReadAccount(detail);
        }

        Greet();
        creditUI?.ShowCredit(false);
        UpdateNewMarkStatus();
        Ask(Boxes.GetWinRewardInfo(UpdateFirstWinRewardsInfo));
        Account.GetAllPlayersBattleInfo();
        SetFirstPayActive();
        UpdateFirstChargeNewMark();
        Call?.Invoke();
    }

    public void OnSuccessGetFriendList(string reply) => Account.ParseFriendList(reply);

    /// <summary>Nothing, unless a script takes its place.</summary>
    public void GetFriendListAfter()
    {
    }

    public void OnSuccessGetPlayers(string reply)
    {
        Log.Info(reply);
        Account.GetCharacterInfo(reply);
        Http.GetAIAttributeData(Sid, null, OnSuccessGetAI);
    }

    public void OnSuccessGetAI(string reply)
    {
        if (Reply.Details(reply).LastOrDefault()?.ToString() is { Length: > 0 } table)
        {
            AIAttributeCSVReader.instance.ReadAIAttributeData(table);
        }
    }

    /// <summary>
    /// Takes the skills that exist, and asks on: for those that are learned, then for the tutorial's rewards.
    /// </summary>
    public void OnSuccessGetSkillData(string reply)
    {
        SkillDataManager.instance.LoadSkillData(reply);
        Http.GetAllSkillInfo(Sid, OnSuccessGetSkillInfo);
    }

    public void OnSuccessGetSkillInfo(string reply)
    {
        Account.ParseAllLearnedSkillInfo(reply);
        Http.GetInGameGuideInfo(Sid, null, OnSuccessGetInGameGuideInfo);
    }

    public void OnSuccessGetInGameGuideInfo(string reply)
    {
        UsersDataManager.ReadGuideRewards(reply);
        Tell("OnGuideInfo", reply);
    }

    internal static void ReadMarks(JToken detail)
    {
        LobbyNews.Take((key, otherwise) => detail.Int(key, otherwise));
        Read("active_new", ref UsersDataManager.IsShowActivityNew);
        Read("level_new", ref UsersDataManager.IsShowActivityLevelNew);
        Read("win_new", ref UsersDataManager.IsShowActivityWinNew);
        Read("timelimited_new", ref UsersDataManager.IsShowActivityTimeLimitedNew);
        Read("question_new", ref UsersDataManager.IsShowActivityQuestionnaireNew);
        Read("feedback_new", ref UsersDataManager.IsShowActivityFeedbackNew);
        Read("friend_invitation", ref UsersDataManager.IsShowActivityInviteFriend);
        Read("isResearchRed", ref UsersDataManager.IsShowActivityWebViewNew);
        Read("total_pay", ref UsersDataManager.IsShowActivityTotalChargeNew);
        Read("total_cost", ref UsersDataManager.IsShowActivityTotalComsumptionNew);
        Read("maxStage", ref Account.playUserData.max_stage);
        UsersDataManager.FollowStage(detail);

        void Read(string key, ref int value) => value = detail.Int(key, value);
    }

    /// <summary>
    /// Tells of a level of which no result has told: he has left that too soon, or has had the experience from elsewhere.
    /// </summary>
    private static void TellOfLevel()
    {
        if (!HasLevelNews || !IsBare)
        {
            return;
        }

        int level = Account.playUserData.level;
        GameResultLevelUpContext news = new(level, 0) { Before = LevelNews.KnownAt(level) };
        if (KoPOPWINMgr.getKoWINUIBehaviourByPath(news.LoadPath) is not null)
        {
            KoPOPWINMgr.ShowPOPWin(news);
        }
        else
        {
            // He may go on to another screen while it loads, and it would come over that.
            KoPOPWINMgr.PreLoad(news);
        }
    }

    /// <summary>
    /// Opens one window at most in a run: whoever comes back from a match wants to play on, and what there is to take has
    /// its mark.
    /// </summary>
    private static void Greet()
    {
        if (!IsPastTutorial)
        {
            GamePromotionCtrl.IfShowPromotionTwice = false;
            return;
        }

        // Who has gone on already, or has something else to read, is greeted when he comes back.
        if (!IsBare || HasLevelNews)
        {
            return;
        }

        if (GamePromotionCtrl.IfShowPromotionTwice
            && KoGameMainUIStart.Instance?.CheckIfAllNotShow != true
            && !CommonData.FindFunTag(FunTag.Function_Promotion))
        {
            GamePromotionCtrl.IfShowPromotionTwice
                = GameProfitLoginCtrl.IfShowPuzzleDrawTwice = GameProfitLoginCtrl.IfShowProfitLoginTwice = false;
            KoPOPWINMgr.ShowPOPWin(new GamePromotionContext());
        }
        else
        {
            GameProfitLoginCtrl.ShowPuzzleDraw();
        }
    }
}
