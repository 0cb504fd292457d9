using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>Lets a match be played for a while, and then shows all of it again and again, under the slider.</summary>
public sealed class ReplayTour : Component
{
    /// <summary>The least that is recorded; the match goes on to its next state, where a replay ends.</summary>
    public float seconds = 20;

    protected override void OnStart()
    {
        Object.Persist();
        Run(Tour());
    }

    private static void Rewind()
    {
        // The local host would go on ruling a match that nobody plays.
        HostController.Instance?.StopRoutines();
        HostController.Instance?.Enabled = false;
        Character.SetManualAll(GameManager.Current.manual = true);
        ReplayManager.Current.SetReplayConfigurationBy(ReplayManager.Mode.Replaying);
        ZanraLobby2Game.Instance.replay = true;
        GameManager.Current.ui.SetLoadingUI(false);
        ReplayManager.Current.StartReplay(0);
    }

    private IEnumerator Tour()
    {
        yield return Wait.Until(() => ReplayManager.Instance?.duration >= seconds);
        Rewind();
        while (ReplayManager.Instance is { } replays)
        {
            if (replays.replayPosition >= 1)
            {
                replays.StartReplay(0);
            }

            yield return null;
        }

        Object.Destroy();
    }
}
