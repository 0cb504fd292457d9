/*
 * Tells, as a table of scripted plays, what a player can do with his back to a defender, how he
 * faces up, and how he sets a screen for a mate. The private builders take a Row and hand it back
 * longer, so they nest: Spinning begins with Posting, and FakingTwice begins with Spinning. What a
 * row chains before it goes into a builder is played before the builder's steps, and what it
 * chains after comes later. The rows thus start in the middle of a post-up, spin or screen.
 */
using Sideline;
using Zanra;
using static Who;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>The post-up and what comes out of it, the face-up, and the screens.</summary>
public sealed class PostRows : ActionTable<PostRows>
{
    /// <summary>
    /// Guarded takes the user's id first, so swapping this one with Weak turns the same scene from
    /// a won push into a lost one.
    /// </summary>
    private const int Strong = 14;
    private const int Weak = 4;

    /// <summary>
    /// Pairs of rows differ in one thing. Two short presses in a spin make a double fake at level 3
    /// of PostSpinFake and a second single fake at level 2, and one long press at level 3 is still
    /// one fake. The strong man pushes his guard from z 8.4 past 8.9, and the weak one may not get
    /// beyond 8.2. The screen pressed at z 9.2 must not start, but only show its mark; after a step
    /// back the builder's own press succeeds.
    /// </summary>
    protected override Row[] Rows =>
    [
        Posting(new Row(ID.Postup), 1).Stick(30).Wait(0.5).StickAtRest()
            .Plays("postup_rhand").Then(ID.Dribble).BallTo(User)
            .Check(play => Assert.True(play.User.position is { X: > -0.1f and < 0.1f, Z: > 7.8f and < 8.6f })),
        Posting(new Row(ID.Postup, "as far as the rim"), 3.5).Stick(Way.ToRim).Wait(3.2).StickAtRest()
            .Check(play => Assert.InRange(VectorEx.DistanceYZero(play.User.position, Basket.Rim), 0.95f, 1.2f)),
        Posting(Guarded(new Row(ID.Stepback, "from a stronger man's back").Of(Rival), Strong, Weak), 1.5)
            .Stick(Way.ToRim).When(Rival, ID.Stepback).StickAtRest().OnlyAlone()
            .Plays("stepback").Check(play => Assert.True(play[Rival].position.Z > 8.9f)),
        Posting(Guarded(new Row(ID.Postup, "against a stronger man"), Weak, Strong), 1.8)
            .Stick(Way.ToRim).Wait(1.5).StickAtRest().OnlyAlone()
            .Check(play => Assert.False(play.Did(Rival, ID.Stepback) || play.User.position.Z > 8.2f)),
        Posting(new Row(ID.Postspin, "past a man in his stance").At(Rival, -0.5f, 8.2f, 180), 0.25)
            .Press(Rival, Keys.Guard, 1).Stick(-65).When(ID.Postspin).ByChance().OnlyAlone()
            .PlaysNoClip().Then(ID.Keep),
        Spinning(new Row(ID.Postspin), Way.Left)
            .Plays("postspin_rhand").Then(ID.Dribble)
            .Check(play => Assert.True(play.User.position is { X: < -0.5f, Z: > 8 })),
        Posting(new Row(ID.Postspin, "with the button held on"), 1.5).Stick(Way.Right).Wait(0.2).StickAtRest()
            .Plays("postspin_lhand").Then(ID.Postup),
        Spinning(new Row(ID.PostSpinFake), Way.Left).Press(Keys.Guard, 0.05)
            .Plays("postspin_fake_right").Then(ID.Dribble),
        FakingTwice(new Row(ID.PostSpinDoubleFake).Has(ID.PostSpinFake, 3))
            .Plays("postspin_double_fake_left").Then(ID.Keep),
        FakingTwice(new Row(ID.PostSpinFake, "twice, below level 3").Has(ID.PostSpinFake, 2))
            .Plays("postspin_fake_left").Then(ID.Dribble),
        Spinning(new Row(ID.PostSpinFake, "once, for one long press").Has(ID.PostSpinFake, 3), Way.Right)
            .Press(Keys.Guard, 0.3).Plays("postspin_fake_left").Then(ID.Dribble),
        Spinning(new Row(ID.PostUpStepBack), Way.Right).Has(ID.PostSpinFake)
            .Press(Keys.Drive, 0.05).Wait(0.05).Press(Keys.Guard, 0.05)
            .Plays("postup_stepback_right").Then(ID.Dribble),
        new Row(ID.QuickPostSpin).BallWith(Mate).At(Mate, 5, 7)
            .Press(Mate, Keys.Pass).When(ID.Receive).Press(Keys.Guard).When(BallBehaviour.ID.OWNED).Stick(Way.Left)
            .Plays("quick_postspin_rhand").Then(ID.Dribble),
        new Row(ID.Faceup).Door().Wait(0.5)
            .Plays("faceup").Then(ID.Dribble),
        new Row(ID.Faceup, "into a drive").Door().Wait(0.3).Stick(Way.Left)
            .Then(ID.Drivein),
        Screening(new Row(ID.OffenceScreen)).Wait(1.6)
            .Do(play => Assert.True(play.User.radius > Define.CHARACTER_RADIUS && SignOf(play).Active))
            .Plays("screen").Then(ID.CharacterMove)
            .Check(play => Assert.False(play.User.radius > Define.CHARACTER_RADIUS || SignOf(play).Active)),
        Screening(new Row(ID.OffenceScreen, "left by the stick")).Stick(Way.Left).Wait(0.2)
            .Do(play => Assert.Equal(ID.OffenceScreen, play.User.state.behaviour))
            .Wait(0.2).Press(Keys.Guard)
            .Then(ID.CharacterMove),
        new Row(ID.OffenceScreen, "in the way of a pass to him").BallWith(Mate)
            .Press(Mate, Keys.Pass, 0.05).When(Mate, ID.Pass).Press(Keys.Drive, 0.05).When(ID.Receive)
            .Plays("screen").BallTo(User).Then(ID.Receive),
        Screening(new Row(ID.OffenceScreen, "after one too near the rim").At(0, 9.2f).BallWith(Mate)
                .Press(Keys.Drive).Wait(0.2)
                .Do(play => Assert.False(play.Did(User, ID.OffenceScreen)))
                .Do(play => Assert.True(Stage.Current.zone_obj[Define.SCREEN_UI_INDEX].Active))
                .Stick(Way.Back).Wait(0.2).StickAtRest())
            .Wait(1.6),
        Screening(new Row(ID.PickandRun)).Press(Keys.Guard).Stick(Way.ToRim).When(ID.PickandRun).StickAtRest()
            .Plays("pickandrun").Then(ID.CharacterMove)
            .Check(play => Assert.True(play.User.position.Z > 9)),
    ];

    /// <summary>
    /// Reads the mark from the current CharacterManager and not from the play, so it is the one
    /// that the running match shows. The rows want it on during the screen and off afterwards.
    /// </summary>
    private static SceneObject SignOf(Rehearsal play) => CharacterManager.Current.screen_obj!;

    /// <summary>
    /// The rival faces the user and holds guard for 1.2 seconds. Posting is wrapped around this, so
    /// his press comes before the user turns his back.
    /// </summary>
    private static Row Guarded(Row row, int user, int rival)
        => row.Is(User, user).Is(Rival, rival).At(Rival, 0, 8.4f, 180).Press(Rival, Keys.Guard, 1.2);

    /// <summary>
    /// The short push of the stick turns him to the rim before guard goes down. The seconds are how
    /// long guard is held, and they matter later: after a spin, 0.25 leads back to a dribble, while
    /// 1.5 leads into the post-up again.
    /// </summary>
    private static Row Posting(Row row, double seconds)
        => row.Stick(Way.ToRim).Wait(0.05).StickAtRest().Press(Keys.Guard, seconds).When(ID.Postup).Wait(0.15);

    /// <summary>
    /// Returns 0.15 seconds into the spin with the stick at rest, so that a key added by the row
    /// falls within the spin. Way.Left gives the rhand clip and Way.Right the lhand one.
    /// </summary>
    private static Row Spinning(Row row, float way)
        => Posting(row, 0.25).Stick(way).When(ID.Postspin).Wait(0.15).StickAtRest();

    /// <summary>
    /// The second press waits for the first fake to begin and 0.1 seconds more. Both are short,
    /// because a single long press must not count as two.
    /// </summary>
    private static Row FakingTwice(Row row)
        => Spinning(row, Way.Right).Press(Keys.Guard, 0.05).When(ID.PostSpinFake).Wait(0.1).Press(Keys.Guard, 0.05);

    /// <summary>
    /// The mate has the ball, since the same drive key would start a drive in the user's own hands.
    /// The chain goes on 0.15 seconds into the screen.
    /// </summary>
    private static Row Screening(Row row) => row.BallWith(Mate).Press(Keys.Drive).When(ID.OffenceScreen).Wait(0.15);
}
