/*
 * Starts one action per row in a three-against-three match switched to MULTI_3ON3_AI4 and checks
 * that it shows in the user's state, while the ball stays his and no next state is asked of it.
 * xUnit builds a new instance for a row, so no row inherits another's match.
 */
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>Actions where a match server decides: they say what they do and leave the ball alone.</summary>
public sealed class AnnouncingTests : IDisposable
{
    private readonly HeadlessMatch _match = new(1, QuickStart.GameMode._3v3);

    [Theory]
    [InlineData(ID.Keep, 6f, "keep")]
    [InlineData(ID.Dribble, 6f, "dribble_relax_rhand")]
    [InlineData(ID.Shoot, 6f, "jumpshot")]
    [InlineData(ID.Layup, 9f, "layupshot_rhand")]
    [InlineData(ID.Dunk, 9f, "dunk_windmill")]
    [InlineData(ID.Pass, 6f, "pass")]
    [InlineData(ID.Receive, 6f, "receive_wait")]
    [InlineData(ID.Pickup, 6f, "Pickup")]
    [InlineData(ID.Rebound, 6f, "rebound_fail")]
    public void An_action_is_announced_and_asks_for_nothing(ID action, float z, string animation)
    {
        Character user = _match.User;
        _match.Begin(user);
        _match.Place(user, 0, z);
        // Only the layup and the dunk, which start at z 9, get a pushed stick; the other rows
        // stand still.
        _match.Tilt(0, action is ID.Layup or ID.Dunk ? 1 : 0);
        _match.Play(0.02);
        GameModeHelper.SetGameMode(GameMode.MULTI_3ON3_AI4);

        Assert.True(user.skill.ProcessZanraTransition(action, true));
        Assert.Equal(action, user.state.behaviour);
        Assert.StartsWith(animation, user.state.motionstate);
        Assert.Equal(_match.Manager.state.turn, user.state.turn);
        Assert.True(_match.Ball.IsOwner(user.charID));
        Assert.Null(_match.Ball.nextState);
    }

    public void Dispose() => _match.Dispose();
}
