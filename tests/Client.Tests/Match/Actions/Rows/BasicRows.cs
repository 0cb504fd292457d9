/*
 * Lists rows that each set up a small court, script some input and name the action that must come
 * of it. Building a row plays nothing: settings such as `At`, `Is` or `BallWith` change the row at
 * once, while `Stick`, `Press`, `Wait` and `Do` add steps that a `Rehearsal` runs in written order
 * once the row is proved. Settings may therefore stand anywhere in a chain, but moving a step
 * changes the play.
 */
using static Who;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>What everybody can do without having learned anything.</summary>
public sealed class BasicRows : ActionTable<BasicRows>
{
    /// <summary>
    /// Unless told otherwise the user holds the ball at (0, 7), so a row about moving without it
    /// gives it to `Rival`. Naming `Mate` raises the team size to 2 (1 % 3 + 1), whereas `Rival`
    /// leaves it at 1 (3 % 3 + 1). A row with `ByChance` passes on the first of seeds 1 to 30 that
    /// works, so a broken one shows its failure only after the thirtieth. The `Do` after `Pivoting`
    /// joins the end of the script and sees the clip 12 frames (0.2 s) after the stick was turned.
    /// </summary>
    protected override Row[] Rows =>
    [
        new Row(ID.CharacterMove).BallWith(Rival)
            .Stick(Way.Left).Wait(0.5)
            .Check(play => Assert.True(play.User.position.X < -1)),
        new Row(ID.Dribble)
            .Stick(Way.Right).Wait(0.5)
            .Plays("dribble").BallTo(User),
        new Row(ID.Keep, "after a fake")
            .Press(Keys.Shoot, 0.1)
            .Plays("keep").BallTo(User),
        new Row(ID.Shoot).At(0, 6)
            .Press(Keys.Shoot)
            .Plays("jumpshot").Then(ID.CharacterMove),
        new Row(ID.Shoot, "by an opponent").Of(Rival).BallWith(Rival).At(Rival, 3, 7)
            .Press(Rival, Keys.Shoot)
            .Plays("jumpshot"),
        new Row(ID.Layup).At(0, 8.5f).ByChance()
            .Stick(Way.ToRim).Wait(0.2).Press(Keys.Shoot)
            .Plays("layupshot"),
        new Row(ID.Dunk).At(0, 9).Is(User, 23).ByChance()
            .Stick(Way.ToRim).Wait(0.2).Press(Keys.Shoot)
            .Plays("dunk"),
        new Row(ID.Pass).At(-2, 6).At(Mate, 3, 6)
            .Press(Keys.Pass)
            .Plays("pass").BallTo(Mate),
        new Row(ID.Pass, "by a tap").At(-2, 6).At(Mate, 3, 6)
            .Press(Keys.Pass, 0.05)
            .Plays("pass").BallTo(Mate),
        new Row(ID.Pass, "after a long one that never came").At(-2, 6).At(Mate, 3, 6)
            .Do(play => play[Mate].m_bReceiveFail = true).Press(Keys.Pass)
            .Plays("pass").BallTo(Mate),
        new Row(ID.Receive).BallWith(Mate).At(Mate, 5, 7)
            .Press(Mate, Keys.Pass)
            .Plays("receive").BallTo(User).Then(ID.Keep),
        new Row(ID.Receive, "on the run").BallWith(Mate).At(Mate, 0, 3).At(0, 6)
            .Stick(Way.ToRim).Wait(0.2).Press(Mate, Keys.Pass)
            .Plays("receiverun_back").BallTo(User),
        new Row(ID.Rebound).BallWith(Rival).At(Rival, 0, 6).At(3, 9)
            .Throw().UnderRebound().Press(Keys.Shoot, 0.05)
            .Plays("rebound").BallTo(User).Then(ID.Keep),
        new Row(ID.Pickup).BallWith(Rival)
            .Drop(0, 7.5f)
            .Plays("Pickup").BallTo(User),
        Pivoting(20).Do(play => Assert.Equal("keep", play.User.state.motionstate)),
        Pivoting(100).Do(play => Assert.StartsWith("pivot", play.User.state.motionstate)),
        new Row(ID.Keep, "through the door")
            .Stick(Way.Right).Wait(0.3).StickAtRest().Wait(0.1).Door(isConfirmed: true)
            .Plays("keep"),
    ];

    /// <summary>Who has used up his dribble steers so many degrees off the way that he faces.</summary>
    private static Row Pivoting(float angle)
        => new Row(ID.Keep, $"steered {angle} degrees aside").Stick(Way.Left).When(ID.Dribble).Wait(0.3).StickAtRest()
            .Press(Keys.Shoot, 0.1).When(ID.Shoot).When(ID.Keep)
            .Do(play => play.Steer(User, VectorEx.FromYaw(play.User.yaw + angle))).Wait(0.2)
            .Plays("keep").BallTo(User);
}
