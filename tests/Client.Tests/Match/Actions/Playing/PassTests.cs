/*
 * Checks who receives a pass, who intercepts it, how often it is dropped, and when a held or
 * repeated button gives the ball away again. LineUp prepares the scene; a test then moves single
 * players and either presses buttons and plays time, or asks the Pass behaviour directly. The same
 * button calls for the ball without it and passes with it, so the later tests turn on when it goes
 * down and up.
 */
using System.Numerics;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>Passes between team-mates, three against three.</summary>
public sealed class PassTests : IDisposable
{
    private readonly HeadlessMatch _match = new(1, QuickStart.GameMode._3v3);

    private Character User => _match.User;

    [Theory]
    [InlineData(2.5f, 0, "receive_fast")]
    [InlineData(5f, 0, "receive_chest")]
    [InlineData(6.5f, 1, "receive_chest")]
    public void A_team_mate_catches_the_ball_in_his_hands(float distance, float run, string catching)
    {
        Character mate = LineUp(distance);
        _match.Tilt(run, 0);
        _match.Play(0.1);
        _match.Hold(HeadlessMatch.Pass, 0.1);
        Assert.Equal(ID.Pass, User.state.behaviour);
        _match.PlayUntil(() => _match.Ball.state.behaviour == BallBehaviour.ID.PASS, 1);
        Assert.Equal((mate.charID, ID.Receive), (_match.Ball.state.passReceiver, mate.state.behaviour));

        _match.PlayUntilCaught(mate, 2);
        Assert.Equal(catching, mate.state.motionstate);
        _match.PlayUntil(() => mate.state.behaviour == ID.Keep, 1);
        Assert.Equal(ID.CharacterMove, User.state.behaviour);
    }

    [Fact]
    public void The_stick_chooses_the_receiver_and_nobody_passes_while_he_shoots()
    {
        Character near = LineUp(3);
        Character far = Character.GetAllByTeam(User.team).First(mate => mate != User && mate != near);
        // Near stands at (-1, 6) and far straight up z from the user at (-4, 6), so a neutral
        // stick finds the nearer man and (0, 1) the other. A stunned man is passed over even while
        // the stick points at him.
        _match.Place(far, -4, 12);
        Pass pass = User.skill.GetZanraBehaviour<Pass>()!;
        Assert.Same(near, pass.FindReceiver(User));
        _match.Tilt(0, 1);
        _match.Play(0.05);
        Assert.Same(far, pass.FindReceiver(User));

        far.state.behaviour = ID.Stun;
        Assert.Same(near, pass.FindReceiver(User));
        _match.Tilt(0, 0);
        _match.Hold(HeadlessMatch.Shoot, 0.3);
        Assert.False(pass.CanBehaviour());
    }

    [Theory]
    [InlineData(0.5f, 5, 40)]
    [InlineData(1.5f, 0, 0)]
    public void An_opponent_in_the_way_gets_a_hand_on_a_few_passes_in_a_hundred(float aside, int least, int most)
    {
        Character mate = LineUp(5);
        _match.Place(_match.Opponent, -1, 6 + aside);
        Pass pass = User.skill.GetZanraBehaviour<Pass>()!;
        // The pass runs along z 6 from x -4 to 1. Of 2000 tries, dividing by 20 gives percent: the
        // row 0.5 beside the line accepts 3.5 to 40, the one at 1.5 only zero.
        int intercepted = Enumerable.Range(0, 2000).Count(each => pass.CheckInterCept(mate, out _));
        Assert.InRange(intercepted / 20f, least * 0.7f, most);
    }

    [Fact]
    public void A_long_pass_is_seldom_dropped_and_more_seldom_by_good_players()
    {
        Character mate = LineUp(9);
        Pass pass = User.skill.GetZanraBehaviour<Pass>()!;
        // Counted before the pass value goes up, since the local function reads it when called. If
        // 100 are dropped now, at most 70 may be with 150.
        int dropped = Drops();
        User.stat.basedata.pass = 150;
        Assert.InRange(dropped, 60, 400);
        Assert.InRange(Drops(), 0, dropped - 30);

        int Drops() => Enumerable.Range(0, 2000).Count(_ => !pass.CheckLongPassSuccess(mate));
    }

    /// <summary>His call has ended before the pass leaves, or he calls once more while the ball is on its way.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_still_holds_the_button_of_his_call_keeps_the_ball_that_comes(bool callsLate)
    {
        Character mate = LineUp(4);
        _match.GiveBall(mate);
        if (!callsLate)
        {
            _match.Engine.Input.Press(HeadlessMatch.Pass);
            _match.PlayUntil(() => User.state.giveMeTheBall, 0.2);
            _match.PlayUntil(() => !User.state.giveMeTheBall, 1.2);
        }

        Assert.True(mate.input.Pass());
        _match.PlayUntil(() => _match.Ball.state.behaviour == BallBehaviour.ID.PASS, 1);
        // With callsLate false the button has been down since before the pass; otherwise it goes
        // down here, during the flight. It is released in neither row, and the second played after
        // the catch shows that holding it passes nothing on.
        _match.Engine.Input.Press(HeadlessMatch.Pass);
        _match.PlayUntilCaught(User, 2);
        _match.Play(1);
        Assert.True(_match.Ball.IsOwner(User.charID));
    }

    /// <summary>Nobody sees at once that the ball has come.</summary>
    [Theory]
    [InlineData(true, 0.05, true)]
    [InlineData(true, 0.35, false)]
    [InlineData(false, 0.05, false)]
    public void Who_calls_again_and_again_keeps_the_ball_that_he_has_not_seen_yet(
        bool hasCalled, double seconds, bool keepsIt)
    {
        Character mate = LineUp(4);
        _match.GiveBall(mate);
        Assert.True(mate.input.Pass());
        _match.PlayUntil(() => _match.Ball.state.behaviour == BallBehaviour.ID.PASS, 1);
        if (hasCalled)
        {
            _match.Hold(HeadlessMatch.Pass, 0.1);
        }

        _match.PlayUntilCaught(User, 2);
        // After a call during the flight, a press 0.05 s after the catch must not pass the ball
        // on, while one at 0.35 s does. Without that call, even the early press is a pass.
        _match.Play(seconds);
        _match.Hold(HeadlessMatch.Pass, 0.1);
        _match.Play(1);
        Assert.Equal(keepsIt, _match.Ball.IsOwner(User.charID));
    }

    /// <summary>As at a goal, where all buttons rest and whoever lets go then is not heard.</summary>
    [Fact]
    public void Who_has_let_go_of_his_call_while_his_buttons_rested_passes_at_the_first_press()
    {
        Character mate = LineUp(4);
        _match.GiveBall(mate);
        _match.Engine.Input.Press(HeadlessMatch.Pass);
        _match.PlayUntil(() => User.state.giveMeTheBall, 0.2);
        // The controls go off before the button does, so the release isn't heard; a press still
        // believed to be held would swallow the next one.
        User.input.SetControlEnable(false, false, false, false, false, false);
        _match.Engine.Input.Release(HeadlessMatch.Pass);
        _match.Play(0.1);
        User.input.SetControlEnable(true, true, true, true, true, true);
        _match.GiveBall(User);
        _match.Play(0.2);
        _match.Hold(HeadlessMatch.Pass, 0.1);
        Assert.Equal(ID.Pass, User.state.behaviour);
    }

    public void Dispose() => _match.Dispose();

    /// <summary>Puts a team-mate beside the user, who has the ball, and everybody else far away.</summary>
    private Character LineUp(float distance)
    {
        _match.Begin(User);
        Character mate = _match.Mate;
        float x = 7;
        // Benched from x 7 downward, one apart, so that nobody stands in another. The mate is
        // among them, so his own place has to be set after the loop.
        foreach (Character other in Character.GetAll().Where(each => each != User))
        {
            _match.Bench(other, x--, 13.5f);
        }

        _match.Place(User, -4, 6);
        _match.Place(mate, -4 + distance, 6);
        _match.Play(0.1);
        return mate;
    }
}
