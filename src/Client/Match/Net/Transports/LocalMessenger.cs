using System.Collections;
using Sideline;
using Zanra.Network;

namespace Zanra;

/// <summary>
/// The transport of a match that this client hosts itself: a queue in memory. Requests to the authority wait in it
/// until the host asks for their type; everything else arrives with the next frame's packets.
/// </summary>
public sealed class LocalMessenger : Component, IMessenger
{
    /// <summary>The longest simulated lag, in seconds; 0 for none.</summary>
    public float maxDelay;

    private readonly List<HeaderAndMessage> localPool = [];
    private readonly List<uint> subscribes = [];
    private bool isLag;
    private Action? onConnected;

    public bool IsConnected() => true;

    /// <summary>Queues a copy, as it would come from the wire, if anybody listens on the channel.</summary>
    public void Send<T>(uint channel, T message)
        where T : Message, new()
    {
        if (subscribes.Contains(channel))
        {
            localPool.Add(new HeaderAndMessage(Message.ToID(typeof(T)), channel, WireForm.Copy(message)));
        }
    }

    public T? Receive<T>(uint channel)
        where T : Message
    {
        if (isLag || localPool.Count == 0)
        {
            return null;
        }

        PacketID id = Message.ToID(typeof(T));
        for (int i = 0; i < localPool.Count; i++)
        {
            HeaderAndMessage queued = localPool[i];
            if (queued.channel == channel && queued.packetID == id)
            {
                localPool.RemoveAt(i);
                return (T)queued.message;
            }
        }

        return null;
    }

    public void Subscribe(uint channel)
    {
        if (!subscribes.Contains(channel))
        {
            subscribes.Add(channel);
        }
    }

    public void ReadAll(List<Packet> packets)
    {
        int kept = 0;
        for (int i = 0; i < localPool.Count; i++)
        {
            HeaderAndMessage queued = localPool[i];
            if (queued.channel is Message.Channel.BALL_SERVER or Message.Channel.GAME_SERVER)
            {
                localPool[kept++] = queued;
                continue;
            }

            packets.Add(new Packet
            {
                messageID = queued.packetID,
                channel = (int)queued.channel,
                message = queued.message,
            });
        }

        localPool.RemoveRange(kept, localPool.Count - kept);
    }

    public void SetOnConnected(Action? callback) => onConnected = callback;

    public void SetOnJoinFail(Action? callback)
    {
        // Joining the host in this process cannot fail.
    }

    public void EndConnection()
    {
        // The local loop has no connection to end.
    }

    protected override void OnEnabled()
    {
        StopRoutines();
        Run(SimulateLag());
    }

    private IEnumerator SimulateLag()
    {
        Wait pause = Wait.Seconds(1);
        while (true)
        {
            isLag = false;
            yield return pause;
            if (maxDelay > 0)
            {
                isLag = true;
                yield return Wait.Seconds(Chance.Play.Range(0, maxDelay));
            }
        }
    }

    /// <summary>One queued message.</summary>
    private readonly record struct HeaderAndMessage(PacketID packetID, uint channel, Message message);
}
