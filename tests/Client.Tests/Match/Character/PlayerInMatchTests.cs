/*
 * Plays a headless match and drives the user's player mostly through the stick and the keys, then
 * reads his place, yaw, behaviour and motion state. The constructor waits for the Playing state,
 * puts the user at (-3, 6) with the opponent out of his way at (5, 12) and lets half a second
 * pass. Each test then arranges both players and the ball for its own scene. On this court the rim
 * lies towards larger Z, which is yaw 0.
 */
using System.Numerics;
using Sideline;
using Zanra;

/// <summary>The user's player in a real match: what he feels in his hands.</summary>
public sealed class PlayerInMatchTests : IDisposable
{
    private readonly HeadlessMatch _match = new();

    public PlayerInMatchTests()
    {
        _match.PlayUntil(GameBehaviour.ID.Playing, 10);
        _match.Place(_match.User, -3, 6);
        _match.Bench(_match.Opponent, 5, 12);
        _match.Play(0.5);
    }

    public void Dispose() => _match.Dispose();

    [Fact]
    public void The_stick_moves_him_within_two_frames_and_his_body_runs_along()
    {
        _match.Tilt(1, 0);
        _match.Play(2 / 60.0);
        Assert.True(_match.User.positioner.realVelocity.X > 0);

        _match.Play(0.5);
        float pace = _match.User.stat.GetMovementSpeed();
        // After half a second he has reached exactly the pace that his stats allow, so neither the
        // stick nor the gathering of speed takes anything from it.
        Assert.Equal(pace, _match.User.positioner.realVelocity.X, 2);
        Assert.Equal(90, _match.User.yaw, 1);
        Assert.True(_match.User.animator.IsMove());

        _match.Tilt(0, 0);
        _match.Play(0.3);
        Assert.Equal(Vector3.Zero, _match.User.positioner.realVelocity);
    }

    [Fact]
    public void He_turns_round_to_the_basket_before_he_shoots_instead_of_standing_the_other_way_at_once()
    {
        // YAW_SPEED is in degrees per second. At the 12 degrees per frame that MovementTests sees,
        // the half turn takes 15 frames.
        const float MostPerFrame = CharacterPosition.YAW_SPEED / 60;
        _match.Bench(_match.Opponent, 6, 3);
        _match.User.Reset(new Vector3(0, 0, 5), 180);
        _match.GiveBall(_match.User);
        _match.Engine.Input.Press(HeadlessMatch.Shoot);
        float yaw = _match.User.yaw;
        // 180 and -180 are the same direction, hence the absolute value.
        Assert.Equal(180, MathF.Abs(yaw), 1f);
        _match.PlayUntil(
            () =>
            {
                // Checking inside the condition watches the turn in steps, where a look at the end
                // would miss a jump. AngleBetween copes with the change from 180 to -180, and the
                // 0.1 leaves room for rounding.
                Assert.InRange(Approach.AngleBetween(yaw, _match.User.yaw), -MostPerFrame - 0.1f, MostPerFrame + 0.1f);
                yaw = _match.User.yaw;
                return _match.Ball.state.behaviour == BallBehaviour.ID.SHOOT;
            },
            2);
        Assert.Equal(0, yaw, 5f);
    }

    [Theory]
    [InlineData(1, "dribble_relax_rhand")]
    [InlineData(-1, "dribble_relax_lhand")]
    public void He_dribbles_with_the_hand_that_is_farther_from_the_rim(float across, string clip)
    {
        _match.Bench(_match.Opponent, 7, 13);
        // He starts at the far side and runs across the rim's front: with across = 1 from X = -3
        // towards +X, so that his right hand is the one away from the rim.
        _match.Place(_match.User, -3 * across, 6);
        _match.GiveBall(_match.User);
        _match.Tilt(across, 0);
        _match.Play(1.2);
        Assert.Equal(clip, _match.User.state.motionstate);
        // The text describes the failure: the rim is at larger Z, so a ball at smaller Z is on his
        // far side.
        Assert.True(_match.Ball.position.Z < _match.User.position.Z, "The ball is on the side of the rim.");
    }

    [Fact]
    public void A_key_takes_him_back_from_every_mind_of_the_computer()
    {
        Character user = _match.User;
        // Both the type and the controls are handed to the computer, so the key has to win back
        // each of them.
        user.charType = CharacterType.AI_ORIGINAL;
        user.HandOver(toUser: false, toAI: true);
        _match.Hold(HeadlessMatch.Shoot, 0.1);
        Assert.Equal((CharacterType.USER_ORIGINAL, true), (user.charType, user.userControl.Enabled));
        Assert.False(user.aiControl.Enabled);
        // Passes as well if he has no such component, because null is not equal to true.
        Assert.NotEqual(true, user.aiBehaviourControl.OrNull()?.Enabled);
    }

    /// <summary>Nobody can let the button go in the frames in which the ball leaves the hands.</summary>
    [Fact]
    public void Who_has_stuck_to_his_man_jumps_at_the_shot_only_if_he_presses_again()
    {
        // He needs the Chipout skill for the jump that ends this test.
        _match.User.skill.ResetSkills([(uint)CharacterBehaviour.ID.Chipout], []);
        _match.Place(_match.User, 0, 5);
        _match.Bench(_match.Opponent, 0, 6.5f);
        _match.GiveBall(_match.Opponent);
        // The opponent's team has to be the attacking one, so that the user defends and the key
        // makes him stick to his man.
        _match.Host.state.attackTeam = _match.Opponent.team;
        _match.Host.ChangeGameState(GameBehaviour.ID.Playing);
        // The key stays down through the shot and the block until it is released below; a key that
        // is merely held must not start the jump.
        _match.Engine.Input.Press(HeadlessMatch.Drive);
        _match.PlayUntil(() => _match.User.state.behaviour == CharacterBehaviour.ID.AutoDefstance, 0.3);

        // The shot has to miss, so that there is a ball left to jump for.
        _match.Throw(_match.Opponent, goalIn: false);
        _match.Play(0.3);
        Assert.Equal(CharacterBehaviour.ID.CharacterMove, _match.User.state.behaviour);

        // Nor does he if somebody blocks it.
        _match.Host.ResetBallPosition(_match.Ball.position, GameTime.local, new Vec3(0, 5, 0));
        _match.Play(0.3);
        Assert.Equal(CharacterBehaviour.ID.CharacterMove, _match.User.state.behaviour);

        _match.Engine.Input.Release(HeadlessMatch.Drive);
        _match.Place(_match.User, _match.Ball.position.X, _match.Ball.position.Z);
        // The frames between release and press let the game see the key up, which makes the next
        // press a new one.
        _match.Play(0.1);
        _match.Engine.Input.Press(HeadlessMatch.Drive);
        _match.PlayUntil(() => _match.User.state.behaviour == CharacterBehaviour.ID.Chipout, 1.5);
    }

    [Fact]
    public void Nobody_runs_off_the_court_or_through_the_other()
    {
        _match.Tilt(-1, -1);
        _match.Play(3);
        Vector3 corner = _match.User.position;
        Assert.Equal(new Vector3(-7.5f, 0, 2.3f), corner, (a, b) => Vector3.Distance(a, b) < 0.01f);

        _match.Tilt(0, 0);
        _match.Place(_match.User, 0, 4);
        _match.Tilt(0, 1);
        _match.Play(0.2);
        // The spot is taken from the move that his input really holds, so the opponent stands
        // right in his path.
        Vector3 inTheWay = _match.User.position + _match.User.input.move;
        _match.Bench(_match.Opponent, inTheWay.X, inTheWay.Z);
        float closest = float.MaxValue;
        for (int frame = 0; frame < 120; frame++)
        {
            // Single frames are played so that even a short overlap is measured, over two seconds
            // in all.
            _match.Play(1 / 60.0);
            closest = MathF.Min(closest, Vector3.Distance(_match.User.position, _match.Opponent.position));
        }

        // The lower bound forbids running through the opponent, the upper one proves that he got
        // close enough to be stopped.
        Assert.InRange(closest, 0.55f, 0.7f);
    }

    [Fact]
    public void Whoever_listens_on_the_local_loop_hears_what_he_does()
    {
        _match.Play(0.5);
        // Without a subscriber nothing has been received yet; this is the state against which the
        // time below is compared.
        Assert.Equal(0, _match.Manager.m_fLastPacketReceiveTime);
        Messenger.Subscribe(Message.Channel.CHARACTER_CLIENT(_match.User.charID));
        _match.Tilt(0, 1);
        _match.Play(0.1);
        Assert.Equal(GameTime.local, _match.Manager.m_fLastPacketReceiveTime, 0.1);
        // Hearing his own packets must not disturb what he is doing.
        Assert.Equal(CharacterBehaviour.ID.CharacterMove, _match.User.state.behaviour);
    }
}
