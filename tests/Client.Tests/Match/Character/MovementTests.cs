/*
 * Checks the movement of characters on the bare floor of Players: gathering speed, turning,
 * stopping at others, noting contacts and returning from a lost place. Most tests write the target
 * velocity or yaw into the state, past the input, and let _players.Run play frames of 1/60 second.
 * The contact test calls CharacterCollision itself, so that no movement comes between its steps.
 */
using System.Numerics;
using Sideline;
using Sideline.Tests;
using Zanra;

public sealed class MovementTests : IDisposable
{
    private readonly Players _players = new();

    public void Dispose() => _players.Dispose();

    [Fact]
    public void A_player_gathers_speed_turns_and_comes_to_a_stand()
    {
        Character player = _players.Add(1, CharacterType.USER_ORIGINAL, 0, Vector3.Zero);
        player.state.targetVelocity = new Vector3(5, 0, 0);
        player.state.yaw = 90;
        _players.Run(1 / 60.0);
        // One frame adds 100 / 60 = 1.67 to the speed and 12 degrees to the yaw, so the full 5
        // takes three frames and the quarter turn eight.
        Assert.Equal(100 / 60f, player.state.velocity!.x, 3);
        Assert.Equal(12, player.yaw, 3);

        _players.Run(1);
        Assert.Equal(new Vector3(5, 0, 0), player.positioner.realVelocity, Near);
        // At full speed, 61 frames would make 5.08; the first ones, in which he gathers speed,
        // cost the difference.
        Assert.InRange(player.position.X, 4.8f, 5);
        Assert.Equal(90, player.yaw, 3);
        Assert.Equal(0, player.timeSinceMoveStop);

        player.state.targetVelocity = new Vec3();
        _players.Run(1);
        Assert.Equal(Vector3.Zero, player.positioner.realVelocity);
        // Less than the whole second, because he needs some frames to slow down before the count
        // begins.
        Assert.InRange(player.timeSinceMoveStop, 0.8f, 1);
    }

    [Fact]
    public void A_runner_stops_at_who_stands_in_his_way_and_slips_past_who_stands_beside_it()
    {
        Character runner = _players.Add(1, CharacterType.USER_ORIGINAL, 0, Vector3.Zero);
        _players.Add(2, CharacterType.AI_ORIGINAL, 1, new Vector3(0, 0, 3));
        runner.state.targetVelocity = new Vector3(0, 0, 5);
        _players.Run(2);
        // The other stands at 3, so the runner is held 0.6 to 0.7 away from him.
        Assert.InRange(runner.position.Z, 2.3f, 2.4f);

        // The speed is still 5 but now partly sideways. Unhindered he would gain 8 in two seconds;
        // a Z of 6 already proves that he is past the other.
        runner.state.targetVelocity = new Vector3(3, 0, 4);
        _players.Run(2);
        Assert.InRange(runner.position.Z, 6, 12);
    }

    [Fact]
    public void Everybody_hears_whom_he_touches_and_the_list_is_new_in_every_frame()
    {
        Character one = _players.Add(1, CharacterType.USER_ORIGINAL, 0, Vector3.Zero);
        // The distance at which two players touch lies between 0.69 here and 0.71 below.
        Character other = _players.Add(2, CharacterType.AI_ORIGINAL, 1, new Vector3(0.69f, 0, 0));
        _players.Contacts.CharacterCollision();
        Assert.Contains(other, one.positioner.closedChars);
        Assert.Contains(one, other.positioner.closedChars);
        Assert.True(one.m_bOnCollide);

        other.Transform.Position = new Vector3(0.71f, 0, 0);
        _players.Contacts.CharacterCollision();
        Assert.Empty(one.positioner.closedChars);
        // Each call moves the former contacts here before it collects new ones, so an ended touch
        // can still be recognised.
        Assert.Contains(other, one.positioner.beforeClosedChars);
        Assert.False(one.m_bOnCollide);

        // Who boxes out takes more room.
        other.state.behaviour = CharacterBehaviour.ID.Boxout;
        // They are still 0.71 apart; nothing but the behaviour makes them touch now.
        _players.Contacts.CharacterCollision();
        Assert.Equal(other, one.positioner.closestChar);
    }

    [Theory]
    [InlineData(float.NaN, 3)]
    [InlineData(-100.5f, 3)]
    [InlineData(-100, -100)]
    public void What_has_lost_its_place_goes_back_to_where_it_first_stood(float height, float seen)
    {
        SceneObject body = new("Body");
        body.Transform.Position = new Vector3(0, 3, 0);
        // The body must already stand at 3 when the tracking begins, since this is the place to
        // which it returns. A height of exactly -100 is still accepted.
        body.Add<CharacterPositionWatcher>().SetPositionTracking("Model", body.Transform);
        body.Transform.Position = new Vector3(0, height, 0);
        _players.Run(1 / 60.0);
        Assert.Equal(seen, body.Transform.Position.Y);
    }

    [Fact]
    public void Frames_in_which_nothing_happens_take_no_memory()
    {
        Character one = _players.Add(1, CharacterType.USER_ORIGINAL, 0, Vector3.Zero);
        _players.Add(2, CharacterType.AI_ORIGINAL, 1, new Vector3(0, 0, 5));
        one.state.targetVelocity = new Vector3(1, 0, 0);
        // This second lets whatever is allocated only once happen before the measurement.
        _players.Run(1);

        Assert.InRange(Memory.TakenBy(() => _players.Run(1), few: 200), 0, 200);
    }

    private static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.001f;
}
