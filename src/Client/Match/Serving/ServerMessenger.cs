using Zanra.Network;

namespace Zanra.Serving;

/// <summary>
/// The transport of a process that serves its match. To the match's own code it is the local loop; what that code says
/// to its clients, or as one of them, also goes where it belongs.
/// </summary>
internal sealed class ServerMessenger(ServedMatch match, LocalMessenger loop) : IMessenger
{
    /// <summary>Has this process handle a message at once, as if it had just arrived.</summary>
    public static void Dispatch(PacketID id, uint channel, Message message)
        => GameManager.Current.packetHandler.ProcessGamePacketInternal(
            new Packet { messageID = id, channel = (int)channel, message = message });

    public static void Dispatch(uint channel, Message message)
        => Dispatch(Message.ToID(message.GetType()), channel, message);

    public bool IsConnected() => true;

    public void Send<T>(uint channel, T message)
        where T : Message, new()
    {
        switch (message)
        {
            case LoadingComplete report:
                AnswerOwnLoading(report.progress);
                break;
            case C2SReady2Play:
                match.Open();
                break;
            case GameState state:
                if (match.Publish(state))
                {
                    loop.Send(channel, state);
                }

                break;
            case BallState state:
                loop.Send(channel, match.Publish(state));
                break;
            case BallClearReq:
                loop.Send(channel, message);
                break;
            case not null when channel == Message.Channel.BALL_SERVER:
                loop.Send(channel, message);
                break;
            default:
                match.Overhear(channel, WireForm.Copy(message!));
                break;
        }
    }

    public T? Receive<T>(uint channel)
        where T : Message
        => loop.Receive<T>(channel);

    public void Subscribe(uint channel) => loop.Subscribe(channel);

    public void ReadAll(List<Packet> packets)
    {
        int first = packets.Count;
        loop.ReadAll(packets);
        for (int i = first; i < packets.Count; i++)
        {
            // A ball's state counts from its arrival, and this one has waited for a frame.
            if (packets[i].message is BallState state)
            {
                state.reservedtime = state.time - GameTime.local;
            }
        }
    }

    public void SetOnConnected(Action? callback) => loop.SetOnConnected(callback);

    public void SetOnJoinFail(Action? callback) => loop.SetOnJoinFail(callback);

    public void EndConnection() => loop.EndConnection();

    private void AnswerOwnLoading(uint progress)
    {
        if (progress == 0)
        {
            LoadingStates begun = new() { loadingState = { new LoadingState { nickName = "" } } };
            loop.Send(Message.Channel.THIS_GAME_CLIENT, begun);
        }
        else if (progress == ServedMatch.ProgressBeforeRoster)
        {
            loop.Send(Message.Channel.THIS_GAME_CLIENT, Roster.For(null, match.Seats));
        }
    }
}
