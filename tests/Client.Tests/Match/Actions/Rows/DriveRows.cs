/*
 * Rehearses how a ball handler gets past or away from his man: drives, crossovers, pull backs,
 * spins and step backs, and how the defender reacts when he is beaten. Dribbling, Driving and
 * Turning play the common opening and return the row at the moment when the next button counts.
 * The rows then add that button and state the clip, the next behaviour and often where he must end
 * up. Rows marked Of(Rival) use the same openings but are about the defender.
 */
using Zanra;
using static Who;
using Cast = Config.CharacterData.ID;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>The ways of a ball handler past his defender.</summary>
public sealed class DriveRows : ActionTable<DriveRows>
{
    /// <summary>
    /// Chosen for his low clips: the same drive and fake play driveinlow and driveinfakelow when he
    /// has the ball.
    /// </summary>
    private const int Centre = 14;

    /// <summary>
    /// Positions tell similar moves apart: a plain drive to the right must end beyond X 1, one cut
    /// short by a crossover below 0.8. The late button row grants Crossover, so that only the
    /// timing can be why he just dribbles on. In the back roll one rival must fall and the other
    /// must not, which shows that the move does not fell everybody. EverySpecialMoveTests takes the
    /// first row it finds for a move, so where two share an action, as with TurnAroundIn, their
    /// order can decide which one it plays.
    /// </summary>
    protected override Row[] Rows =>
    [
        Driving(ID.Drivein, Way.Right)
            .Plays("drivein_right").Then(ID.Dribble).BallTo(User)
            .Check(play => Assert.True(play.User.position is { X: > 1, Z: > 8.3f })),
        Driving(ID.Drivein, Way.Left, "of a centre").Is(User, Centre)
            .Plays("driveinlow_left").Then(ID.Dribble),
        Driving(ID.Drivein, Way.ToRim, "at the ring, where nobody could catch a lob").Plays("drivein_right"),
        Driving(ID.Drivein, -30, "at the ring, to the left").Plays("drivein_left"),
        Dribbling(ID.DriveinFake).StickAtRest().Wait(0.1).Press(Keys.Drive)
            .Plays("driveinfake").Then(ID.Dribble),
        Dribbling(ID.DriveinFake, how: "of a centre").Is(User, Centre).StickAtRest().Wait(0.1).Press(Keys.Drive)
            .Plays("driveinfakelow"),
        Driving(ID.Crossover, Way.Right).Press(Keys.Drive)
            .Plays("crossover_right").Then(ID.Dribble)
            .Check(play => Assert.True(play.User.position.X < 0.8f)),
        Driving(ID.Crossover, Way.Left, "at level 5").Has(ID.Crossover, 5).Press(Keys.Drive)
            .Plays("crossover_left_lv2"),
        Driving(ID.DriveinFakeBack, Way.Left).Press(Keys.Pass, 0.1)
            .Plays("driveinfakeback_left").Then(ID.Dribble).BallTo(User),
        Driving(ID.DriveinFakeBack, Way.Right, "at level 5").Has(ID.DriveinFakeBack, 5).Press(Keys.Pass, 0.1)
            .Plays("driveinfakeback_right_lv2"),
        Driving(ID.Crossover, Way.Right, "and a pull back as well").Has(ID.DriveinFakeBack)
            .Press(Keys.Drive).Press(Keys.Pass, 0.1)
            .PlaysNoClip().Then(ID.DriveinFakeBack),
        Driving(ID.ReturnDrive, Way.Right).Press(Keys.Guard)
            .Plays("drivein_return_right").Then(ID.Dribble),
        Driving(ID.Drivein, Way.Right, "with a button that comes too late").Has(ID.Crossover)
            .When(CharAnimEvents.cancel).Wait(0.05).Press(Keys.Drive, 0.05)
            .Then(ID.Dribble),
        Dribbling(ID.CrossoverBack, Way.Back).Press(Keys.Drive).When(ID.CrossoverBack).StickAtRest()
            .Plays("crossover_back").Then(ID.Dribble)
            .Check(play => Assert.True(play.User.position.Z < 6.1f)),
        Dribbling(ID.CrossoverBack, Way.Back, "at level 5").Has(ID.CrossoverBack, 5).Press(Keys.Drive)
            .Plays("crossover_back_lv2"),
        Dribbling(ID.TurnaroundJump, Way.Back).Press(Keys.Guard).When(ID.TurnaroundJump).StickAtRest()
            .Plays("turnaroundjump").Then(ID.Keep).BallTo(User)
            .Check(play => Assert.True(play.User.position.Z < 5.8f && play.User.Transform.Forward.Z > 0.9f)),
        new Row(ID.Dash).BallWith(Rival).Stick(Way.Left).Wait(0.05).Door().StickAtRest()
            .Plays("fakepass_dash").Then(ID.CharacterMove)
            .Check(play => Assert.True(play.User.position.X < -2)),
        Dribbling(ID.BehindBack).Wait(1).Door()
            .PlaysNoClip().Then(ID.Dribble),
        Dribbling(ID.Spinmove).StickAtRest()
            .Do(play => Assert.False(play.User.skill.ProcessZanraTransition(ID.Spinmove)))
            .Do(play => play.User.skill.GetZanraBehaviour<Spinmove>()!.StartSpinmove(UserControl.SpinDirection.None))
            .Plays("spinmove_right").Then(ID.Dribble),
        new Row(ID.Stepback).BallWith(Rival).Door()
            .NeverServed("Online only a contact begins it, as in the rows at a screen.")
            .Plays("stepback").Then(ID.CharacterMove)
            .Check(play => Assert.True(play.User.position is { Y: 0, Z: < 6.6f })),
        new Row(ID.Stepback, "on the spot").BallWith(Rival).OnlyOnline()
            .Do(play => play.User.skill.GetZanraBehaviour<Stepback>()!.StartStepback(Basket.Rim, false, true))
            .Plays("stepback").Check(play => Assert.Equal(7, play.User.position.Z, 0.01)),
        new Row(ID.FastStepback, "with the ball").Door()
            .Plays("stepback").Then(ID.Keep),
        Dribbling(ID.BackRollTurn, Way.Left).Is(User, Cast.Skittle).At(Rival, -1, 9, 180).At(Rival2, 2, 7).Press(Keys.Special)
            .Plays("backrollturn_left").Then(ID.Dribble)
            .Check(play => Assert.True(play.Did(Rival, ID.Falldown) && !play.Did(Rival2, ID.Falldown))),
        Turning(new Row(ID.TurnAroundIn)).Is(User, Cast.Barrel)
            .Plays("vimor_TurnAroundIn_dribble").Then(ID.Dribble).BallTo(User)
            .Check(play => Assert.True(play.User.position.Z > play[Rival].position.Z + 0.5f)),
        new Row(ID.TurnAroundIn, "without the ball").Is(User, Cast.Barrel).BallWith(Mate).At(Rival, 0, 8.4f, 180).Press(Keys.Special)
            .Plays("vimor_TurnAroundIn_move").Then(ID.CharacterMove),
        Turning(new Row(ID.ReactionTurnAroundInDribble).Of(Rival).Is(User, Cast.Barrel).Has(ID.TurnAroundIn)).OnlyAlone()
            .Plays("reaction_TurnAroundIn_dribble").Then(ID.CharacterMove),
        Turning(new Row(ID.ReactionTurnAroundInDribble, "shaken off").Of(Rival).Is(User, Cast.Barrel).Has(ID.TurnAroundIn)).OnlyAlone()
            .When("input_available").Wait(0.1).Press(Rival, Keys.Pass, 0.05).Wait(0.05)
            .Do(play => Assert.NotEqual(ID.ReactionTurnAroundInDribble, play[Rival].state.behaviour))
            .Plays("reaction_TurnAroundIn_dribble"),
        Driving(new Row(ID.AnkleBreaker, "who stands still").Of(Rival).At(Rival, -0.4f, 8.3f, 180), Way.Right)
            .StartedByServer().Plays("ankle_break_short"),
        Driving(new Row(ID.AnkleBreaker, "in the automatic stance").Of(Rival).At(Rival, -0.4f, 8.3f, 180)
                .Press(Rival, Keys.Drive, 0.6), Way.Right)
            .OnlyAlone().Plays("startled"),
        Driving(new Row(ID.AnkleBreaker, "who runs on past a pull back").Of(Rival).Has(ID.DriveinFakeBack), Way.Right)
            .Press(Keys.Pass, 0.1).When(CharAnimEvents.cancel, early: 0.05f)
            .Do(play => play[Rival].Reset(play.User.position + new System.Numerics.Vector3(-0.9f, 0, 1.5f), 180))
            .Stick(Rival, Way.Left).Wait(0.3).StickAtRest(Rival)
            .OnlyAlone().Plays("ankle_break_short"),
    ];

    /// <summary>
    /// Leaves the stick held, unlike Driving. The fakes depend on this difference: they let go of
    /// the stick before pressing Drive, while the backward moves keep it pulled until the move has
    /// begun.
    /// </summary>
    private static Row Dribbling(ID id, float way = Way.Right, string how = "")
        => new Row(id, how).Stick(way).Wait(0.1);

    /// <summary>
    /// For rows that need no setup of their own. Anything that must be in place before the stick
    /// moves, such as a rival's position or his held button, goes on a row given to the other
    /// overload.
    /// </summary>
    private static Row Driving(ID id, float way, string how = "") => Driving(new Row(id, how), way);

    /// <summary>
    /// Waits for the drive to begin instead of counting from the press, so a button added by the
    /// caller comes 0.2 s into the drive however long the start took. The stick is let go by then
    /// and does not steer the follow-up. A rival's press set before this opening runs alongside it:
    /// the 0.6 s hold of the automatic stance outlasts the 0.3 s of waits here.
    /// </summary>
    private static Row Driving(Row row, float way)
        => row.Stick(way).Wait(0.1).Press(Keys.Drive, 0.05).When(ID.Drivein).Wait(0.2).StickAtRest();

    /// <summary>
    /// The rival stands in the straight line to the rim, turned towards the User. The stick must
    /// already point at the rim when the button goes down, and is released 0.1 s later without
    /// waiting for the move to begin. The first row then wants the User at least 0.5 beyond the
    /// rival; the reaction rows use the same opening to look at the rival instead.
    /// </summary>
    private static Row Turning(Row row)
        => row.At(Rival, 0, 8.6f, 180).Stick(Way.ToRim).Wait(0.05).Press(Keys.Special).Wait(0.1).StickAtRest();
}
