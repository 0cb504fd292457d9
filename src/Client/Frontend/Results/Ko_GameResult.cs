using System.Collections;
using Quorra;
using Sideline;
using static ZanraLobby2Game;
using Row = GameResultHeroSlot.GameResultHeroSlotData;

/// <summary>The lobby's screen with the result of a match. Its script opens the panels.</summary>
public sealed partial class Ko_GameResult : KoUIBehaviour
{
    /// <summary>For so many seconds after "next" there is no way out: pressed twice, it skipped what was earned.</summary>
    private const double DoubleClick = 0.4;

    public static Ko_GameResult? instance;
    public static int ShowIndex;

    public Ko_GameResultContext? wcontext;
    public KoGameResultDataLoader? resultDataLoader;
    public NormalGameResult normalResult = null!;
    public Button exitBtn = null!;
    public SceneObject? changeSceneMask;
    public Button saveReplayBtn = null!;

    /// <summary>Says that a network match has left no replay.</summary>
    public SceneObject NoReplay = null!;
    public List<Row> slotDataList = [];
    public int left_score;
    public int right_score;
    public int side = 1;

    /// <summary>The two rows of a duel of one position.</summary>
    [SetByCode]
    public Row? strongestData1;

    [SetByCode]
    public Row? strongestData2;
    public LuaTarget luatarget = null!;

    /// <summary>What a duel of one position has brought the user in its contest.</summary>
    public Label Duel = null!;

    /// <summary>Holds the ways out. They rest while the scores lead on to the progress.</summary>
    public SceneObject Exits = null!;

    /// <summary>Leads to another match. An old result has none, and a party meets in its room first.</summary>
    public SceneObject Again = null!;

    /// <summary>Shown while what is to be seen has not come from the back end.</summary>
    public SceneObject Waiting = null!;

    private double _leftScoresAt = double.MinValue;

    public List<string> MessageList { get; } = [NotiConst.GameResultChangeSceneMask];

    /// <summary>What the panels show; none without a screen.</summary>
    public KoGameResultDataLoader? ResultDataLoader => instance == null ? null : resultDataLoader;

    private static ZanraLobby2Game Match => ZanraLobby2Game.Instance;

    private bool IsOld => resultDataLoader?.canBack == true;

    public override void Open()
    {
        base.Open();
        Begin();
    }

    public override void Reopen()
    {
        base.Reopen();
        Begin();
    }

    public override void Close()
    {
        base.Close();
        luatarget.Tell("Close");
        UsersDataManager.instance.AskAnew();
    }

    public override void UIUpdate()
    {
        bool isAtScores = normalResult.ResultBaseInfo.Object.ActiveInScene;
        _leftScoresAt = isAtScores ? Time.Real : _leftScoresAt;
        Exits.Active = IsOld || resultDataLoader?.isUnplayed == true
            || (!isAtScores && Time.Real - _leftScoresAt > DoubleClick);
        Waiting.Active = !isAtScores && resultDataLoader is not { DataIsReady: true, IsReported: true };
    }

    public override void OnMessage(FacadeMessage message)
    {
        base.OnMessage(message);
        if (message.Name == NotiConst.GameResultChangeSceneMask)
        {
            changeSceneMask.OrNull()?.Active = message.Body is true;
        }
    }

    /// <summary>A routine that waits for the rows and then shows the scores.</summary>
    public IEnumerator ResultDataInit()
    {
        normalResult.Object.Active = true;
        while (wcontext?.resultDataLoader?.DataIsReady != true)
        {
            yield return null;
        }

        // Rows that come from the back end were not there when the screen opened.
        GetMax();
        normalResult.ShowNormalGameResult();
        luatarget.InvokeLuaMethod("Ready");
        if (resultDataLoader?.RankMove is { IsSeen: true } move)
        {
            KoPOPWINMgr.PreLoad(new GameResultRankMoveContext(move));
        }
    }

    /// <summary>Who is in a party goes back to its room.</summary>
    public void ShowWaysOut()
    {
        Again.Active = !IsOld && PublicGameData.teamId == 0;
        exitBtn.Key = IsOld ? "RESULT_GO_ON" : PublicGameData.teamId != 0 ? "RESULT_ROOM" : "RESULT_NEXT_MATCH";
        exitBtn.Text = Localization.Localize(exitBtn.Key);
    }

    /// <summary>Repeats the request that the screen waits for.</summary>
    public void AskAgain() => resultDataLoader?.AskAgain();

    public void UpdateUI() => PublicMatchData.Match_Side = 0;

    public float GetPreExpLen(float length, float rate) => length * rate;

    /// <summary>Reports a duel of one position, if the match was one.</summary>
    public void GetStrongestGameEnd()
    {
        if (PublicGameData.IsStrongestMode && (strongestData1, strongestData2) is ({ } one, { } other))
        {
            HttpModule.instance.SetStrongestBattleResult(
                $"{one.uid}", $"{other.uid}", one.total_score, other.total_score, (int)CommonData.gameSelectPro + 1,
                PublicMatchData.Match_Index_1v1, one.playerName, other.playerName, $"{one.charID}", $"{other.charID}",
                callBack: GetStrongestGameResult);
        }
    }

    /// <summary>The duel is over: says what it has brought the user.</summary>
    public void GetStrongestGameResult(string reply)
    {
        if (instance != null && Reply.Detail(reply).ToObject<StrongestResultData>() is { } duel)
        {
            PublicGameData.IsStrongestMode = false;
            Duel.Text = duel.Tell(UsersDataManager.instance.playUserData.uid);
        }
    }

    /// <summary>Credits the rewards in the reply to a story match.</summary>
    public void SuccessGetStoryResult(string reply)
    {
        if (instance != null && Reply.Detail(reply).Field("rewards") is { } rewards)
        {
            RewardData.GetRewardsListToUsersData(rewards.CreateReader(), out _);
        }
    }

    /// <summary>Nothing: the tutorial has no step here.</summary>
    public void Guide_POPScence()
    {
    }

    public void OnDestroySelf() => Object.Destroy();

    protected override void OnCreated()
    {
        instance = this;
        RegisterMessage(this, MessageList);
    }

    protected override void OnDestroyed()
    {
        RemoveMessage(this, MessageList);
        base.OnDestroyed();
        if (ReferenceEquals(instance, this))
        {
            instance = null;
        }
    }

    private void Begin()
    {
        wcontext = context as Ko_GameResultContext
            ?? throw new InvalidOperationException("The result was opened with another screen's context.");
        resultDataLoader = wcontext.resultDataLoader;
        Duel.Text = "";
        normalResult.OnHideAll();
        normalResult.ResultHeroInfo.Credit(resultDataLoader);
        CommonFunc.SetGrey(saveReplayBtn.Object, false);
        saveReplayBtn.Text = Localization.Localize("RESULT_SAVE");
        bool hasReplay = !string.IsNullOrEmpty(Match.replayFileName);
        saveReplayBtn.Object.Active = !IsOld && hasReplay;
        NoReplay.Active = !IsOld && !hasReplay && !Zanra.GameModeHelper.singlePlay;
        ShowWaysOut();
        luatarget.InvokeLuaMethod("Open");
        UIUpdate();
    }
}
