using System.Numerics;
using Zanra;
using static Who;
using Cast = Config.CharacterData.ID;
using ID = Zanra.CharacterBehaviour.ID;
using Step = Zanra.VimorChargeShot.Step;
using Style = Zanra.VimorFakestepShot.Style;

/// <summary>The special shots, and the special moves near the rim that the stick or the facing steers.</summary>
public sealed class SpecialShotRows : ActionTable<SpecialShotRows>
{
    protected override Row[] Rows =>
    [
        Dribbling(ID.VimorWelcomeToVimorCity, Cast.Neon, 6, -30).Plays("welcome_to_vimorcity_left")
            .Ball("goes in", play => play.Ball.state is { charBehaviour: ID.VimorWelcomeToVimorCity, goalIn: true }),
        Dribbling(ID.VimorNewbieJumpShot, 2, 7, 30).Plays("jumpshot_newbie_right"),
        Standing(ID.VimorManualThreepointshot, 4, 4.6f).Plays("manual_threepoint").ByChance()
            .Ball("misses as it was called", MissesAsCalled),
        Standing(ID.VimorClairvoyanceShot, 37, 4.6f).Plays("vimor_clairvoyance_shot").Ball("counts three", CountsThree),
        Standing(ID.VimorVioletShot, 37, 4.6f).Plays("vimor_violet_shot").Ball("counts three", CountsThree),
        Standing(ID.VimorBriscoJumpshot, 27, 4.6f).Plays("vimor_brisco_jumpshot")
            .Ball("counts three", CountsThree),
        Standing(ID.VimorSideStepBackJumpShot, Cast.Chalk, 7).Plays("vimor_SideStepBack_jumpshot_right")
            .BallIs(BallBehaviour.ID.SHOOT),
        Steered(ID.VimorSideStepBackJumpShot, Cast.Chalk, 7, Way.Left).Plays("vimor_SideStepBack_jumpshot_left")
            .BallIs(BallBehaviour.ID.SHOOT),
        Standing(ID.VimorFakestepShot, 16, 8).Plays("vimor_fakestepshot_floater")
            .Ball("is a jump shot", play => play.Ball.state.type == BallBehaviour.Type.RANGE_SHOOT && Flies(play)),
        Steered(ID.VimorFakestepShot, 16, 8, Way.Right).Plays("vimor_fakestepshot_fadeaway_right")
            .Ball("flies as a fadeaway", play => play.Ball.state.type == BallBehaviour.Type.FADEAWAY),
        Charged(0.2, Step.Good),
        Charged(0.45, Step.Nice),
        Charged(0.62, Step.Perfect),
        Charged(1.2, Step.Good),
        Steered(ID.VimorChargeShot, 25, 7, Way.Left).Plays("vimor_charge_shot_left"),
        new Row(ID.VimorChargeShot, "cut short").Is(User, 25).Press(Keys.Special, 1).When(ID.VimorChargeShot).Wait(0.2)
            .Door(User, ID.Keep, isConfirmed: true).Wait(0.9).BallAnywhere().OnlyAlone()
            .Check(play => Assert.InRange(ChargeOf(play).gaugeValue, 0.1, 0.4)),
        AtRing(Standing(ID.VimorDoubleClutch, 12, 9), 0.9f).Plays("vimor_scoopshot"),
        AtRing(Steered(ID.VimorDoubleClutch, 12, 10, Way.Left), 0.9f).Plays("vimor_doubleclutch_left"),
        AtRing(Steered(ID.VimorDoubleClutch, 12, 10, Way.Right), 0.9f).Plays("vimor_tripleclutch"),
        AtRing(Standing(ID.VimorNewbieDunk, 13, 8.7f), 0.45f).Plays("dunk_newbiedunk"),
        AtRing(Dribbling(ID.VimorWizSpecialDunk, 5, 7.3f, -30), 0.45f).Plays("wizSpecial_left"),
        Dribbling(ID.VimorWizSpecialDunk, 5, 9.5f, 170)
            .Plays("wizSpecial").Then(ID.VimorFailedFadeaway)
            .Ball("is thrown, not dunked", play => play.Ball.state.charBehaviour == ID.VimorFailedFadeaway),
        AtRing(Standing(ID.VimorForceAlleyoopDunk, 17, 10.6f), 0.45f).Plays("vimor_forcedunk_right"),
        new Row(ID.VimorForceAlleyoopDunk, "given up for a pass").Is(User, 17).At(0, 10.6f).At(Mate, 3, 7)
            .Press(Keys.Special).When(ID.VimorForceAlleyoopDunk).Press(Keys.Pass)
            .Plays("vimor_forcedunk_right").Then(ID.Pass).BallTo(Mate).Check(IsRefunded),
        Dribbling(ID.VimorNewbieDrivein, Cast.Spark, 6, -30).Plays("drivein_newbie_left").Then(ID.Dribble),
        Dribbling(ID.VimorNewbieDrivein, Cast.Spark, 6, 30).At(Rival, 0.4f, 8.4f, 180).OnlyAlone()
            .Plays("drivein_newbie_right").Check(play => Assert.True(play.Did(Rival, ID.AnkleBreaker))),
    ];

    [Theory]
    [InlineData(0, Style.Floater)]
    [InlineData(-45, Style.Floater)]
    [InlineData(180, Style.Floater)]
    [InlineData(45, Style.RightFadeAway)]
    [InlineData(-46, Style.LeftFadeAway)]
    public void The_stick_chooses_the_end_of_a_false_step(float angle, Style style)
        => Assert.Equal(style, VimorFakestepShot.StyleOf(angle));

    private static Row Standing(ID id, int player, float z)
        => new Row(id).Is(User, player).At(0, z).Press(Keys.Special);

    private static Row Steered(ID id, int player, float z, float way)
        => new Row(id, $"with the stick at {way}").Is(User, player).At(0, z).Stick(way).Wait(0.05).Press(Keys.Special)
            .When(id).StickAtRest();

    /// <summary>Out of a dribble that has turned him so many degrees to the right of the way to the rim.</summary>
    private static Row Dribbling(ID id, int player, float z, float way)
        => new Row(id, $"turned by {way}").Is(User, player).At(0, z).Stick(way).Wait(0.25).Press(Keys.Special)
            .When(id).StickAtRest();

    /// <summary>The move carries the ball to within so many metres of the ring's middle.</summary>
    private static Row AtRing(Row row, float metres)
        => row.When(CharAnimEvents.ballOut, early: 0.01f)
            .Do(play => Assert.InRange(Vector3.Distance(play.Ball.Transform.Position, Basket.Rim), 0, metres));

    private static Row Charged(double seconds, Step grade)
        => new Row(ID.VimorChargeShot, $"held for {seconds} s").Is(User, 25).Press(Keys.Special, seconds)
            .Plays("vimor_charge_shot_shoot")
            .Check(play => Assert.Equal(grade, ChargeOf(play).step))
            .Check(play => Assert.Equal(
                play.IsOnline ? [CharacterState.ActionMode.Prepare, CharacterState.ActionMode.Start] : [],
                play.Sent.OfType<CharacterState>().Where(record => record.behaviour == ID.VimorChargeShot)
                    .Select(record => record.actionmode)));

    private static VimorChargeShot ChargeOf(Rehearsal play) => play.User.skill.GetZanraBehaviour<VimorChargeShot>()!;

    private static bool Flies(Rehearsal play) => play.Ball.state.behaviour == BallBehaviour.ID.SHOOT;

    private static bool CountsThree(Rehearsal play) => Flies(play) && play.Ball.state.threePoint;

    /// <summary>Online the flight is the one that was drawn in single play.</summary>
    private static bool MissesAsCalled(Rehearsal play)
        => CountsThree(play) && !play.Ball.state.goalIn
            && (play.IsOnline || play.Ball.state.animation == play.User.state.ballanimation);

    private static void IsRefunded(Rehearsal play)
    {
        Vimor vimor = play.User.skill.vimor!;
        float kept = play.IsOnline ? 0 : vimor.current.consumption * (1 - vimor.current.restoration);
        Assert.InRange(vimor.gauge, vimor.maximum - kept, vimor.maximum - (kept / 4));
    }
}
