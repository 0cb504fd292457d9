using Newtonsoft.Json.Linq;

/// <content>
/// What the account has. The reply to whatever changes something says all of it anew, so that no screen has to keep it up to
/// date, and none that is left too early can lose anything.
/// </content>
public sealed partial class UsersDataManager
{
    /// <summary>The functions that say what the account has, and who takes up their answers.</summary>
    private static readonly Dictionary<string, HqSocket.CallBackData> s_holdings = new()
    {
        ["GetPlayers"] = reply => instance.GetCharacterInfo(reply),
        ["GetBagInfo"] = KoBackpackContxt.ParseBackpack,
        ["GameMainInfo"] = reply => instance.ReadAccount(Reply.Detail(reply)),
        ["GetAllSkillInfo"] = reply => instance.ParseAllLearnedSkillInfo(reply),
        ["GetRuneInfo"] = RuneDataManager.ReadOwn,
        ["GetCoachInfo"] = MentorDataManager.ReadOwn,
        ["GetFriendList"] = reply => instance.ParseFriendList(reply),
        ["GetPurchases"] = Ko_GameShopContext.ReadPurchases,
        ["GetInGameGuideInfo"] = ReadGuideRewards,
        ["GetStoryInfo"] = ZanraGameStoryDataLoader.ReadProgress,
        ["GetAchievementInfo"] = reply => instance.ReadFeats(Reply.Detail(reply)),
        ["GetGuildInfo"] = reply => instance.ReadClub(Reply.Detail(reply)),
        ["WinReward"] = reply => FirstWinBoxRewardHanlder.instance.Read(reply),
    };

    /// <summary>
    /// Only the lobby keeps the account up to date, and asks for all of it when it opens. The result of a match, though it
    /// stands there, counts up by itself what the match has brought.
    /// </summary>
    private static bool IsOpen => KoGameMainUIStart.Instance is not null
        && UIContextMgr.GetCurrentUIContext() is not (Ko_GameResultContext or Ko_GameStoryResultContext);

    /// <summary>
    /// Asks for all that the account has, and then has everything show it: an answer was lost, and nobody knows what it has
    /// said.
    /// </summary>
    public void AskAnew() => HttpModule.instance.CommonAccess(
        "GetHoldings",
        "{}",
        callBack: static _ => { },
        callAfter: () =>
        {
            UIContextMgr.NotifyCurrentUIUpdate();
            KoPOPWINMgr.Refresh();
        });

    /// <summary>Takes over who the account is, what is in its purses, and what is new for it.</summary>
    internal void ReadAccount(JToken detail)
    {
        playUserData.userName = detail.Text("name", playUserData.userName);
        if ((detail.Int("iconid", headID), detail.Int("frame", headFrame)) is var picture && picture != (headID, headFrame))
        {
            (headID, headFrame) = picture;
            AppFacade.Instance.SendMessageCommand(NotiConst.UserHeadChange, headID);
            AppFacade.Instance.SendMessageCommand(NotiConst.UserFrameChange, headFrame);
        }

        ReadCredit(detail);
        ReadDoublings(detail);
        ZanraGame_Main.ReadMarks(detail);
        ReadPurses(detail);
        MatchManager.FollowClosed(detail.Field("funcList"));
    }

    /// <summary>Takes over the credit, and what it takes for some matches.</summary>
    internal void ReadCredit(JToken detail)
    {
        if (detail.Has("credit"))
        {
            creditRewardRatio = (playUserData.credit = detail.Int("credit")) / 100f;
        }

        rankGameRatioScore = detail.Int("credit_ranked", rankGameRatioScore);
        pvp3v3RatioScore = detail.Int("credit_party", pvp3v3RatioScore);
    }

    /// <summary>Takes over for how long matches pay double.</summary>
    internal static void ReadDoublings(JToken detail)
    {
        double_coint_count = detail.Int("double_coin_count", double_coint_count);
        double_coint_dt = detail.Long("double_coin_dt", double_coint_dt);
        double_exp_count = detail.Int("double_exp_count", double_exp_count);
        double_exp_dt = detail.Long("double_exp_dt", double_exp_dt);
        DoubleHours.Read(detail);
    }

    /// <summary>Takes over how far the account has come with its feats, and which titles it has earned.</summary>
    internal void ReadFeats(JToken detail)
    {
        finishAchieveID = [.. detail.Items("achievement_list").Select(entry =>
        {
            RewardData.ParseRewardJsonList(entry.Field("rewards"), out List<RewardData> rewards);
            return new AchieveServerInfo
            {
                id = entry.Int("id"),
                get_reward = entry.Int("get_reward"),
                schedule = entry.Int("schedule"),
                complete = entry.Int("complete"),
                cond_value = entry.Int("cond_value"),
                rewards = rewards,
            };
        })];
        titles = [.. detail.Items("title_list").Select(title => (int)title)];
        playUserData.gTitle = detail.Int("gtitle");
    }

    /// <summary>Takes over which club the account is in, and who would like to join that.</summary>
    internal void ReadClub(JToken? detail)
    {
        ClubData club = ClubData.Read(detail);
        Club = club.id == 0 ? null : club;
        if (playUserData.guildID != club.id)
        {
            playUserData.guildID = club.id;
            ChatLog.ForgetClub();
            HqChatSocket.AskForClubLines();
        }

        if (IsShowClubApply != club.applyNum > 0)
        {
            IsShowClubApply = club.applyNum > 0;
            AppFacade.Instance.SendMessageCommand(NotiConst.GameClub_ApplyRedMark, IsShowClubApply);
        }
    }

    /// <summary>Takes over what the tutorial and the tips give, and what of it was taken.</summary>
    internal static void ReadGuideRewards(string reply)
    {
        GameActivityDataManager.instance.GetGuideReward(reply);
        try
        {
            instance.GuideRewardDic.Clear();
            foreach (JToken entry in Reply.Detail(reply).StrictField("guide_rewards"))
            {
                GuideRewardData step = new()
                {
                    step = entry.StrictInt("step"),
                    Rewards = [.. entry.StrictField("rewards").Select(RewardData.ReadStrictly)],
                    status = entry.StrictInt("status"),
                };
                instance.GuideRewardDic.TryAdd(step.step, step);
            }
        }
        catch (Exception error) when (Reply.IsMalformed(error))
        {
            Log.Info("guide reward error : " + error.Message);
        }
    }

    /// <summary>
    /// Takes the reply to a change whose view has gone: gifts are shown all the same, and the present screen what has changed.
    /// </summary>
    internal void TakeUnseen(string reply, string holdings)
    {
        if (holdings.Length > 0 && IsOpen)
        {
            ReadHoldings(holdings);
            Utile.ShowGifts(Reply.Detail(reply));
            UIContextMgr.NotifyCurrentUIUpdate();
        }
    }

    /// <summary>Takes over what a reply says beside its answer: a line for each function, with its name before its reply.</summary>
    internal void ReadHoldings(string lines)
    {
        if (lines.Length == 0 || !IsOpen)
        {
            return;
        }

        foreach (string line in lines.Split('\n'))
        {
            int space = line.IndexOf(' ', StringComparison.Ordinal);
            if (s_holdings.TryGetValue(line[..space], out HqSocket.CallBackData? read))
            {
                read(line[(space + 1)..]);
            }
        }
    }
}
