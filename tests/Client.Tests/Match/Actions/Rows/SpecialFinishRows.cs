using System.Numerics;
using Zanra;
using static Who;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>The special layups, the special pass, and the moves of the pair who dunk together.</summary>
public sealed class SpecialFinishRows : ActionTable<SpecialFinishRows>
{
    private const int Cricket = 12;
    private const int Slant = 21;
    private const int Needle = 28;
    private const int Kettle = 34;
    private const int Reel = 52;
    private const int Sparrow = 54;
    private const int Boulder = 55;

    protected override Row[] Rows =>
    [
        Finishing(ID.VimorAceSelection, Slant, 4.5f, Way.ToRim, "vimor_aceselection_dunk"),
        Finishing(ID.VimorAceSelection, Slant, 5, 60, "vimor_aceselection_layup"),
        Finishing(ID.VimorLeadersChoice, Slant, 3, -30, "vimor_leaderschoice_dunk"),
        Finishing(ID.VimorLeadersChoice, Slant, 1.9f, Way.Left, "vimor_leaderschoice_layup"),
        Finishing(ID.VimorTurnLayup, Reel, 5, -30, "vimorturnlayup_left"),
        Finishing(ID.VimorTurnLayup, Reel, 2.5f, 30, "vimorturnlayup_right"),
        Finishing(ID.VimorDreamShakelayup, Kettle, 2.2f, Way.Left, "dreamshakelayup_left").RolledOnline(),
        Finishing(ID.VimorDreamShakelayup, Kettle, 1.4f, Way.Right, "dreamshakelayup_right").RolledOnline()
            .Check(play => Assert.True(play.Ball.Find(BallBehaviour.ID.SHOOT)!.goalIn)),

        Lifted("dunked").When(CharAnimEvents.ballOut, early: 0.02f).Do(BallIsAtRim)
            .Plays("couple_liftdunk_dunk")
            .Check(play => Assert.True(play.IsOnline || play.Did(Mate, ID.CoupleLiftStand))),
        Lifted("turned into a pass").Wait(0.2).Press(Keys.Pass).Then(ID.CoupleLiftDunkPass).BallTo(Mate)
            .Check(play => Assert.True(play.IsOnline || Gauge(play) is > 600 and < 800, $"{Gauge(play)} left"))
            .Check(play => Assert.Equal(play.IsOnline, play.Sent.OfType<ShootCancelReq>().Any())),
        Lifted("for the dunker", ID.CoupleLiftStand).Of(Mate).Has(ID.VimorCoupleLiftDunk).OnlyAlone()
            .Plays("couple_liftstand_lift")
            .When(CharAnimEvents.jump).Do(play => Assert.InRange(VectorEx.DistanceYZero(
                play.User.position, play[Mate].position), 0, 1.5f)),
        Lifted("out of the lift", ID.CoupleLiftDunkPass).Wait(0.2).Press(Keys.Pass).Plays("couple_liftdunk_pass"),
        new Row(ID.VimorCoupleLiftDunk, "with the partner out of line").Is(User, Sparrow).Is(Mate, Boulder)
            .At(Mate, 1.5f, 9).NeverRuns().Press(Keys.Special).Wait(0.3)
            .Check(play => Assert.Equal(1000, Gauge(play))),

        Charging(ID.VimorBulldozerMoving, "through a defender").At(Rival, 0.2f, 8.5f, 180)
            .Plays("vimor_Bulldozer_ready").Then(ID.Dribble)
            .Check(play => Assert.True(play.IsOnline || play.Did(Rival, ID.Falldown))),
        Charging(ID.VimorBulldozerMoving, "shot too early").Wait(0.2).Press(Keys.Shoot, 0.1)
            .Wait(0.5).Press(Keys.Shoot, 0.1).Then(ID.Dribble)
            .Check(play => Assert.InRange(Basket.Rim.Z - play.User.position.Z, 1.2f, 1.7f)),
        Charging(ID.VimorBulldozerMoving, "broken off").Wait(0.5).Press(Keys.Special, 0.05).Then(ID.Dribble)
            .Check(play => Assert.InRange(play.User.position.Z, 6, 9)),
        Charging(ID.VimorBulldozerDunk, "").Wait(0.7).Press(Keys.Shoot, 0.1).When(ID.VimorBulldozerDunk)
            .When(CharAnimEvents.ballOut, early: 0.02f).Do(BallIsAtRim).Do(HasPaid)
            .Plays("vimor_Bulldozer_dunk"),

        Screening("tapped", 0.1).Stick(Way.Right).Wait(0.8)
            .Do(play => Assert.InRange(play.User.position.X, 2, 6))
            .When(ID.CharacterMove)
            .Do(play => Assert.InRange(play.Now - Define.VIMOR_MOVING_SCREEN_DURATION_MIN, 0, 0.2))
            .StickAtRest(),
        Screening("held", 3)
            .When(ID.CharacterMove)
            .Do(play => Assert.InRange(play.Now - Define.VIMOR_MOVING_SCREEN_DURATION_MAX, 0, 0.2)),
        Screening("in a defender's way", 3).At(Rival, 0, 9, 180).Is(Rival, Cricket).OnlyAlone().ByChance()
            .StickTo(User, Rival).Wait(0.8).StickAtRest(Rival)
            .Check(play => Assert.True(play.Did(Rival, ID.Falldown))),

        new Row(ID.CoupleRun).Is(User, Boulder).Is(Mate, Sparrow).At(Mate, 2.5f, 7).OnlyAlone()
            .Do(play => play[Mate].skill.vimor!.Maximize()).Press(Mate, Keys.Special, 1)
            .When(Mate, ID.VimorMovingScreen)
            .Stick(Way.Left).Wait(0.4).Do(play => Assert.Equal("couple_run", play.User.state.motionstate)).StickAtRest()
            .PlaysNoClip().Then(ID.Dribble)
            .Check(play => Assert.True(play.User.IsBuffActive(CharacterBuff.ID.CoupleRun))),

        new Row(ID.VimorPass).Is(User, Needle).At(-3, 6).At(Mate, 3, 7).At(Rival, 0, 6.5f).At(Rival2, 2.5f, 7.9f)
            .Press(Keys.Special)
            .Plays("vimor_vimorpass").BallTo(Mate)
            .Check(play => play.Pass(0.1))
            .Check(play => Assert.Equal(!play.IsOnline, play.Did(Rival2, ID.Stun))),
        new Row(ID.VimorPass, "to nobody in reach").Is(User, Needle).At(-5.5f, 6).At(Mate, 5.5f, 6).NeverRuns()
            .Press(Keys.Special).Wait(0.3).Check(play => Assert.Equal(1000, Gauge(play))),
    ];

    private static Row Finishing(ID move, int player, float away, float way, string clip)
        => new Row(move, clip).Is(User, player).At(0, Basket.Rim.Z - away)
            .Stick(way).Wait(0.1).Press(Keys.Special).When(move).StickAtRest()
            .When(CharAnimEvents.ballOut, early: 0.02f).Do(BallIsAtRim)
            .Plays(clip);

    private static Row Lifted(string how, ID action = ID.VimorCoupleLiftDunk)
        => new Row(action, how).Is(User, Sparrow).Is(Mate, Boulder).At(Mate, 0.5f, 8.6f)
            .Press(Keys.Special).When(ID.VimorCoupleLiftDunk);

    private static Row Charging(ID move, string how)
        => new Row(move, how).Is(User, Boulder).At(0, 6)
            .Stick(Way.ToRim).Wait(0.1).Press(Keys.Special).When(ID.VimorBulldozerMoving).StickAtRest();

    private static Row Screening(string how, double held)
        => new Row(ID.VimorMovingScreen, how).Is(User, Sparrow).BallWith(Mate).At(Mate, -4, 6)
            .Press(Keys.Special, held).When(ID.VimorMovingScreen).Plays("vimor_movingscreen");

    private static float Gauge(Rehearsal play) => play.User.skill.vimor!.gauge;

    /// <summary>Online the gauge is the match server's to charge.</summary>
    private static void HasPaid(Rehearsal play)
        => Assert.InRange(1000 - Gauge(play), play.IsOnline ? 0 : 400, play.IsOnline ? 0 : 800);

    /// <summary>The hand has carried the ball to the ring, and not past it into the board.</summary>
    private static void BallIsAtRim(Rehearsal play)
    {
        Vector3 off = play.Ball.position - Basket.Rim;
        Assert.True(off.Length() < 0.8f && off.Z < 0.1f && off.Y > -0.15f, $"The ball is {off:0.00} off the ring.");
    }
}
