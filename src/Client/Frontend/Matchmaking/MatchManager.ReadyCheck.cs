using System.Collections;
using Newtonsoft.Json.Linq;
using Sideline;
using GameMode = ZanraLobby2Game.GameMode;
using Mode = PublicMatchData.MatchGameMode;

/// <content>
/// Everybody confirms a match that was found, or it fails; then the ready room takes over. What has "Six" in its name
/// also serves four players, and "Three" means the check of two.
/// </content>
public sealed partial class MatchManager
{
    private const int SeatsOfSide = 3;
    private const float Ticks = 750;
    private const double SecondsPerTick = 0.02;

    private static readonly Wait s_timeToConfirm = Wait.Seconds(15);
    private static readonly Wait s_untilRepeated = Wait.Seconds(4);

    /// <summary>A match was found in the current queue, and the user has not refused it.</summary>
    public bool ifOnMatching;

    /// <summary>The user has confirmed.</summary>
    public bool clickReady;

    /// <summary>Everybody has confirmed: nothing is sent any more, and the match is handed over only once.</summary>
    public bool matchReadyProtect;

    /// <summary>The ticks that are left on the bar of a check of two.</summary>
    public float time_count = Ticks;

    /// <summary>The ticks that are left on the bar of a check of four or six.</summary>
    public float time_six_count = Ticks;

    /// <summary>
    /// The players of the last match that was found, for a window that comes too late to hear of them.
    /// </summary>
    private List<ReadyUserInfo> _seated = [];

    /// <summary>Confirms a match of two, again and again until the check ends.</summary>
    public void OnMatchReady()
    {
        My1V1MatchReady();
        Run(OnMatchReadyCoroutine());
    }

    /// <summary>Confirms a match of two once.</summary>
    public void My1V1MatchReady()
    {
        clickReady = true;
        HttpModule.instance.MatchingReady(Sid, PublicMatchData.Match_Index_3v3_ai, Object);
    }

    /// <summary>Confirms a match of four or six, again and again until the check ends.</summary>
    public void OnSixMatchReady()
    {
        if (!matchReadyProtect)
        {
            My3V3MatchReady();
            Run(OnSixMatchReadyCoroutine());
        }
    }

    /// <summary>Confirms a match of four or six once.</summary>
    public void My3V3MatchReady()
    {
        clickReady = true;
        HttpModule.instance.SixMatchingReady(
            Sid, PublicMatchData.Match_Index_3v3, PublicMatchData.Match_Index_Rank, Object);
    }

    /// <summary>Refuses the match. The window stays until the back end has ended the check.</summary>
    public void OnMatchCancel()
    {
        ifOnMatching = false;
        EndWaiting();
        StopConfirming();
        HttpModule.instance.CancelReady(
            Sid, PublicMatchData.Match_Index_3v3_ai, PublicMatchData.Match_Index_3v3, PublicMatchData.Match_Index_Rank);
    }

    public IEnumerator OnMatchReadyCoroutine() => RepeatConfirmation(My1V1MatchReady);

    public IEnumerator OnSixMatchReadyCoroutine() => RepeatConfirmation(My3V3MatchReady);

    /// <summary>Reads a "player_list", and seats each of its players in the window.</summary>
    public List<ReadyUserInfo> ParsePlayerList(JToken? list)
    {
        bool isOfFour = matchGameMode is Mode.Multi_2v2 or Mode.Multi_Team_2v2;
        List<ReadyUserInfo> players = [.. (list as JArray ?? []).Select(
            player => ReadPlayer(player, SeatOf(player.Int("index", 0), isOfFour), ""))];
        UpdateMatchPanel(players);
        return players;
    }

    /// <summary>
    /// Lets a script see the players of a check that is about to open: 111 is one of two, 333 of four, 222 of six.
    /// </summary>
    public void CheckReadyUserList(List<ReadyUserInfo> list, int checkPoint)
    {
    }

    public void ShowMatchPanel(List<ReadyUserInfo> list)
    {
        OpenPanel();
        UpdateMatchProcess();
        CancelMatchEvent?.Invoke();
        AwaitConfirmations(list);
    }

    public void ShowSixMatchPanel(List<ReadyUserInfo> list)
    {
        OpenPanel();
        UpdateSixMatchProcess();
        VisibleTopBar?.CancleMatchInfo();
        AwaitConfirmations(list);
    }

    public void UpdateMatchPanel(List<ReadyUserInfo> list)
        => list.ForEach(player => Tell(NotiConst.Match_3V3Slot_Panel_SetPlayerSlot, player));

    public void UpdateMatchProcess()
    {
        time_count = Ticks;
        StopRoutines(nameof(TimerUpdate));
        Run(TickOnTime(TimerUpdate), nameof(TimerUpdate));
    }

    public void UpdateSixMatchProcess()
    {
        time_six_count = Ticks;
        StopRoutines(nameof(TimerSixUpdate));
        Run(TickOnTime(TimerSixUpdate), nameof(TimerSixUpdate));
    }

    public void TimerUpdate() => Tick(--time_count, nameof(TimerUpdate));

    public void TimerSixUpdate() => Tick(--time_six_count, nameof(TimerSixUpdate));

    /// <summary>
    /// Closes the window. It is the back end that ends a check, but its word may be lost with the connection.
    /// </summary>
    public IEnumerator OnMathPanelTimeout()
    {
        yield return s_timeToConfirm;
        StopConfirming();
        ClosePanel();
        matchReadyProtect = false;
    }

    /// <summary>Who of two has confirmed.</summary>
    public void OnSuccessMatchingReady(string data)
    {
        JObject detail = DetailOf(data);
        PublicMatchData.Match_Index_1v1 = detail.Int("index", PublicMatchData.Match_Index_1v1);
        PublicMatchData.Match_Index_3v3_ai = detail.Int("tindex", PublicMatchData.Match_Index_3v3_ai);
        int count = detail.Int("ready_num", 0);
        if (count == 1)
        {
            MarkReady(detail.Int("ready_index", 1) == 1 ? 0 : SeatsOfSide);
        }
        else if (count == 2 && !matchReadyProtect)
        {
            MarkReady(0);
            MarkReady(SeatsOfSide);
            matchReadyProtect = true;
            StopConfirming();
            Run(OnMatchReadyEnter());
        }
    }

    /// <summary>Who of four has confirmed.</summary>
    public void OnSuccessFourMatchingReady(string data)
    {
        JObject detail = DetailOf(data);
        PublicMatchData.Match_Index_2v2 = detail.Int("findex", PublicMatchData.Match_Index_2v2);
        if (CompletesCheck(detail, 4))
        {
            Run(OnSixMatchReadyEnter());
        }
    }

    /// <summary>Who of six has confirmed.</summary>
    public void OnSuccessSixMatchingReady(string data)
    {
        JObject detail = DetailOf(data);
        PublicMatchData.Match_Index_Rank = detail.Int("rindex", PublicMatchData.Match_Index_Rank);
        PublicMatchData.Match_Index_3v3 = detail.Int("sindex", PublicMatchData.Match_Index_3v3);
        if (CompletesCheck(detail, 6))
        {
            ClosePanel();
            Scripts?.CallLuaFunction("LuaMatchManager.OnSuccessSixMatchingReady", data);
            Run(OnSixMatchReadyEnter());
        }
    }

    /// <summary>The check has failed: somebody refused or was lost, or its time ran out.</summary>
    public void OnSuccessCancelReady(string data)
    {
        StopCountdown();
        StopConfirming();
        JObject detail = DetailOf(data);
        if (detail.Int("confirmed", 0) == 1)
        {
            LeaveAbandonedRoom(detail.Int("no_server", 0) == 1 ? "MATCH_NO_SERVER" : "MATCH_ABANDONED");
            return;
        }

        int timeOut = detail.Int("time_out", 0);
        if (detail.Int("user_offline", 0) == 1)
        {
            Toast("MatchGiveUpGame01");
        }
        else if (timeOut == 1 && !clickReady)
        {
            Toast("MATCH_MISSED");
        }
        else if (timeOut == 1 && PublicGameData.teamId != 0)
        {
            // Who is alone queues again.
            Toast("MATCH_UNREADY");
        }

        ResetIndex();
        ClosePanel();
        if (PublicGameData.teamId != 0)
        {
            PartyRoom?.ShowReturnBtn();
            if (timeOut == 1 && !clickReady)
            {
                CancelMatchEvent?.Invoke();
            }

            return;
        }

        CancelMatchEvent?.Invoke();
        if (timeOut == 0 && ifOnMatching)
        {
            RestartWaitTimer();
        }
        else if (timeOut == 1)
        {
            matchTimerEnable = false;
            if (clickReady)
            {
                isOnWaiting = false;
                ContinueMatch();
            }
        }
    }

    /// <summary>A party's match begins without a check.</summary>
    public void OnSuccessStartTeamMatch(string data)
    {
        JObject detail = DetailOf(data);
        ReadIndex(detail, "sindex", ref PublicMatchData.Match_Index_3v3);
        ReadCourt(detail);
        OnWaitForSixStart();
    }

    public IEnumerator OnMatchReadyEnter() => Enter(OnWaitForThreeStart);

    public IEnumerator OnSixMatchReadyEnter() => Enter(OnWaitForSixStart);

    /// <summary>Hands a match of two people to the ready room.</summary>
    public void OnWaitForThreeStart()
    {
        bool hasMates = PublicMatchData.Match_Index_3v3_ai != 0;
        ZanraLobby2Game.Instance.gameMode = hasMates ? GameMode.MULTI_3ON3_AI4 : GameMode.MULTI_1ON1;
        PublicGameData.IsStrongestMode = !hasMates && !PublicMatchData.IsCustomMode && IsStrongestQueue;
        if (PublicGameData.IsStrongestMode)
        {
            CommonData.gameSelectPro = (ZanraLobby2Game.SelectPro)(matchGameMode - Mode.Strongest_Position);
        }

        OpenReadyRoom();
    }

    /// <summary>Hands a match of four or six people to the ready room.</summary>
    public void OnWaitForSixStart()
    {
        NoteKindOfSix();
        if (PublicMatchData.Match_Index_3v3 != 0 || PublicMatchData.Match_Index_Rank != 0)
        {
            ZanraLobby2Game.Instance.gameMode = GameMode.MULTI_3ON3_AI0;
        }
        else if (PublicMatchData.Match_Index_2v2 != 0)
        {
            ZanraLobby2Game.Instance.gameMode = GameMode.MULTI_2ON2;
        }

        OpenReadyRoom();
    }

    /// <summary>Closes every window, and the buttons' editor, which lies over the lobby as a scene of its own.</summary>
    public void CloseWin()
    {
        ClosePanel();
        KoPOPWINMgr.HideAllWin();
        KoPOPWindowUI.LeaveBehind();
        CompositionSystem.LoadedScene(CompositionSystem.ButtonCompositionSceneName)?.Unload();
    }

    /// <summary>Forgets the room's index, of whatever kind.</summary>
    public void ResetIndex()
    {
        PublicMatchData.Match_Index_1v1 = PublicMatchData.Match_Index_2v2 = PublicMatchData.Match_Index_3v3_ai = 0;
        PublicMatchData.Match_Index_3v3 = PublicMatchData.Match_Index_Rank = 0;
    }

    /// <summary>Takes over a new room. Of several indexes only the last one counts.</summary>
    internal void ReadRoom(JToken detail)
    {
        ReadIndex(detail, "tindex", ref PublicMatchData.Match_Index_3v3_ai);
        ReadIndex(detail, "index", ref PublicMatchData.Match_Index_1v1);
        ReadIndex(detail, "findex", ref PublicMatchData.Match_Index_2v2);
        ReadIndex(detail, "sindex", ref PublicMatchData.Match_Index_3v3);
        ReadIndex(detail, "rindex", ref PublicMatchData.Match_Index_Rank);
        PublicMatchData.Match_Side = detail.Int("side", PublicMatchData.Match_Side);
        ReadCourt(detail);
    }

    /// <summary>Of four players the second pair sits on the other side.</summary>
    private static int SeatOf(int index, bool isOfFour) => isOfFour && index >= 2 ? index + 1 : index;

    private static ReadyUserInfo ReadPlayer(JToken player, int seat, string keyEnding) => new()
    {
        index = seat,
        name = player.Text($"name{keyEnding}", ""),
        icon = player.Int($"icon{keyEnding}", 0),
        frame = player.Int($"frame{keyEnding}", 0),
        vipLevel = player.Int($"vipLevel{keyEnding}", 0),
    };

    private static void ReadCourt(JToken detail)
    {
        PublicMatchData.Match_Room_Guid = detail.Text("guid", PublicMatchData.Match_Room_Guid);
        PublicGameData.gameStage = detail.Int("stage", PublicGameData.gameStage);
        PublicMatchData.deepAI = (uint)detail.Int("deepai", (int)PublicMatchData.deepAI);
    }

    /// <summary>
    /// A wait after each tick would be rounded up to frames, and a game too busy to play them all would count late: the bar
    /// would be half full at the end.
    /// </summary>
    private static IEnumerator TickOnTime(Action tick)
    {
        double start = Time.Lived;
        for (int ticked = 0; ticked < Ticks; ticked++)
        {
            while (Time.Lived < start + (ticked * SecondsPerTick))
            {
                yield return null;
            }

            tick();
        }
    }

    private static void MarkReady(int seat) => Tell(NotiConst.Match_3V3Slot_Panel_SetPlayerConnect, seat);

    private static void ClosePanel() => KoPOPWINMgr.ClosePOPWIN(new MatchReadyPanelContext());

    private void ReadRoom(string push)
    {
        foreach (JToken detail in Reply.Details(push))
        {
            ReadRoom(detail);
        }
    }

    private void ReadIndex(JToken detail, string key, ref int index)
    {
        if (detail.Has(key))
        {
            ResetIndex();
            index = detail.Int(key);
        }
    }

    private void BeginReadyCheck(int size, List<ReadyUserInfo> players)
    {
        MatchReadyPanel.Vibrate();
        CheckReadyUserList(players, size == 2 ? 111 : size == 4 ? 333 : 222);
        if (size == 2)
        {
            ShowMatchPanel(players);
        }
        else
        {
            ShowSixMatchPanel(players);
        }
    }

    private void OpenPanel()
    {
        // An earlier check may have ended with the connection, unheard: its confirmation must not count for this one.
        StopConfirming();
        StopCountdown();
        isOnWaiting = false;
        MatchReadyPanelContext window = new();
        bool isLoaded = KoPOPWINMgr.getKoWINUIBehaviourByPath(window.LoadPath) is not null;
        KoPOPWINMgr.ShowPOPWin(window, isLoaded ? null : () => UpdateMatchPanel(_seated));
    }

    private void AwaitConfirmations(List<ReadyUserInfo> players)
    {
        ifOnMatching = true;
        nowaiting_action?.Invoke();
        (matchReadyProtect, clickReady) = (false, false);
        Run(OnMathPanelTimeout());
        UpdateMatchPanel(players);
    }

    private void Tick(float left, string timer)
    {
        Tell(NotiConst.Match_Panel_IEnumerator_Slider_Down, left / Ticks);
        if (left <= 0)
        {
            StopRoutines(timer);
        }
    }

    private IEnumerator RepeatConfirmation(Action confirm)
    {
        yield return s_untilRepeated;
        while (!matchReadyProtect)
        {
            if (HqFuncSocket.IsCreate && HqFuncSocket.instance.IsConnected())
            {
                confirm();
            }

            yield return s_untilRepeated;
        }
    }

    /// <summary>
    /// Shows who of four or six is ready, and says whether this push is the first to report all of them.
    /// </summary>
    private bool CompletesCheck(JObject detail, int size)
    {
        ReadCourt(detail);
        ParsePlayerList(detail.Field("player_list"));
        foreach (JToken ready in detail.Items("ready_list").Where(entry => entry.Has("index")))
        {
            MarkReady(SeatOf(ready.Int("index"), size == 4));
        }

        if (detail.Int("ready_num", 0) < size || matchReadyProtect)
        {
            return false;
        }

        StopConfirming();
        matchReadyProtect = true;
        return true;
    }

    private IEnumerator Enter(Action handOver)
    {
        StopCountdown();
        yield return Wait.EndOfFrame;
        handOver();
    }

    private void OpenReadyRoom()
    {
        UIContextMgr.Push(new ZanraGameThreeMatchReadyContext());
        CloseWin();
    }

    /// <summary>The match is off after all had confirmed, perhaps in the very frame in which the room opens.</summary>
    private void LeaveAbandonedRoom(string reason)
    {
        StopRoutines(nameof(OnMatchReadyEnter));
        StopRoutines(nameof(OnSixMatchReadyEnter));
        ResetIndex();
        ClosePanel();
        PublicMatchData.Match_Room_Guid = "";
        PartyRoom?.ShowReturnBtn();
        if (UIContextMgr.GetCurrentUIContext() is ZanraGameThreeMatchReadyContext)
        {
            UIContextMgr.Pop();
        }

        Toast(reason);
    }

    private void StopConfirming()
    {
        StopRoutines(nameof(OnMatchReadyCoroutine));
        StopRoutines(nameof(OnSixMatchReadyCoroutine));
    }

    private void StopCountdown()
    {
        StopRoutines(nameof(TimerUpdate));
        StopRoutines(nameof(TimerSixUpdate));
        StopRoutines(nameof(OnMathPanelTimeout));
    }

    /// <summary>A player in the window of a match that was found.</summary>
    public sealed class ReadyUserInfo
    {
        /// <summary>His seat: 0 to 2 on one side, 3 to 5 on the other.</summary>
        public int index;
        public string name = "";
        public int icon;
        public int frame;
        public int vipLevel;
    }
}
