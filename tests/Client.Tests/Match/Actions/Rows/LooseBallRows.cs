/*
 * Tells, as a table of scripted plays, how a player gets or loses the fight for a missed shot or a
 * free ball. A row starts from new Row or from a private builder that sets the scene, and then
 * chains places, key presses and waits, followed by what must come of them. The chain reads in
 * playing order, so a step put before Throw or When acts on another moment than one put after it.
 * The helpers at the end take the running Rehearsal and either change the ball or player in
 * mid-play or judge the ball's state.
 */
using System.Numerics;
using Zanra;
using static Who;
using Cast = Config.CharacterData.ID;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>The fight for a miss, and for a ball that nobody has.</summary>
public sealed class LooseBallRows : ActionTable<LooseBallRows>
{
    /// <summary>
    /// Numbers in a row belong together. In the first one he starts at x 1 and must end at 0.8 or
    /// less, so he has to have slid left while he boxes out. Against an opponent he must stay more
    /// than 0.4 behind him in z, and the StuckBoxOut message is demanded online only. The stance
    /// row adds Has(ID.Boxout), so that distance and not a missing skill explains the stance.
    /// </summary>
    protected override Row[] Rows =>
    [
        AtMiss(ID.Boxout).At(1, 9.5f).Throw().Press(Keys.Guard, 0.7).Wait(0.1).Stick(Way.Left).Wait(0.4)
            .Do(play => Assert.InRange(play.User.position.X, -1, 0.8f))
            .Do(play => Assert.Equal(Rehearsal.YawToRim(play.User.position), play.User.state.yaw, 3f))
            .StickAtRest().Plays("boxout").Then(ID.CharacterMove),
        AtMiss(ID.Boxout, "into an opponent").At(0, 10).At(Rival2, 0, 9)
            .Throw().Press(Keys.Guard, 1.3).When(ID.Boxout).StickTo(Rival2).Wait(1.2).StickAtRest()
            .Do(play => Assert.True(play.User.position.Z > play[Rival2].position.Z + 0.4f, "He walks through him."))
            .Check(play => Assert.True(
                !play.IsOnline || play.Sent.Any(each => each is Collision { behaviour: ID.StuckBoxOut })))
            .Plays("boxout"),
        AtMiss(ID.Defstance, "too far out to box out").Has(ID.Boxout).At(2, 7).Throw().Press(Keys.Guard, 0.4),
        new Row(ID.PowerBoxout).Is(User, Cast.Crate).BallWith(Rival).At(Rival, 0, 10.8f).At(0, 9.7f).Press(Keys.Special)
            .Plays("power_boxout").BallIs(BallBehaviour.ID.PHYSICS),
        AtMiss(ID.PowerRebound).Is(User, Cast.Harrow).Throw().UnderRebound().Press(Keys.Special)
            .Plays("power_rebound").BallTo(User).Then(ID.Keep),
        AtMiss(ID.PowerRebound, "against a rebounder").Is(User, Cast.Harrow).OnlyAlone().Throw().UnderRebound()
            .Do(play => play.Place(Rival, play.User.position + Vector3.UnitX))
            .Press(Keys.Special).Door(Rival, ID.Rebound)
            .BallTo(User).Check(play => Assert.True(play.Did(Rival, ID.FalldownAir))),
        AtMiss(ID.Chipout).Throw().UnderRebound().Wait(0.03).Do(StandsUnderTap)
            .Stick(Way.Left).Press(Keys.Drive).When(ID.Chipout)
            .StickAtRest().Plays("chipout")
            .Ball("flies to the left", play => IsTapped(play) && play.Ball.position.X < play.User.position.X - 1.5f),
        AtMiss(ID.Chipout, "with the button held since the shot").Throw().Press(Keys.Drive, 4).UnderRebound()
            .Ball("is tapped away", IsTapped),
        AtMiss(ID.Chipout, "too early").Throw().UnderRebound().Door().Check(play => Assert.False(IsTapped(play))),

        Loose(ID.Divingcatch, 2.2f).Press(Keys.Pass).Plays("divingcatch").BallTo(User).Then(ID.Keep),
        Loose(ID.Divingcatch, 4, "that falls short").Has(ID.Divingcatch, 5).Press(Keys.Pass)
            .Plays("divingcatch_lv2").Then(ID.CharacterMove),
        Loose(ID.Divingcatch, 4, "with the button held while he turns").Stick(Way.Back).Press(Keys.Pass, 4).Wait(0.1)
            .Stick(Way.ToRim).BallTo(User),
        Loose(ID.FastCatch, 4.2f).Press(Keys.Pass).When(ID.Divingcatch).When(ID.CharacterMove).Press(Keys.Pass)
            .Plays("fastcatch").BallTo(User),
        Loose(ID.DivingSmash, 2.2f).Is(User, Cast.Otter).Press(Keys.Special).Plays("dynamic_catch").BallTo(User),
        OnGuard(ID.Defstance, Keys.Guard),
        OnGuard(ID.AutoDefstance, Keys.Drive),
        AtMiss(ID.Rebound, "with the button held since the shot").At(2, 9.5f).Throw().Press(Keys.Shoot, 4).UnderRebound()
            .BallTo(User),
        AtMiss(ID.Pass, "pressed on the way down from a rebound").At(Mate, 3, 5).Throw().UnderRebound()
            .Press(Keys.Shoot, 0.05).When(play => play.Ball.owner == play.User, "the catch").Press(Keys.Pass, 0.1)
            .Plays("pass").BallTo(Mate),
        new Row(ID.Rebound, "of a ball that he has knocked up").OnlyAlone().BallWith(Rival).At(Rival, 0, 6).At(0, 7.2f)
            .Throw().Wait(0.1).Do(KnockUp).Press(Keys.Shoot, 3).BallTo(User),
        new Row(ID.Pickup, "of a ball at head height").BallWith(Rival).Drop(0, 7.8f, height: 5).OnlyAlone()
            .When(ID.Pickup).Do(AssertBallGlides).BallTo(User),
    ];

    private static Row AtMiss(ID action, string how = "")
        => new Row(action, how).BallWith(Rival).At(Rival, 0, 6).At(3, 9);

    /// <summary>
    /// The ball drops straight ahead of him on the z axis: away 2.2 puts it at z 7.2 while he
    /// stands at z 5. The wait comes before the row's own input.
    /// </summary>
    private static Row Loose(ID action, float away, string how = "")
        => new Row(action, how).BallWith(Rival).At(0, 5).Drop(0, 5 + away).Wait(1);

    /// <summary>
    /// The stance button goes down for 4 seconds, and the ball drops at z 6.4, between him at 7 and
    /// the rival at 5. The later pass press must then give a pickup, although he is in a stance
    /// from which a steal could be tried.
    /// </summary>
    private static Row OnGuard(ID stance, Sideline.Key button)
        => new Row(ID.Pickup, $"out of {stance}").BallWith(Rival).At(Rival, 0, 5).At(User, 0, 7, 180)
            .Press(button, 4).When(stance).Drop(0, 6.4f).Press(Keys.Pass, 0.5)
            .Check(play => Assert.False(play.Did(User, ID.Steal), "Nobody has the ball that he wants to steal.")).BallTo(User);

    /// <summary>
    /// Asks for a ball in flight in the user's name, as after his block, from a point 0.2 beyond
    /// his z of 7.2 and with a vector straight up.
    /// </summary>
    private static void KnockUp(Rehearsal play)
        => play.Ball.SendPhysicsBallRequest(
            play.User.charID, GameTime.local, ID.ShotBlock, new Vector3(0, 2.9f, 7.4f), new Vector3(0, 5, 0),
            BallBehaviour.Type.SHOTBLOCK);

    /// <summary>
    /// Aims at where the ball will be 0.44 seconds from now, so it must be called with the miss
    /// already in flight.
    /// </summary>
    private static void StandsUnderTap(Rehearsal play)
        => play.Place(User, play.Ball.PredictPosition(GameTime.local + 0.44f, false), 0.3f);

    /// <summary>
    /// Reads the ball's state and not the player's, so a tap that he only mimes does not count.
    /// </summary>
    private static bool IsTapped(Rehearsal play) => play.Ball.state.charBehaviour == ID.Chipout;

    /// <summary>
    /// Steps through half a second, 30 frames of 1/60. A step of at most 0.35 allows 21 units a
    /// second; a ball that snaps to his hand from farther off fails.
    /// </summary>
    private static void AssertBallGlides(Rehearsal play)
    {
        for (int frame = 0; frame < 30; frame++)
        {
            Vector3 before = play.Ball.position;
            play.Pass(1.0 / 60);
            Assert.InRange(Vector3.Distance(before, play.Ball.position), 0, 0.35f);
        }
    }
}
