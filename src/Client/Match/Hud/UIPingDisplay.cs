using System.Collections;
using Sideline;
using Mode = ZanraLobby2Game.GameMode;

namespace Zanra;

/// <summary>Shows how good the way to the match server is, as bars and in milliseconds.</summary>
public sealed partial class UIPingDisplay : Component
{
    private const float single_latency = 0.01f;
    private const float LostLatency = 10;
    private const int SinglePlayImage = 2;

    /// <summary>The step of the three-on-three tutorial that passes for a match among people.</summary>
    public const int PretendingGroup = 30;

    /// <summary>The bars, from the worst connection to the best.</summary>
    public List<SceneObject> images = [];

    /// <summary>The latencies between which the bars change, in seconds.</summary>
    public float maxLatency = 0.1f;
    public float minLatency;

    /// <summary>Seconds between two looks at the connection.</summary>
    public float interval = 1;

    public Label? ping_value;

    private static bool IsSinglePlay
        => ZanraLobby2Game.Instance.gameMode is Mode.SINGLE_1ON1 or Mode.SINGLE_2ON2 or Mode.SINGLE_3ON3;

    protected override void OnEnabled()
    {
        StopRoutines();
        if (IsSinglePlay)
        {
            Messenger.m_fLatency = single_latency;
            ShowOnly(SinglePlayImage);
            ping_value?.Text = EventCenterManager.current_group == PretendingGroup ? "30ms" : "---ms";
            return;
        }

        Run(Run());
        Run(PingValue());
    }

    /// <summary>Keeps the bars up to date.</summary>
    private IEnumerator Run()
    {
        Wait pause = Wait.Seconds(interval);
        while (true)
        {
            float step = (maxLatency - minLatency) / images.Count;
            float latency = Messenger.IsConnected() && !Messenger.IsServerSilent
                ? Messenger.m_fLatency
                : LostLatency;
            ShowOnly(images.Count - 1 - Math.Clamp((int)((latency - minLatency) / step), 0, images.Count - 1));
            yield return pause;
        }
    }

    private IEnumerator PingValue()
    {
        Wait pause = Wait.Seconds(interval);
        while (true)
        {
            yield return pause;
            if (!IsSinglePlay)
            {
                ping_value?.Text = Messenger.IsServerSilent ? "---ms" : $"{(int)(Messenger.m_fLatency * 1000)}ms";
            }

            yield return pause;
        }
    }

    private void ShowOnly(int index)
    {
        for (int i = 0; i < images.Count; i++)
        {
            images[i].Active = i == index;
        }
    }
}
