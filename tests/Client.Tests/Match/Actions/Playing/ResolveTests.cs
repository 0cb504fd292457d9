/*
 * Feeds hand-built records straight to an action's Resolve and then plays frames to see what the
 * ball does. RecordOf moves the user to his spot and builds the record from there, so it has to
 * come before Resolve, which switches to a network mode for that one call and returns the time at
 * which the ball should leave. The tests compare that time, and the action named in the ball's
 * state, with what the match shows. xUnit makes a new instance for each case, so each has its own
 * match.
 */
using System.Numerics;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>
/// What a match server does with a record: no start has run, and the sender's times and chances mean nothing.
/// </summary>
public sealed class ResolveTests : IDisposable
{
    /// <summary>
    /// Assigns a whole new list, so these two skills replace whatever the lobby held for its first
    /// character. The test of balls in the air looks both up on the user.
    /// </summary>
    private readonly HeadlessMatch _match = new(1, QuickStart.GameMode._3v3, lobby => lobby.characters[0].skillinfos =
        [new() { id = (uint)ID.TabDunk, level = 1 }, new() { id = (uint)ID.TipIn, level = 1 }]);

    public ResolveTests()
    {
        _match.Begin(User);
        float x = -6;
        foreach (Character other in Character.GetAll().Where(other => other != User))
        {
            // x++ hands over the value before it grows, so the others stand at -6, -5, -4 and so
            // on, never two on one spot.
            _match.Bench(other, x++, 1);
        }
    }

    private Character User => _match.User;

    [Theory]
    [InlineData(ID.Shoot, "jumpshot_near", 9.5f)]
    [InlineData(ID.Layup, "layupshot_lhand", 9f)]
    [InlineData(ID.Dunk, "dunk_windmill", 9f)]
    public void The_ball_leaves_at_the_event_of_the_records_clip(ID action, string clip, float z)
    {
        float release = Resolve(User.GetZanraBehaviour(action)!, RecordOf(action, clip, z));

        _match.PlayUntil(() => _match.Ball.state.behaviour == BallBehaviour.ID.SHOOT, 2);
        Assert.Equal(action, _match.Ball.state.charBehaviour);
        Assert.Equal(release, _match.Ball.state.time, 1 / 60f);
    }

    [Theory]
    [InlineData(3f, true)]
    [InlineData(7f, false)]
    public void A_declared_shot_counts_by_where_its_record_begins(float z, bool isThreePoint)
    {
        DeclaredShot shot = User.fsm!.Add<DeclaredShot>(made => made.Enabled = false);
        CharacterState record = RecordOf(ID.Fadeaway, "jumpshot", z);
        // The flag is set to the opposite of the expected threePoint, so the right answer cannot
        // come from copying it; at z = 3 it is false and the shot must still count three.
        record.isLongPass = !isThreePoint;
        float release = Resolve(shot, record);

        _match.PlayUntil(() => _match.Ball.state.behaviour == BallBehaviour.ID.SHOOT, 2);
        BallState flight = _match.Ball.state;
        Assert.Equal((BallBehaviour.Type.FADEAWAY, isThreePoint), (flight.type, flight.threePoint));
        Assert.Equal(release, flight.time, 1 / 60f);
        // OrZero turns a missing position into the origin, which is about 3.9 away from (0, 2.5,
        // 3), so a request without a position fails too.
        Assert.True(Vector3.Distance(_match.Ball.ShootReq.position.OrZero(), new Vector3(0, 2.5f, z)) < 1);
    }

    [Theory]
    [InlineData(ID.TabDunk, "dunk_tabdunk")]
    [InlineData(ID.TipIn, "tipin_shoot")]
    [InlineData(ID.AlleyoopDunk, "dunk_alleyoop")]
    public void A_ball_in_the_air_is_caught_and_then_shot(ID action, string clip)
    {
        _match.Throw(User, goalIn: false);
        _match.Play(0.5);
        CharacterState record = RecordOf(action, clip, 11);
        record.success = true;
        float release = Resolve(User.GetZanraBehaviour(action)!, record);

        _match.PlayUntil(() => _match.Ball.IsOwner(User.charID), 1);
        _match.PlayUntil(() => _match.Ball.state.behaviour == BallBehaviour.ID.SHOOT, 1);
        Assert.Equal(action, _match.Ball.state.charBehaviour);
        Assert.Equal(release, _match.Ball.state.time, 1 / 60f);
    }

    [Fact]
    public void A_pass_goes_to_the_records_receiver()
    {
        Character mate = Character.GetAllByTeam(User.team).Last(each => each != User);
        _match.Place(mate, 4, 6);
        CharacterState record = RecordOf(ID.Pass, "pass_chest", 6);
        record.receiver = mate.charID;
        record.ballanimation = "pass_G3";
        record.ballPos = new Vector3(0, 1.3f, 6);
        Resolve(User.GetZanraBehaviour(ID.Pass)!, record);

        _match.PlayUntil(() => _match.Ball.IsOwner(mate.charID), 2);
    }

    [Fact]
    public void A_network_client_asks_nothing_of_the_ball()
    {
        Resolve(User.GetZanraBehaviour(ID.Dunk)!, RecordOf(ID.Dunk, "dunk_windmill", 9), isServer: false);

        // The shots above must leave within the same 2 seconds when the machine is the server.
        _match.Play(2);
        Assert.True(_match.Ball.IsOwner(User.charID));
    }

    public void Dispose() => _match.Dispose();

    private CharacterState RecordOf(ID action, string clip, float z)
    {
        _match.Place(User, 0, z);
        return new CharacterState { behaviour = action, motionstate = clip, position = User.position, time = 1000 };
    }

    /// <summary>Resolves a record as in a network match, and answers when its ball must leave the hands.</summary>
    private float Resolve(CharacterBehaviour action, CharacterState record, bool isServer = true)
    {
        GameMode mode = GameModeHelper.currentMode;
        GameModeHelper.SetGameMode(GameMode.MULTI_3ON3_AI0);
        GameModeHelper.isMatchServer = isServer;
        action.Resolve(record);
        GameModeHelper.SetGameMode(mode);
        // No frame has passed since Resolve, so the local clock still shows the moment of the
        // call. The clip needs a ballOut event, or this throws.
        return GameTime.local + User.AnimEvent(record.motionstate, CharAnimEvents.ballOut)!.time;
    }

    private sealed class DeclaredShot : IdleAction
    {
        public override ID charBehavID => ID.Fadeaway;

        protected override DeferredShot deferredShot => new(BallBehaviour.Type.FADEAWAY, ShotPoint.Hand);
    }
}
