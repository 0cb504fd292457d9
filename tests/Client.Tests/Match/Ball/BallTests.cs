/*
 * Sends requests for the ball in the name of the user or the opponent and checks who gets it and
 * how it flies. The tests start with Begin, which gives the players fixed places, and then play
 * on, because the answer to a request shows in the ball's state only after some match time. A
 * request carries a time and the behaviour behind it, and the tests show how these and the
 * distance decide between claims. The match belongs to one test and is disposed after it.
 */
using System.Numerics;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>The ball in a running match: who gets it, and how it flies.</summary>
public sealed class BallTests : IDisposable
{
    private readonly HeadlessMatch _match = new();

    private Ball Ball => _match.Ball;

    private uint User => _match.User.charID;

    private uint Opponent => _match.Opponent.charID;

    public void Dispose() => _match.Dispose();

    [Fact]
    public void A_held_ball_is_taken_by_a_steal_and_not_by_asking()
    {
        Begin();
        // Merely claiming a ball that is held changes nothing.
        Ball.SendOwnBallRequest(Opponent, GameTime.local, ID.Keep);
        _match.Play(0.1);
        Assert.True(Ball.IsOwner(User));

        // The owner cannot steal from himself, so the same request has an effect only when it
        // comes from the opponent.
        Ball.SendPhysicsBallRequest(User, GameTime.local, ID.Steal, Ball.position, new Vector3(2, 2, 0));
        _match.Play(0.1);
        Assert.True(Ball.IsOwner(User));

        Ball.SendPhysicsBallRequest(Opponent, GameTime.local, ID.Steal, Ball.position, new Vector3(2, 2, 0));
        _match.Play(0.1);
        Assert.Equal(BallBehaviour.ID.PHYSICS, Ball.state.behaviour);
        Assert.True(Ball.IsLooseBall());

        float height = Ball.position.Y;
        _match.PlayUntil(() => Ball.isCollidedWithTheGround, 2);
        Assert.True(Ball.position.Y < height);
    }

    [Fact]
    public void A_ball_that_is_taken_as_it_is_about_to_be_passed_is_a_steal()
    {
        Begin();
        // The pass is due 0.3 s ahead. The opponent's claim comes after 0.05 s, while the ball is
        // still in the user's hands, and is therefore counted as a steal.
        Ball.SendPassBallRequest(
            User, receiverID: 0, Ball.position, GameTime.local + 0.3f, "pass_G4", BallBehaviour.PassType.CHEST, false, ID.Pass,
            nicePass: false, 0, 0, false);
        _match.Play(0.05);
        Ball.SendOwnBallRequest(Opponent, GameTime.local, ID.StealAndCatch);
        _match.PlayUntil(() => Ball.IsOwner(Opponent), 0.1);
        Assert.Equal(1u, _match.Manager.analyzer.GetCharacterResult(_match.Opponent)!.steal);
    }

    [Fact]
    public void A_scored_ball_glances_off_a_player_below_the_ring()
    {
        Begin();
        _match.Throw(_match.User, goalIn: true);
        _match.PlayUntil(GameBehaviour.ID.GoalIn, 4);
        // The opponent is put below the ring only once the basket has counted, so he cannot
        // disturb the shot.
        _match.Bench(_match.Opponent, Basket.Rim.X, Basket.Rim.Z);
        _match.PlayUntil(() => Ball.position.Y < 1.4f, 2);

        for (int frame = 0; frame < 90; frame++)
        {
            // Only the distance along the floor is measured. For 90 steps the ball must stay out
            // of the player's body instead of dropping through him.
            Assert.True(VectorEx.DistanceYZero(Ball.position, _match.Opponent.position) > 0.35f);
            _match.Engine.Step();
        }
    }

    /// <summary>A basket that was blocked is none, and none is about to fall while the ball is held.</summary>
    [Fact]
    public void Who_gets_a_blocked_shot_back_has_a_shot_clock()
    {
        Begin();
        // With nomark_shoot false the shot is recorded as marked. Together with goalIn and
        // wideopen this makes all three marks true, so the block can be seen to clear each of
        // them.
        Ball.nomark_shoot = false;
        Ball.wideopen_shoot = true;
        _match.Throw(_match.User, goalIn: true);
        Assert.Equal((true, true, true), Marks());
        Ball.SendPhysicsBallRequest(Opponent, GameTime.local, ID.ShotBlock, Ball.position, new Vector3(2, 2, 0));
        _match.Play(0.1);
        Assert.Equal((false, false, false), Marks());
        Ball.SendOwnBallRequest(User, GameTime.local, ID.Pickup);
        _match.PlayUntil(() => Ball.IsOwner(User), 0.1);
        // Runs the shot clock out by hand. The violation must come at once, although the ball was
        // thrown as a basket before the block.
        _match.Host.state.attackRemainTime = 0;
        _match.PlayUntil(GameBehaviour.ID.ShotclockViolation, 0.1);

        (bool, bool, bool) Marks() => (Ball.state.goalIn, Ball.state.marked, Ball.state.wideopen);
    }

    [Fact]
    public void The_stronger_claim_wins_a_rebound_whoever_came_first()
    {
        Begin();
        _match.Throw(_match.User, goalIn: false);
        // Waits for the rim hit and a loose ball, so that the two claims below compete for a real
        // rebound.
        _match.PlayUntil(() => Ball.IsRimHit() && Ball.IsLooseBall(), 4);

        Ball.SendOwnBallRequest(User, GameTime.local + 0.2f, ID.Rebound);
        _match.Play(1 / 60.0);
        // This claim is sent a frame later and carries a later time, yet PowerRebound beats
        // Rebound.
        Ball.SendOwnBallRequest(Opponent, GameTime.local + 0.2f, ID.PowerRebound);
        _match.PlayUntil(() => Ball.state.behaviour == BallBehaviour.ID.OWNED, 1);

        Assert.True(Ball.IsOwner(Opponent));
    }

    /// <summary>And who steals it from him in the same moment has been heard, too.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Of_two_who_reach_for_a_loose_ball_at_once_the_nearer_gets_it(bool isAskedFirst)
    {
        Begin();
        // The user, at (1, 6), is 2 m from the ball and the opponent, at (6, 4), more than 6 m.
        // Both ask for the same moment, so only the distance can decide, whichever request was
        // sent first.
        _match.Host.ResetBallPosition(new Vector3(1, 0, 8));
        _match.Play(0.1);
        float time = GameTime.local + 0.05f;
        Ball.SendOwnBallRequest(isAskedFirst ? User : Opponent, time, ID.Pickup);
        Ball.SendOwnBallRequest(isAskedFirst ? Opponent : User, time, ID.Pickup);
        // Sent before anybody owns the ball, but for a moment 0.1 s after the pickup. It has to be
        // kept and must still take the ball from the user.
        Ball.SendOwnBallRequest(Opponent, time + 0.1f, ID.StealAndCatch);
        _match.PlayUntil(() => Ball.state.behaviour == BallBehaviour.ID.OWNED, 0.1);
        Assert.True(Ball.IsOwner(User));
        _match.PlayUntil(() => Ball.IsOwner(Opponent), 0.2);
    }

    [Fact]
    public void A_block_of_a_shot_that_can_be_called_off_waits_until_it_cannot()
    {
        Begin();
        BallAnimation flight = BallAnimation.Find(BallBehaviour.Type.RANGE_SHOOT, 1, _match.User.position, false, 50)!;
        float time = GameTime.local;
        // The last argument is the time until which the shot can be called off, here 0.3 s after
        // its start. The block at 0.1 s leaves it a shot at 0.2 s; after the second block, at 0.4
        // s, the ball is under physics.
        Ball.SendShootRequest(
            ID.Shoot, BallBehaviour.Type.RANGE_SHOOT, User, time, flight.name, false, time + 1, false, false,
            Ball.position, time + 0.3f);
        _match.Play(0.1);
        Ball.SendPhysicsBallRequest(Opponent, GameTime.local, ID.ShotBlock, Ball.position, new Vector3(0, 2, -3));
        _match.Play(0.1);
        Assert.Equal(BallBehaviour.ID.SHOOT, Ball.state.behaviour);

        _match.Play(0.2);
        Ball.SendPhysicsBallRequest(Opponent, GameTime.local, ID.ShotBlock, Ball.position, new Vector3(0, 2, -3));
        _match.Play(0.1);
        Assert.Equal(BallBehaviour.ID.PHYSICS, Ball.state.behaviour);
    }

    [Theory]
    [InlineData("swish", true)]
    [InlineData("bank", true)]
    [InlineData("long", false)]
    [InlineData("board", false)]
    public void A_shot_flies_from_the_hand_to_its_rest_without_a_leap(string look, bool goalIn)
    {
        Begin();
        Vector3 place = _match.User.position;
        // Picks a recorded flight by the end of its name, and only one whose arc covers the user's
        // place.
        BallAnimation flight = _match.Manager.animationContainer.ballAnims.Values.First(
            found => found.type == BallBehaviour.Type.RANGE_SHOOT && found.name.EndsWith(look)
                && found.InsideShootArc(place));
        Ball.SendShootRequest(
            ID.Shoot, BallBehaviour.Type.RANGE_SHOOT, User, GameTime.local, flight.name, goalIn, GameTime.local + 2,
            false, goalIn, place, 0);
        _match.PlayUntil(() => Ball.state.behaviour == BallBehaviour.ID.SHOOT, 1);
        // Both players leave once the ball is in the air, so no body can turn it from its path.
        _match.Bench(_match.Opponent, 7, 3);
        _match.Bench(_match.User, -7, 3);

        Vector3 last = Ball.position;
        float released = Ball.state.time;
        bool isCelebrated = false;
        while (GameTime.local < released + flight.GetLooseBallTime() + 0.5f)
        {
            _match.Play(1 / 60.0);
            // A quarter of a metre in a sixtieth of a second is 15 m/s; a larger step counts as a
            // leap.
            Assert.True(Vector3.Distance(last, Ball.position) < 0.25f, $"It leaps from {last} to {Ball.position}.");
            last = Ball.position;
            // Gathered over the whole flight, because the particles may have ended by the time it
            // is checked.
            isCelebrated |= Stage.Current.goalInParticle!.IsPlaying;
        }

        Assert.Equal(goalIn, isCelebrated);
        // By now the offset of the hand must be used up, as the ball has to lie exactly on the
        // recorded path.
        Assert.Equal(flight.GetPosition(GameTime.local - Ball.state.time), Ball.position);
    }

    [Fact]
    public void A_training_gets_back_the_ball_that_a_hidden_player_held()
    {
        Begin();
        GameModeHelper.SetGameMode(GameMode.TRAINING);
        Ball ball = Ball;
        Sideline.SceneObject hidden = new("Hidden") { Active = false };
        // Under an inactive object the ball is itself inactive in the scene, so the reset has to
        // take it out again and not merely move it.
        ball.Object.MoveUnder(hidden, keepPlace: true);
        _match.Host.ResetBallPosition(Vector3.UnitY);
        Assert.True(ball.Object.ActiveInScene);
    }

    /// <summary>
    /// Sets the places that the distances in the tests rely on: the user at (1, 6) and the opponent
    /// away from him at (6, 4).
    /// </summary>
    private void Begin()
    {
        _match.Begin(_match.User);
        _match.Bench(_match.Opponent, 6, 4);
        _match.Place(_match.User, 1, 6);
        _match.Play(0.1);
    }
}
