using System.Collections;
using Newtonsoft.Json.Linq;
using Sideline;
using static ZanraLobby2Game;
using Mode = PublicMatchData.MatchGameMode;

/// <summary>Offers what is played for fun: duels of one position, matches of clones, and the custom room.</summary>
[NeedsTweens("JoyModeIn")]
public sealed class ZanraGameJoyMode : KoUIBehaviour
{
    private static readonly Wait s_untilCountedAgain = Wait.RealSeconds(5);

    /// <summary>The ways into the queues, each with its number of people: the five positions, then the clones.</summary>
    public List<FunQueue> Queues = [];

    /// <summary>Keyboard and pad begin with the first way that is open.</summary>
    public override void Refresh()
    {
        Queues.ForEach(queue => queue.Show());
        FunQueue? open = Queues.Find(queue => queue.IsOpen);
        Queues.ForEach(queue => queue.Object.Get<Touchable>()!.IsFirst = queue == open);
        Ask(Http.GetSameProfessionData(Sid), Count);
    }

    public override void Reopen()
    {
        base.Reopen();
        Ko_GameRookieMode.BeFree();
    }

    public override void PlayOpenAni()
    {
        base.PlayOpenAni();
        CommonFunc.TweenRestartById("JoyModeIn");
    }

    /// <summary>Queues for a duel of two who play the same position. Who has nobody for it is told so before.</summary>
    public void MatchPosition(int position)
    {
        if (!LobbyGuard.IsOpen(FunTag.Joy_Profession))
        {
            return;
        }

        if (!FunQueue.HasPlayer(position))
        {
            KoPOPWindowUI.instance.ShowOk(string.Format(
                Localization.Localize("JOY_NOBODY"), Localization.Localize($"FIRST_POSITION_{(SelectPro)position}")));
            return;
        }

        CommonData.gameSelectPro = (SelectPro)position;
        MatchManager.instance.StartMatch((uint)Mode.Strongest_Position + (uint)position);
    }

    /// <summary>Queues for a match in which each side is three times the same player.</summary>
    public void MatchClones()
    {
        if (LobbyGuard.IsOpen(FunTag.Function_Game_Clone))
        {
            SinglePlay.ForAnyPosition();
            MatchManager.instance.OnStartCloneMode();
        }
    }

    /// <summary>Opens a room for a party that plays as one side of clones.</summary>
    public void GatherForClones()
    {
        if (LobbyGuard.IsOpen(FunTag.Function_Game_Clone) && LobbyGuard.IsIdle())
        {
            SinglePlay.ForAnyPosition();
            PublicMatchData.PartyQueue = Mode.CloneMode;
            UIContextMgr.Push(new Ko_GameTeamReadyContext(false));
        }
    }

    /// <summary>Shows what duels of one position have brought.</summary>
    public void ShowContest()
    {
        if (LobbyGuard.IsOpen(FunTag.Joy_Profession))
        {
            // It opens at the position that he has played last.
            KoPOPWINMgr.ShowPOPWin(new DuelContestContext { Picked = (int)CommonData.gameSelectPro % (int)SelectPro.None });
        }
    }

    public void EnterCustomRoom()
    {
        if (LobbyGuard.IsOpen(FunTag.Battle_Room) && LobbyGuard.IsIdle())
        {
            SinglePlay.ForAnyPosition();
            PublicMatchData.TeamMode = PublicMatchData.TeamMatchMode.NONE;
            UIContextMgr.Push(new Ko_GameCustomModeContext());
        }
    }

    protected override void OnEnabled() => Run(KeepCounting());

    private IEnumerator KeepCounting()
    {
        while (true)
        {
            yield return s_untilCountedAgain;
            Refresh();
        }
    }

    private void Count(JToken detail)
    {
        foreach (JToken queue in detail.Items("queue_list"))
        {
            Queues.Find(each => each.Type == queue.Int("type"))?.Count(queue.Int("num"));
        }
    }
}
