using Sideline;
using Zanra.Network;

namespace Zanra;

/// <summary>
/// Pings the match server once a second: how long the way is, what the clock says at its end, and whether the player
/// must be told that the network is slow.
/// </summary>
public sealed class GameTimeSynchronizer
{
    private readonly List<float> listLatencyForBadNet = [];
    private readonly Queue<double> m_SendPingTimeQueue;
    private readonly int m_MaxSendPingTimeQueueCount = 5;
    private readonly double pingInterval = 1.0;
    private readonly double pingIntervalMin = 0.98;

    private float serverLatency;
    private double sendTime;
    private uint pingIndex;
    private bool enabledBadNetDisplay;

    public GameTimeSynchronizer()
    {
        m_SendPingTimeQueue = new(m_MaxSendPingTimeQueueCount + 1);
    }

    /// <summary>The player is being told that the network is slow.</summary>
    public bool isBadNetUIDisplaying { get; private set; }

    /// <summary>Sends a ping when one is due.</summary>
    public void SynchronizeServerTime()
    {
        if (GameModeHelper.singlePlay)
        {
            return;
        }

        if (!Messenger.IsConnected())
        {
            m_SendPingTimeQueue.Clear();
            return;
        }

        if (!IsPingDue(Time.Real))
        {
            return;
        }

        m_SendPingTimeQueue.Enqueue(Time.Real);
        if (m_SendPingTimeQueue.Count > m_MaxSendPingTimeQueueCount)
        {
            m_SendPingTimeQueue.Dequeue();
        }

        Messenger.Send(Message.Channel.THIS_GAME_CLIENT, new Ping
        {
            peerID = Message.Channel.peerID,
            index = pingIndex++,
            latency = Messenger.m_fLatency,
            serverTime = GameTime.local,
        });
        sendTime = Time.Real;
    }

    /// <summary>Has the next ping leave at once: the way to the server is a new one.</summary>
    /// <remarks>An answer that is still on its way must not give an endless latency.</remarks>
    public void PingSoon() => sendTime = Math.Min(sendTime, Time.Real - pingInterval);

    public void ProcessPing(Packet packet)
    {
        if (packet.message is not Ping ping)
        {
            return;
        }

        serverLatency = (float)(Time.Real - sendTime) * 0.5f;
        Messenger.m_fLatency = serverLatency;
        GameTime.serverTime = ping.serverTime + serverLatency;
        HandleBadNetUser(serverLatency);
    }

    /// <summary>Judges the network by the latest latencies, without the worst when there are enough of them.</summary>
    public void HandleBadNetUser(float latency)
    {
        GameManager manager = GameManager.Current;
        if (manager.m_bMyObserverMode || !enabledBadNetDisplay || manager.manual || GameModeHelper.singlePlay
            || !manager.IsReady2Play)
        {
            return;
        }

        listLatencyForBadNet.Add(latency);
        if (listLatencyForBadNet.Count < Define.BAD_NET_JUDGEMENT_PING_COUNT)
        {
            return;
        }

        listLatencyForBadNet.Sort();
        int judged = listLatencyForBadNet.Count > 3 ? listLatencyForBadNet.Count - 1 : listLatencyForBadNet.Count;
        float sum = 0f;
        for (int i = 0; i < judged; i++)
        {
            sum += listLatencyForBadNet[i];
        }

        listLatencyForBadNet.Clear();
        bool isSlow = (int)(sum * 1000f / judged) >= Define.BAD_NET_JUDGEMENT_PING;
        if (isSlow != isBadNetUIDisplaying)
        {
            SetVisibleBadNetDisplayUI(isSlow);
        }
    }

    public void EnableBadNetDisplayUI() => enabledBadNetDisplay = true;

    public void DisableBadNetDisplayUI()
    {
        enabledBadNetDisplay = false;
        if (isBadNetUIDisplaying)
        {
            SetVisibleBadNetDisplayUI(false);
        }
    }

    public void SetVisibleBadNetDisplayUI(bool visible)
    {
        UIGame ui = GameManager.Current.ui;
        PopUpDetails? details = visible
            ? new(Localization.Localize("NETWORK_DELAY_TITLE"), Localization.Localize("NETWORK_DELAY_DESC"))
            : null;
        ui.popUp?.PopUp(PopUpController.PopUpType.type0, visible, details, visible);
        ui.commons.combinedButton.OrNull()?.Active = !visible && !GameManager.Current.m_bMyObserverMode;
        if (visible)
        {
            ui.commons.bulletinBoard?.Object.Active = false;
            ui.chatListControl?.OffChatList();
        }

        ui.chatListControl?.popupButton.Interactable = !visible;
        isBadNetUIDisplaying = visible;
    }

    /// <summary>
    /// A ping may leave a little early, while the last ones have fallen behind the schedule of one a second: frames end
    /// when they end.
    /// </summary>
    private bool IsPingDue(double now)
    {
        if (now < sendTime + pingIntervalMin)
        {
            return false;
        }

        return now >= sendTime + pingInterval
            || m_SendPingTimeQueue.Count == 0
            || now >= m_SendPingTimeQueue.Peek() + (pingInterval * m_SendPingTimeQueue.Count);
    }
}
