using System.Numerics;
using Zanra;
using static Who;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>The special layups, the dunk of two and the special pass.</summary>
public sealed class SpecialFinishRows : ActionTable<SpecialFinishRows>
{
    private const int Cricket = 12;
    private const int Slant = 21;
    private const int Needle = 28;
    private const int Kettle = 34;
    private const int Sparrow = 54;
    private const int Boulder = 55;

    protected override Row[] Rows =>
    [
        Finishing(ID.VimorAceSelection, Slant, 4.5f, Way.ToRim, "vimor_aceselection_dunk"),
        Finishing(ID.VimorAceSelection, Slant, 5, 60, "vimor_aceselection_layup"),
        Finishing(ID.VimorLeadersChoice, Slant, 3, -30, "vimor_leaderschoice_dunk"),
        Finishing(ID.VimorLeadersChoice, Slant, 1.9f, Way.Left, "vimor_leaderschoice_layup"),
        Finishing(ID.VimorTurnLayup, Cricket, 5, -30, "vimorturnlayup_left"),
        Finishing(ID.VimorTurnLayup, Cricket, 2.5f, 30, "vimorturnlayup_right"),
        Finishing(ID.VimorDreamShakelayup, Kettle, 2.2f, Way.Left, "dreamshakelayup_left").SentBack(),
        Finishing(ID.VimorDreamShakelayup, Kettle, 1.4f, Way.Right, "dreamshakelayup_right").SentBack()
            .Check(play => Assert.True(play.Ball.Find(BallBehaviour.ID.SHOOT)!.goalIn)),

        Lifted("dunked").When(AnimEvents.BallOut, early: 0.02f).Do(BallIsAtRim).Do(HasPaid)
            .Plays("couple_liftdunk_dunk")
            .Check(play => Assert.True(play.IsOnline || play.Did(Mate, ID.CoupleLiftStand))),
        Lifted("turned into a pass").Wait(0.2).Press(Keys.Pass).Then(ID.CoupleLiftDunkPass).BallTo(Mate)
            .Check(play => Assert.True(play.IsOnline || Gauge(play) is > 600 and < 800, $"{Gauge(play)} left"))
            .Check(play => Assert.Equal(play.IsOnline, play.Sent.OfType<ShootCancelReq>().Any())),
        new Row(ID.VimorCoupleLiftDunk, "with the partner out of line").Is(User, Sparrow).Is(Mate, Boulder)
            .At(Mate, 1.5f, 9).NeverRuns().Press(Keys.Special).Wait(0.3)
            .Check(play => Assert.Equal(1000, Gauge(play))),

        new Row(ID.VimorPass).Is(User, Needle).At(-3, 6).At(Mate, 3, 7).At(Rival, 0, 6.5f).At(Rival2, 1.8f, 7.2f)
            .Press(Keys.Special).Wait(0.1).Do(HasPaid)
            .Plays("vimor_vimorpass").SentBack().BallTo(Mate)
            .Check(play => play.Pass(0.1))
            .Check(play => Assert.Equal(!play.IsOnline, play.Did(Rival2, ID.Stun))),
        new Row(ID.VimorPass, "to nobody in reach").Is(User, Needle).At(-5.5f, 6).At(Mate, 5.5f, 6).NeverRuns()
            .Press(Keys.Special).Wait(0.3).Check(play => Assert.Equal(1000, Gauge(play))),
    ];

    private static Row Finishing(ID move, int player, float away, float way, string clip)
        => new Row(move, clip).Is(User, player).At(0, Basket.Rim.Z - away)
            .Stick(way).Wait(0.1).Press(Keys.Special).When(move).StickAtRest()
            .When(AnimEvents.BallOut, early: 0.02f).Do(BallIsAtRim).Do(HasPaid)
            .Plays(clip);

    private static Row Lifted(string how)
        => new Row(ID.VimorCoupleLiftDunk, how).Is(User, Sparrow).Is(Mate, Boulder).At(Mate, 0.5f, 8.6f)
            .Press(Keys.Special).When(ID.VimorCoupleLiftDunk);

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
