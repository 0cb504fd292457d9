using System.Collections;
using Sideline;

/// <content>The clock that runs while the player waits for others.</content>
public sealed partial class TopMain
{
    /// <summary>Whoever has waited so long is told that he need not.</summary>
    private const int PatientSeconds = 20;

    public MatchModePanel MatchModePanel = null!;

    private Routine? _counting;
    private MatchManager? _queue;

    /// <summary>Shows for which mode the player waits, and counts the seconds.</summary>
    public void ShowMatchTimer(PublicMatchData.MatchGameMode mode)
    {
        MatchModePanel.ShowMatchMode((uint)mode);
        _counting?.Stop();
        _counting = Run(CountWaiting());
    }

    /// <summary>The wait is over.</summary>
    public void CancleMatchInfo()
    {
        _counting?.Stop();
        if (MatchModePanel.Object.Active)
        {
            MatchModePanel.OnHideMatch();
        }
    }

    /// <summary>The connection was lost, and with it the place in the queue.</summary>
    public void HideMatchTimerWhenDisconnect()
    {
        _counting?.Stop();
        if (MatchModePanel.Object.Active)
        {
            MatchModePanel.OnCancelMatch();
        }
    }

    private IEnumerator CountWaiting()
    {
        for (int before = PublicGameData.GetRemainTime(), seconds; MatchModePanel.Object.Active; before = seconds)
        {
            seconds = PublicGameData.GetRemainTime();
            if (before < PatientSeconds && seconds >= PatientSeconds && _queue is { SecondsToComputer: 0 })
            {
                _queue.AddMsg(Localization.Localize("MATCH_FEW_PLAYERS"));
            }

            facade.SendMessageCommand("Update_topmain_SecondTEXT", $"{seconds / 60:00}:{seconds % 60:00}");
            yield return Wait.RealSeconds(0.25);
        }
    }

    private void FollowQueue()
    {
        _queue = MatchManager.instance;
        _queue.CancelMatchEvent += CancleMatchInfo;
        _queue.GetMatchInfoEvent += ShowMatchTimer;
        if (_queue.IsOnWaitingMatch())
        {
            _queue.OnContinueWaitingMatch();
        }
    }

    private void LeaveQueueAlone()
    {
        _queue?.CancelMatchEvent -= CancleMatchInfo;
        _queue?.GetMatchInfoEvent -= ShowMatchTimer;
    }
}
