/*
 * Lets the user run sideways with the stick fully tilted for a second and checks that he dribbles,
 * covers 2 to 9 metres and still owns a ball within 1.5 of him.
 */
using System.Numerics;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>A player with the ball, on the court.</summary>
public sealed class HandlingTests : IDisposable
{
    private readonly HeadlessMatch _match = new();

    [Fact]
    public void Who_has_the_ball_runs_with_it_and_stands_with_it()
    {
        _match.Begin(_match.User);
        _match.Place(_match.User, 0, 4);
        _match.Play(0.2);
        // Taken after the scene has settled, so that placing him doesn't count as running.
        Vector3 start = _match.User.position;
        _match.Tilt(1, 0);
        _match.Play(1);
        Assert.Equal(ID.Dribble, _match.User.state.behaviour);
        Assert.InRange(Vector3.Distance(start, _match.User.position), 2, 9);
        Assert.True(_match.Ball.IsOwner(_match.User.charID));
        Assert.True(Vector3.Distance(_match.User.position, _match.Ball.position) < 1.5f);
    }

    public void Dispose() => _match.Dispose();
}
