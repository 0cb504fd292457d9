using System.Numerics;
using Zanra;
using static Who;
using Cast = Config.CharacterData.ID;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>The special runs, and the special moves that win the ball.</summary>
public sealed class SpecialGuardRows : ActionTable<SpecialGuardRows>
{
    private const int Guard = 12;
    private const int Centre = 23;

    protected override Row[] Rows =>
    [
        Dashing("along the stick").BallWith(Mate).At(Mate, -4, 6).Stick(Way.Right).Press(Keys.Special)
            .When(ID.VimorDash).StickAtRest().Wait(0.2).Do(IsGhost)
            .Plays("vimor_dash").Check(play => Assert.InRange(play.User.position.X, 3.4f, 4.4f)),
        Dashing("ahead, with the stick at rest").BallWith(Mate).At(Mate, -4, 6).Press(Keys.Special)
            .Plays("vimor_dash").Check(play => Assert.InRange(play.User.position.X, -0.2f, 0.2f)),
        Dashing("into the holder's way").BallWith(Rival).At(Rival, 0, 7.08f).At(3, 7.73f).Press(Keys.Special)
            .When(ID.VimorDash).Wait(0.1).When(CharAnimEvents.penetration)
            .Do(play => Assert.InRange(VectorEx.DistanceYZero(play.User.position, new Vector3(0, 0, 7.73f)), 0, 0.5f)),
        Dashing("that ends in a call for the ball").BallWith(Mate).At(Mate, -4, 6).Press(Keys.Special)
            .Wait(0.2).Press(Keys.Pass, 0.05).Wait(0.1)
            .Do(play => Assert.True(play.User.state is { behaviour: ID.CharacterMove, giveMeTheBall: true })),
        Spinning(Way.Right, "spinmove_right"),
        Spinning(Way.Left, "spinmove_left"),
        new Row(ID.VimorSpinMove, "with the stick at rest").Is(User, Cast.Whisk)
            .Stick(Way.Right).Wait(0.2).StickAtRest().Wait(0.1).Press(Keys.Special)
            .Plays("spinmove_left").Then(ID.Dribble),
        Spinning(Way.Back, "spinmove_back").Check(play => Assert.InRange(play.User.position.Z, 4, 6))
            .Check(play => play.User.skill.vimor!.Maximize())
            .Check(play => play.Pass(0.4))
            .Check(play => Assert.False(play.User.GetZanraBehaviour(ID.VimorSpinMove)!.CanBehaviour()))
            .Check(play => play.Pass(0.15))
            .Check(play => Assert.True(play.User.GetZanraBehaviour(ID.VimorSpinMove)!.CanBehaviour())),
        Ramming("a guard", Guard, 8.3f, ID.Falldown),
        Ramming("a centre", Centre, 8.3f, ID.Stun),
        Ramming("nobody, for he stands behind", Guard, 5.7f, null),
        Rolling(Way.Left, "vimor_back_roll_turn_left"),
        Rolling(Way.ToRim, "vimor_back_roll_turn_right"),

        Smashing("a jump shot from afar", 8.1f).Press(Rival, Keys.Shoot).When(Rival, "ball_out", 0.42f)
            .Press(Keys.Special).Plays("vimor_volleyball_block").Ball("is smashed", IsSmashed)
            .Check(play => Assert.Equal(!play.IsOnline, play.Did(Rival, ID.BlockedJumpshot))),
        Smashing("at the second try", 7.4f).Press(Rival, Keys.Shoot).When(Rival, "ball_out", 0.6f)
            .Press(Keys.Special).Wait(0.1).Do(play => Assert.False(play.User.state.success))
            .Ball("is smashed", IsSmashed),
        Smashing("out of reach", 9.5f).Press(Rival, Keys.Shoot).When(Rival, "ball_out", 0.42f).Press(Keys.Special)
            .Check(play => Assert.Equal(BallBehaviour.ID.SHOOT, play.Ball.state.behaviour)),
        Smashing("without a shot", 7.4f).Press(Keys.Special).Plays("vimor_volleyball_block").BallTo(Rival),
        Spiking(0.55f, "vimor_volleyball_spike"),
        Spiking(0.46f, "vimor_volleyball_spike_01"),
        Spiking(0.72f, "vimor_volleyball_spike_02"),

        Watching("a pass at arm's length", 0.95f).Plays("vimor_intercept_catch").BallTo(User).Then(ID.Dribble),
        Watching("a pass out of reach", 1.1f).NeverRuns().Wait(1.5)
            .Check(play => Assert.Equal(play[Rival2], play.Ball.owner))
            .Check(play => Assert.True(play.User.pendingBehaviourInTime.isEnabled))
            .Check(play => play.Pass(Define.VIMOR_INTERCEPT_CATCH_DUR - 1.5))
            .Check(play => Assert.Equal(ID.None, play.User.pendingBehaviourInTime.behaviour)),
        Darting("that keeps the ball", owned: 100).Plays("vimor_dashSteal_steal").BallTo(User).Then(ID.Keep),
        Darting("that knocks it loose", owned: 0).BallIs(BallBehaviour.ID.PHYSICS)
            .Check(play => Assert.True(play.Did(Rival, ID.Stun))),
        Darting("at a shooter", owned: 100).Wait(0.2).Press(Rival, Keys.Shoot).BallIs(BallBehaviour.ID.SHOOT),

        AtMiss(ID.VimorChargeRebound).Throw()
            .Do(play => play.Place(User, play.Flight.GetPosition(play.Flight.ReboundEvent!.time + 0.2f), 0.6f))
            .Press(Keys.Special).Plays("vimor_charge_rebound_jump").BallTo(User).Then(ID.Keep)
            .Wait(0.4).Do(play => Assert.Equal("vimor_charge_rebound_wait", play.User.state.motionstate))
            .When(play => play.User.state.actionmode == CharacterState.ActionMode.Start, "the leap"),
        AtMiss(ID.VimorChargeRebound, "under a shot that scores").At(1, 10.5f).Throw(goalIn: true)
            .Press(Keys.Special).When(ID.VimorChargeRebound)
            .When(play => play.User.state.behaviour != ID.VimorChargeRebound, "him to get up")
            .Check(play => Assert.Null(play.Ball.owner)),
        Tipping("to the wing", new Vector3(1, 0, -1))
            .Ball("comes down on the wing", play => Vector3.Distance(play.Ball.position, new(4.6f, 0, 6)) < 0.5f),
        Tipping("straight up", Vector3.Zero)
            .Ball("pops up", play => play.Ball.state.charBehaviour == ID.VimorManualChipout
                && play.Ball.state.velocity.OrZero() == new Vector3(0, Define.VIMOR_CHIP_OUT_DEFAULT_Y, 0)),
        new Row(ID.CharacterMove, "with the chip-out that has no ID").Has(ID.Chipout).BallWith(Rival).At(Rival, 0, 6)
            .NeverServed("Without an ID it cannot be told to anybody.")
            .Throw().UnderRebound().Wait(0.21)
            .Do(play => play.Place(User, play.Ball.PredictPosition(GameTime.local + 0.4f, false), 0.5f))
            .Do(play => play.User.fsm!.Add<VimorChipout>().ProcessBehaviour()).Wait(0.5)
            .Do(play => Assert.Equal(BallBehaviour.Type.VIMORCHIPOUT, play.Ball.state.type))
            .Door(isConfirmed: true).PlaysNoClip(),
    ];

    private static Row Dashing(string how) => new Row(ID.VimorDash, how).Is(User, 11);

    private static Row Spinning(float way, string clip)
        => new Row(ID.VimorSpinMove, clip).Is(User, Cast.Whisk)
            .Stick(way).Wait(0.1).Press(Keys.Special).When(ID.VimorSpinMove).StickAtRest().Wait(0.2).Do(IsGhost)
            .Plays(clip).Then(ID.Dribble);

    private static Row Ramming(string whom, int player, float z, ID? reaction)
        => new Row(ID.VimorPowerCharge, whom).Is(User, Cast.Bumper).Is(Rival, player).At(Rival, 0.3f, z, 180)
            .Press(Keys.Special).Plays("vimor_power_charge").Then(ID.Dribble)
            .Check(play
                => Assert.Equal(!play.IsOnline && reaction is not null, play.Did(Rival, reaction ?? ID.Falldown)))
            .Check(play => Assert.Equal(
                !play.IsOnline && reaction is not null, play.User.IsBuffActive(CharacterBuff.ID.VimorPowerCharge)));

    /// <summary>The defender stands farther to the side than a plain move reaches.</summary>
    private static Row Rolling(float way, string clip)
        => new Row(ID.VimorBackRollTurn, clip).Is(User, 35).At(Rival, 1.7f, 7.3f, 180)
            .Stick(way).Press(Keys.Special).When(ID.VimorBackRollTurn).StickAtRest().Plays(clip).Then(ID.Dribble)
            .Check(play => Assert.Equal(!play.IsOnline, play.Did(Rival, ID.AnkleBreaker)))
            .Check(play => Assert.Equal(!play.IsOnline, play.User.IsBuffActive(CharacterBuff.ID.VimorBackRollTurn)));

    private static Row Smashing(string how, float z)
        => new Row(ID.VimorVolleyballBlocking, how).Is(User, 33).BallWith(Rival).At(Rival, 0, 6).At(User, 0, z, 180);

    private static Row Spiking(float early, string clip)
        => Smashing(clip, 12.1f).Is(Rival, Centre).At(Rival, 0, 8.6f).OnlyAlone()
            .Stick(Rival, Way.ToRim).Wait(0.2).Door(Rival, ID.Dunk, true).StickAtRest(Rival)
            .When(Rival, "ball_out", early).Press(Keys.Special).Wait(0.1)
            .Do(play => Assert.Equal(clip, play.User.state.motionstate)).Ball("is smashed", IsSmashed);

    private static Row Watching(string how, float away)
        => new Row(ID.VimorInterceptCatch, how).Is(User, 38).BallWith(Rival).At(Rival, -3, 6).At(Rival2, 3, 6)
            .At(0, 6 + away).Press(Keys.Special).Wait(0.3).Press(Rival, Keys.Pass);

    private static Row Darting(string how, float owned)
        => new Row(ID.VimorDashSteal, how).Is(User, 11).BallWith(Rival).At(Rival, 0, 6).At(User, 1, 9.6f, 180)
            .Do(play => play.User.stat.global.dashSteal_Owned = owned).Press(Keys.Special);

    private static Row AtMiss(ID move, string how = "")
        => new Row(move, how).Is(User, 14).BallWith(Rival).At(Rival, 0, 6).At(3, 9);

    private static Row Tipping(string how, Vector3 stick)
        => AtMiss(ID.VimorManualChipout, how).Is(User, Cast.Paddle).Throw().UnderRebound()
            .When(play => play.User.skill.vimor!.ready, "the button's light")
            .Do(play => play.Steer(User, stick)).Press(Keys.Special).When(ID.VimorManualChipout).StickAtRest()
            .Plays("manual_chipout");

    private static void IsGhost(Rehearsal play)
    {
        Assert.Equal(GhostRun.fixedRadius, play.User.radius);
        Assert.True(play.User.aboutVFXGhostTrail!.openGhostTrail);
    }

    private static bool IsSmashed(Rehearsal play)
        => play.Ball.state is { behaviour: BallBehaviour.ID.PHYSICS, charBehaviour: ID.VimorVolleyballBlocking };
}
