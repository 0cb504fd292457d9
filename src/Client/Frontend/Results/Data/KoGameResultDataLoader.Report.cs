using Newtonsoft.Json.Linq;
using Sideline;
using static ZanraLobby2Game;

/// <content>Telling the back end of the match, and what it says the match has earned.</content>
public sealed partial class KoGameResultDataLoader
{
    /// <summary>The tutorial's group whose report carries every row.</summary>
    private const int TeamLesson = 30;

    /// <summary>What the match has earned. The back end has booked it; this class does not.</summary>
    public List<RewardData> resultRewardList = [];

    /// <summary>Those among them that a new level has brought.</summary>
    public List<RewardData> LevelRewards = [];
    public List<ResultLevelUpData>? levelUpDataList;
    public int userAddExp;

    /// <summary>The experience that the user's characters have gained, by seat.</summary>
    public List<int> playerAddExpList = [];
    public int addCoin;
    public int isDoubleCoin;
    public int isDoubleExp;
    public bool doubleActivityOpenFlag;

    /// <summary>The upper limit of coins.</summary>
    public int coinTotal;

    /// <summary>The upper limit of experience.</summary>
    public int expTotal;
    public int trophyNormalNum;
    public int trophyHeighNum;

    private Action<List<RewardData>>? _rewardTaker;
    private bool _areRewardsTaken;

    /// <summary>Whether the back end has said what the match has earned.</summary>
    public bool IsReported { get; private set; }

    public void InitLevelUpDataList() => levelUpDataList = [];

    /// <summary>Hands the rewards over as soon as they are known, and only once however often it is asked.</summary>
    public void TakeRewards(Action<List<RewardData>> taker)
    {
        _rewardTaker = taker;
        if (IsReported && !_areRewardsTaken)
        {
            _areRewardsTaken = true;
            taker(resultRewardList);
        }
    }

    /// <summary>Repeats the request that has not been answered. The back end counts a match once.</summary>
    public void AskAgain()
    {
        if (!DataIsReady)
        {
            GetResultFromServer();
            GetResultStoryData();
        }
        else if (!IsReported && !canBack && !IsStory)
        {
            AddExp();
        }
    }

    /// <summary>The back end's number for the kind of match.</summary>
    public int GetGameMode() => Match.gameMode switch
    {
        GameMode.SINGLE_1ON1 => 21,
        GameMode.SINGLE_2ON2 => 22,
        GameMode.SINGLE_3ON3 => IsOfSeason ? 7 : 23,
        GameMode.MULTI_1ON1 => 1,
        GameMode.MULTI_2ON2 => 5,
        GameMode.MULTI_3ON3_AI0 => PublicGameData.is3v3RankMode ? 6 : 3,
        GameMode.MULTI_3ON3_AI4 => 2,
        TeamControl => 3,
        _ => 10,
    };

    /// <summary>How many played on a side against the computer; 0 in any other match.</summary>
    public int GetGameTrainMode() => Match.gameMode <= GameMode.SINGLE_3ON3 ? (int)Match.gameMode + 1 : 0;

    /// <summary>Seconds since the player left the lobby.</summary>
    public int GetGameTrainTime() => (int)(Time.Played - PublicGameData.trainMatchTime);

    /// <summary>Reads what the match has earned, and brings the account up to date but for its rewards.</summary>
    public void OnSuccessBattleEnd(string reply)
    {
        JToken detail = Reply.Detail(reply);
        resultRewardList.Clear();
        playerAddExpList.Clear();
        ReadAccount(detail);
        ReadEarnings(detail);
        IsReported = true;
        if (_rewardTaker is { } taker)
        {
            TakeRewards(taker);
        }
    }

    /// <summary>Passes the reply to a story match on to the story's script.</summary>
    public void SuccessGetStoryResult(string reply)
        => LuaScriptMgr.Instance?.CallLuaFunction("StoryGlobal.OnReceiveStoryResult", reply, this);

    /// <summary>Reads what a story match has earned, and brings the account up to date.</summary>
    public void ReadStoryEarnings(string reply)
    {
        JToken detail = Reply.Detail(reply);
        ReadAccount(detail);
        userAddExp = detail.Int("user_add_exp");
        starIndexList = [.. detail.Items("complete_list").Select(task => task.Int("index"))];
        gameResultRewardList = ZanraGameStoryDataLoader.ReadRewards(reply);

        // The match's own rewards stand first.
        LevelRewards = [.. gameResultRewardList.TakeLast(detail.Int("level_rewards", 0))];
    }

    /// <summary>The story's script has read its reply.</summary>
    public void GetStoryDataAfter() => DataIsReady = true;

    private static void ReadAccount(JToken detail)
    {
        if (detail.Has("level"))
        {
            User.level = detail.Int("level");
        }

        User.exp = detail.Int("exp", User.exp);
        User.mvp = detail.Int("mvp", User.mvp);
        User.credit = detail.Int("credit", User.credit);
        User.gamecoin = detail.Int("token_money", User.gamecoin);
        UsersDataManager.regularLevel = detail.Int("regular_level", UsersDataManager.regularLevel);
        UsersDataManager.now_dt = detail.Long("nowdt", UsersDataManager.now_dt);
        UsersDataManager.ReadDoublings(detail);
        if (detail.Has("player_list"))
        {
            Account.GetResultPlayData(detail.Field("player_list"));
        }

        if (detail.Has("CreditRewardRatio"))
        {
            UsersDataManager.creditRewardRatio = CommonFunc.ParseFloatFromString(detail, "CreditRewardRatio");
        }
    }

    private void ReadEarnings(JToken detail)
    {
        string[] seats = ["player_add_exp1", "player_add_exp2", "player_add_exp3"];
        userAddExp = detail.Int("user_add_exp", userAddExp);
        playerAddExpList.AddRange(seats.Where(key => detail.Has(key)).Select(key => detail.Int(key)));
        expTotal = detail.Int("upper_limit_exp", expTotal);
        coinTotal = detail.Int("upper_limit_coin", coinTotal);
        trophyHeighNum = detail.Int("trophy_big", trophyHeighNum);
        trophyNormalNum = detail.Int("trophy_small", trophyNormalNum);
        addCoin = detail.Int("add_coin", addCoin);
        isDoubleCoin = detail.Int("double_coin", isDoubleCoin);
        isDoubleExp = detail.Int("double_exp", isDoubleExp);
        doubleActivityOpenFlag = detail.Int("double_activity", doubleActivityOpenFlag ? 1 : 0) == 1;
        RewardData[] named =
        [
            new(REWARDTYPE.COIN, 0, 0, detail.Int("add_coin", 0)),
            new(REWARDTYPE.ITEM, RewardData.CharacterFragmentItem, 0, detail.Int("add_player_frag", 0)),
            new(REWARDTYPE.ITEM, RewardData.SkinFragmentItem, 0, detail.Int("add_skin_frag", 0)),
        ];
        resultRewardList.AddRange(named.Where(reward => reward.RewardValue > 0));
        LevelRewards = [.. detail.Items("rewards").Select(RewardData.ReadStrictly)];
        resultRewardList.AddRange(LevelRewards);
    }

    /// <summary>Reports the match.</summary>
    private void AddExp()
    {
        HttpModule.instance.BattleEnd(
            GetGameResult() ? 1 : 0,
            GetGameMode(),
            m_MVP_CharacterID,
            M_MVP_Hero?.uid == User.uid ? 1 : 0,
            GetGameTrainMode(),
            GetGameTrainTime(),
            (int)CommonData.storyGameMode,
            EventCenterManager.current_group,
            OnSuccessBattleEnd,
            EventCenterManager.current_group == TeamLesson ? Herolist : null);
        if (PublicGameData.teamId == 0)
        {
            HttpModule.instance.ResetMatchStatus(KoGameMainUIStart.StatusInLobby);
        }
    }

    /// <summary>Reports a story match, in which a draw is as good as a win.</summary>
    private void GetResultStoryData()
    {
        if (!IsStory || Herolist is not [{ } own, ..])
        {
            return;
        }

        (twoPoint, threePoint, rebound, block) = (own.score, own.three_score, own.rebound, own.block);
        (steal, assists, loose) = (own.steal, own.assists, own.loose);
        HttpModule.instance.SetStoryResult(
            User.sid, CommonData.storySection, CommonData.storyID, homeScore >= awayScore ? 1 : 0, homeScore,
            Math.Abs(homeScore - awayScore), own.total_score, twoPoint, threePoint, rebound, block, steal, assists,
            loose, own.dunk, awayScore, 1 + Herolist.Count(row => row.total_score < own.total_score),
            CharacterDataManager.instance.GetPlayerIdByModelId(own.charID), callBack: SuccessGetStoryResult);
    }
}
