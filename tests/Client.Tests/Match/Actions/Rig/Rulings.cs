using Zanra;
using Zanra.Network;
using Zanra.Serving;

/// <summary>
/// What the authority said while a row was played alone. The match server says the same at the same moments, so that
/// the tests need no second set of rules.
/// </summary>
internal sealed class Rulings
{
    private readonly List<(float Time, uint Channel, Message Message)> _said = [];

    /// <summary>Notes what the local authority has sent in this frame, and lets it go on its way.</summary>
    public void Overhear()
    {
        foreach (BallState state in Messenger.ReceiveAll<BallState>(Message.Channel.BALL_CLIENT))
        {
            Messenger.Send(Message.Channel.BALL_CLIENT, state);
            Note(Message.Channel.BALL_CLIENT, Completed(state));
        }

        foreach (GameState state in Messenger.ReceiveAll<GameState>(Message.Channel.ALL_GAME_CLIENTS))
        {
            Messenger.Send(Message.Channel.ALL_GAME_CLIENTS, state);
            Note(Message.Channel.ALL_GAME_CLIENTS, state);
        }
    }

    /// <summary>Notes the start of an action that online only the server can begin.</summary>
    public void NoteStart(Character player)
        => Note(Message.Channel.CHARACTER_SERVER(player.charID), WireForm.Copy(player.state));

    /// <summary>Has the server say what is due, after so many rulings that it has said, and counts on.</summary>
    public void Repeat(MatchServer server, ref int said)
    {
        for (; said < _said.Count && _said[said].Time <= GameTime.local; said++)
        {
            server.Say(_said[said].Channel, _said[said].Message);
        }
    }

    /// <summary>A client of a match server reads some fields that single play leaves empty.</summary>
    private static BallState Completed(BallState state)
    {
        state.reservedtime = MathF.Max(0, state.time - GameTime.local);
        if (state.behaviour == BallBehaviour.ID.PASS && state.passintercepter != 0)
        {
            state.duration = BallNews.InterceptedFlight;
        }
        else if (state.behaviour == BallBehaviour.ID.PASS)
        {
            state.reservedCharBehaviour = CharacterBehaviour.ID.Receive;
            state.goalIn = true;
        }

        return state;
    }

    private void Note(uint channel, Message message) => _said.Add((GameTime.local, channel, message));
}
