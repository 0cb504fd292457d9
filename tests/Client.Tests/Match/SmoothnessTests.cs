/*
 * Plays scenes frame by frame and measures how far ball or body moves between two frames, so that
 * a jump shows up as one long step. The constructor gives all tests the same opening: the others
 * out of the way, User with the ball, and half a second to settle. A test then moves whom it
 * needs, steers by stick and buttons, and measures. The conditions handed to PlayUntil often do
 * the measuring too, keeping the last position in a captured variable, so they have side effects
 * and their order matters.
 */
using System.Numerics;
using Zanra;

/// <summary>Where one action hands over to the next, neither ball nor body is seen to jump.</summary>
public sealed class SmoothnessTests : IDisposable
{
    /// <summary>Metres in a frame: a little more than the fastest pass flies.</summary>
    private const float LongestStep = 0.5f;

    private readonly HeadlessMatch _match = new(mode: QuickStart.GameMode._2v2);

    public SmoothnessTests()
    {
        _match.SkipOpening();
        foreach (Character other in Character.GetAll().Where(player => player != _match.User))
        {
            _match.Bench(other, other.team == _match.User.team ? 0 : -7, other.team == _match.User.team ? 9 : 2);
        }

        _match.Place(_match.User, -3, 4);
        _match.GiveBall(_match.User);
        _match.Play(0.5);
    }

    [Fact]
    public void A_pass_on_the_run_leaves_from_the_hands()
    {
        _match.Tilt(1, 0.3f);
        _match.Play(0.6);
        _match.Engine.Input.Press(HeadlessMatch.Pass);

        // Measures past the flight up to the frame in which somebody else has the ball, so both
        // hand-overs are included.
        Assert.InRange(LongestStepUntil(() => _match.Ball.owner is { } owner && owner != _match.User), 0, LongestStep);
    }

    [Fact]
    public void A_pass_that_slips_through_the_hands_falls_at_once_and_flies_on_as_fast_as_was_rolled()
    {
        // With equal bounds the rolled power can only be 4, the speed that is expected at the end.
        Define.PASS_MISS_POWER_MIN = Define.PASS_MISS_POWER_MAX = 4;
        _match.Engine.Input.Press(HeadlessMatch.Pass);
        _match.PlayUntil(() => _match.User.state.behaviour == CharacterBehaviour.ID.Pass, 1);
        // Set once the pass has begun but before the ball is in flight, so that this very catch
        // fails.
        _match.Mate.m_bReceiveFail = true;
        _match.PlayUntil(() => _match.Ball.state.behaviour == BallBehaviour.ID.PASS, 2);

        // The first distance is measured from the origin, metres away from the ball, so it is too
        // large to count as the slowest.
        Vector3 last = default;
        float slowest = float.MaxValue;
        _match.PlayUntil(
            () =>
            {
                // Metres in a frame times 60 frames make metres in a second; the limit of 0.5 m/s
                // is about 8 mm in a frame.
                slowest = MathF.Min(slowest, Vector3.Distance(last, _match.Ball.SeenPosition) * 60);
                last = _match.Ball.SeenPosition;
                return _match.Ball.state.behaviour == BallBehaviour.ID.PHYSICS && last.Y < 0.5f;
            },
            3);
        Assert.True(slowest > 0.5f, $"The ball hangs in the air, at {slowest:0.00} m/s.");
        Assert.Equal(4, ((Vector3)_match.Ball.state.velocity!).Length(), 0.01);
    }

    /// <summary>A match server decides on a record before the passer's own state is any pass.</summary>
    [Fact]
    public void A_long_pass_that_slips_is_slow_wherever_it_is_decided()
    {
        _match.Engine.Input.Press(HeadlessMatch.Pass);
        _match.PlayUntil(() => _match.User.state.behaviour == CharacterBehaviour.ID.Pass, 1);
        // Only the copy is marked as a long overhead pass. User's own state stays as it was, so
        // the expected slip comes out only if Resolve goes by the record it is given.
        CharacterState record = Zanra.Network.WireForm.Copy(_match.User.state);
        (record.isLongPass, record.passType) = (true, BallBehaviour.PassType.OVERHEAD);
        _match.User.skill.GetZanraBehaviour<Pass>()!.Resolve(record);
        Assert.Equal(3, _match.Mate.slip.Length(), 0.01);
    }

    [Fact]
    public void A_pivot_out_of_a_fake_takes_the_ball_down_with_it()
    {
        _match.Tilt(0, -1);
        _match.Play(0.5);
        _match.Tilt(0, 0);
        // A tap of 0.05 s on the shoot button makes the fake; the tilt that follows turns it into
        // a pivot.
        _match.Hold(HeadlessMatch.Shoot, 0.05);
        _match.Tilt(1, 0);

        // Goes on until 0.2 s into the pivot, so the change of action and the first frames after
        // it are both measured.
        float longest = LongestStepUntil(
            () => _match.User.state.motionstate.StartsWith("pivot") && GameTime.local > _match.User.state.time + 0.2f);

        Assert.InRange(longest, 0, LongestStep);
    }

    [Fact]
    public void A_runner_who_rubs_along_another_glides_on()
    {
        // Metres by which one frame's step may differ from the one before, in length or direction;
        // at 60 frames a second that is a change of 2.4 m/s.
        const float SharpestStep = 0.04f;
        Character other = _match.Opponent;
        _match.Place(other, 0, 6);
        // He runs along x and passes the other at 0.4 m to the side, close enough to rub against
        // him without being stopped head-on.
        _match.Place(_match.User, -2, 5.6f);
        _match.Ball.SendOwnBallRequest(other.charID, GameTime.local, CharacterBehaviour.ID.Keep);
        _match.Play(0.5);
        _match.Tilt(1, 0);

        int touched = 0;
        float sharpest = 0;
        Vector3 place = default;
        Vector3 step = default;
        for (int frame = 0; frame < 60; frame++)
        {
            _match.Play(1 / 60.0);
            Vector3 now = _match.User.model!.Transform.Position;
            // Frame 0 has no earlier place and frame 1 no valid earlier step, so comparison starts
            // with frame 2.
            sharpest = frame < 2 ? 0 : MathF.Max(sharpest, Vector3.Distance(step, now - place));
            (step, place) = (now - place, now);
            touched += _match.User.positioner.closedChars.Count;
        }

        // A run without contact would be smooth anyway and prove nothing.
        Assert.True(touched > 0, "They have never touched.");
        Assert.InRange(sharpest, 0, SharpestStep);
    }

    /// <summary>In a network match the record of a rival who starts to run says that he is a metre further by now.</summary>
    [Fact]
    public void Who_is_put_elsewhere_between_two_frames_is_seen_to_run_there()
    {
        Character rival = _match.Opponent;
        _match.Place(rival, 4, 3);
        _match.Play(0.5);
        Vector3 seen = rival.model!.Transform.Position;
        Vector3 place = seen + (1.1f * Vector3.UnitX);
        // Both the transform and the state are set directly, and the model is left behind to catch
        // up.
        rival.Transform.Position = place;
        rival.state.position = place;

        float longest = 0;
        for (int frame = 0; frame < 60; frame++)
        {
            _match.Play(1 / 60.0);
            longest = MathF.Max(longest, Vector3.Distance(seen, rival.model.Transform.Position));
            seen = rival.model.Transform.Position;
        }

        // The lower bound demands that the model moves at all; the upper one, 12 m/s, rules out
        // covering the 1.1 m in one frame.
        Assert.InRange(longest, 0.01f, 0.2f);
        Assert.InRange(Vector3.Distance(rival.position, seen), 0, 0.05f);
    }

    [Fact]
    public void Who_come_down_in_one_spot_are_seen_beside_each_other()
    {
        Character[] crowd = [_match.Mate, .. Character.GetAllByTeam(_match.User.opponentTeam)];
        foreach (Character player in crowd)
        {
            _match.Place(player, 0, 11);
        }

        _match.Play(0.7);

        Vector3[] bodies = Array.ConvertAll(crowd, player => player.model!.Transform.Position);
        // Each body finds itself at distance zero, so a count of one means that nobody else is
        // nearer than 0.8 of a trunk's width.
        Assert.All(
            bodies, body => Assert.Equal(1, bodies.Count(other => Vector3.Distance(body, other) < Trunk.UsualWidth * 0.8f)));
    }

    [Fact]
    public void A_rebound_flies_into_the_hands()
    {
        Character user = _match.User;
        _match.Place(user, 0, 11);
        _match.Place(_match.Mate, 0, 6);
        _match.GiveBall(_match.Mate);
        _match.Throw(_match.Mate, goalIn: false);
        Rebound rebound = user.skill.GetZanraBehaviour<Rebound>()!;
        // Asked until the rebound is both possible and begun; the transition is tried only when
        // the first check holds.
        _match.PlayUntil(() => rebound.StrongCanReboundAI() && user.skill.ProcessZanraTransition(rebound.charBehavID), 4);

        Vector3 seen = default;
        _match.PlayUntil(
            () =>
            {
                bool isCaught = _match.Ball.IsOwner(user.charID);
                // Keeps the last place seen before the catch, for on the frame of the catch the
                // ball is already in the hands and would hide a jump.
                seen = isCaught ? seen : _match.Ball.SeenPosition;
                return isCaught;
            },
            2);
        Assert.InRange(Vector3.Distance(seen, user.ballBone!.Position), 0, 0.25f);
    }

    [Fact]
    public void A_pass_never_flies_past_who_intercepts_it()
    {
        Character thief = _match.Opponent;
        thief.helper.CreateRune((int)MentorBehaviour.ID.InterceptAbs, 1, 0, 0);
        _match.Place(_match.Mate, 5, 4);
        // Stands about 2 m along the way of the pass and 0.3 m beside it, so the ball has to leave
        // its line to reach him.
        _match.Place(thief, -0.95f, 4.3f);
        _match.Engine.Input.Press(HeadlessMatch.Pass);
        List<Vector3> way = [];
        _match.PlayUntil(
            () =>
            {
                if (_match.Ball.state.behaviour is BallBehaviour.ID.PASS or BallBehaviour.ID.PHYSICS)
                {
                    way.Add(_match.Ball.SeenPosition);
                }

                return _match.Ball.state is { behaviour: BallBehaviour.ID.PHYSICS, charBehaviour: CharacterBehaviour.ID.Intercept };
            },
            3);

        float[] left = [.. way.Select(place => Vector3.Distance(place, way[^1]))];
        // The distance to the final place must shrink with every frame: 0.8, 0.3, 0.5, 0 fails,
        // since the ball went past and came back. More than five places are needed for this to
        // mean something.
        Assert.True(left.Length > 5 && left.Zip(left.Skip(1)).All(pair => pair.Second < pair.First), string.Join(" ", left));
    }

    [Fact]
    public void A_pass_is_seen_to_miss_whoever_stands_in_its_way()
    {
        Character other = _match.Opponent;
        _match.User.helper.CreateRune((int)MentorBehaviour.ID.InterceptDefenceAbs, 1, 0, 0);
        _match.Place(_match.Mate, 4, 4);
        // Only 5 cm beside the straight line to the mate, so an unbent flight would go through his
        // body.
        _match.Place(other, 1, 4.05f);
        _match.Engine.Input.Press(HeadlessMatch.Pass);
        float nearest = float.MaxValue;
        _match.PlayUntil(
            () =>
            {
                nearest = MathF.Min(nearest, VectorEx.DistanceYZero(_match.Ball.SeenPosition, other.position));
                return _match.Ball.owner == _match.Mate;
            },
            3);

        // Too near would be seen as passing through him, too far as a needless detour.
        Assert.InRange(nearest, 0.25f, 0.6f);
    }

    [Fact]
    public void Nobody_turns_a_player_while_he_falls()
    {
        Character fallen = _match.Opponent;
        fallen.skill.GetZanraBehaviour<Falldown>()!.StartFalldown(_match.User.position, "ankle_break");
        // Read after the fall has started, as the yaw to be kept. Moving User afterwards makes
        // sure that facing him would take another one.
        float yaw = fallen.state.yaw;
        _match.Place(_match.User, -5, 12);

        AIControlUtil.FaceToAttacker(fallen, _match.User);

        Assert.Equal(yaw, fallen.state.yaw);
    }

    public void Dispose() => _match.Dispose();

    /// <summary>
    /// Measures before it asks whether to stop, so the step of the last frame, often the hand-over
    /// itself, is counted.
    /// </summary>
    private float LongestStepUntil(Func<bool> isOver)
    {
        Vector3 last = _match.Ball.position;
        float longest = 0;
        _match.PlayUntil(
            () =>
            {
                longest = MathF.Max(longest, Vector3.Distance(last, _match.Ball.position));
                last = _match.Ball.position;
                return isOver();
            },
            3);
        return longest;
    }
}
