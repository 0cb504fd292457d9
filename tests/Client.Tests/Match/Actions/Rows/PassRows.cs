/*
 * Tells, as a table of scripted plays, which pass comes out of which place, stick and moment, and
 * what the receiver or an opponent makes of it. Private builders set up the common scenes, and the
 * rows add the keys, the expected clip and the new owner of the ball. Modifiers that decide an
 * interception are given to a player inside the chain and must stand before the pass leaves.
 * Checks that measure chance or timing move the match clock on themselves, so their order is part
 * of the test.
 */
using System.Numerics;
using Zanra;
using static Who;
using Cast = Config.CharacterData.ID;
using ID = Zanra.CharacterBehaviour.ID;
using Modifier = Zanra.MentorBehaviour.ID;

/// <summary>The passes beyond the plain one, what follows a catch, and interceptions.</summary>
public sealed class PassRows : ActionTable<PassRows>
{
    private const int Dunker = 23;
    private const int Centre = 14;
    /// <summary>
    /// Only Aimed uses this id and Centre, to cast its two receivers as different characters.
    /// </summary>
    private const int Guard = 4;

    /// <summary>
    /// Neighbouring rows close in on a limit from both sides. A pass over 8 or 8.5 units is a
    /// baseball pass, and one over 6.9 is a plain pass even with that skill. The rebound pass to
    /// the nearer of two sets both mates to the left, 1.5 and about 5 away, so that the stick alone
    /// cannot tell them apart; YZero takes his jump out of their places. Rows with NeverServed give
    /// the reason why a server cannot play them.
    /// </summary>
    protected override Row[] Rows =>
    [
        Aimed("to A, wherever he stands", Way.Left).BallTo(Mate2),
        Aimed("to A, a little off the way up", -22).BallTo(Mate2),
        Aimed("to B", Way.Right).BallTo(Mate),
        new Row(ID.BaseballPass).At(-4, 6).At(Mate, 4.5f, 6).Press(Keys.Pass)
            .Plays("pass_baseball").BallTo(Mate),
        new Row(ID.BaseballPass, "that is aimed").Has(ID.DirectPass).At(-4, 6).At(Mate, 4, 6)
            .Stick(Way.Right).Press(Keys.Pass).When(ID.BaseballPass).StickAtRest()
            .Plays("pass_baseball").BallTo(Mate),
        new Row(ID.Pass, "too short for a baseball pass").Has(ID.BaseballPass).At(-3, 6).At(Mate, 3.9f, 6)
            .Press(Keys.Pass).BallTo(Mate),
        new Row(ID.KillerPass).Is(User, Cast.Arrow).At(-3, 6).At(Mate, 3, 6).At(Rival, 0, 6.2f).Do(MakesRivalIntercept)
            .Press(Keys.Special).When(BallBehaviour.ID.PASS)
            .Do(play => Assert.True(play.Ball.state.nicePass))
            .Plays("vimor_killerpass").BallTo(Mate),
        KillerPass("helps a shot that is begun in time").Check(play =>
        {
            // The first sample is the chance with the pass's help, before any shot is begun.
            float helped = ChanceOf(play, after: 2.9f);
            // Starts the shot directly on the receiver's skills. It has to succeed, or the next
            // sample would measure a man who is not shooting.
            Assert.True(play[Mate].skill.ProcessZanraTransition(ID.Shoot, true));
            // The shot under way must keep the help at 3.1 seconds, to within 0.1.
            Assert.Equal(helped, ChanceOf(play, after: 3.1f), 0.1f);
            // Ends the shot, so that the last sample is of a man who has nothing begun to keep the
            // help for him.
            play[Mate].currentBehaviour!.StopSendShootReqeust();
            // Without the shot the help must be gone. If the first sample was 70, this one has to
            // lie between 45 and 62.
            Assert.InRange(helped - ChanceOf(play, after: 3.2f), 8, 25);
        }),
        KillerPass("helps no thief").Check(play =>
        {
            // Hands the ball to the rival by request, as a steal would, without playing the steal
            // itself.
            play.Ball.SendOwnBallRequest(play[Rival].charID, GameTime.local, ID.StealAndCatch);
            // The request need not take effect at once, so the clock runs for up to 0.2 seconds
            // until the owner has changed.
            play.PassUntil(() => play.Ball.owner == play[Rival], 0.2, "the theft");
            Assert.False(play.Ball.state.nicePass);
        }),
        new Row(ID.AlleyoopPass).At(1, 6).At(Mate, -4, 8).Stick(Way.ToRim + 10).Press(Keys.Drive)
            .When(ID.AlleyoopPass).StickAtRest()
            .Plays("AlleyoopPass").Then(ID.CharacterMove)
            .Ball("is lobbed", play => play.Ball.state is { type: BallBehaviour.Type.PASS_ALLEYOOP, goalIn: false }),
        new Row(ID.ReinforcedPass).At(-2, 6).At(Mate, 3, 6).Door().Plays("pass"),

        OutOfJumpShot("to the right", 3, 6).Plays("pass_fakepass_right").Then(ID.CharacterMove),
        OutOfJumpShot("ahead", 0.5f, 10).Plays("pass_fakepass_front"),
        OutOfJumpShot("and a dash", 0, 2).When(ID.JumpShotFakePass).Stick(Way.Left)
            .Plays("pass_fakepass_back").Then(ID.Dash).BallTo(Mate),
        ToRim(ID.LayupFakePass, ID.Layup).Plays("pass_layup_left"),
        ToRim(ID.DunkFakePass, ID.Dunk).Is(User, Dunker).Plays("dunkfakepass_left"),
        new Row(ID.OverDribbleAndPass).Is(User, Cast.Mirage).At(0, 7.6f).At(Mate, 3.5f, 11.5f)
            .Stick(30).Wait(0.1).Press(Keys.Special).When(ID.OverdribbleAndDunk).StickAtRest().Press(Keys.Pass)
            .When(ID.OverDribbleAndPass).Do(StaysInAir)
            .Plays("overdribbleanddunk_pass_right"),
        new Row(ID.ReboundPass).BallWith(Rival).At(Rival, 0, 6).At(3, 9).At(Mate, -3, 8)
            .Throw().UnderRebound().Press(Keys.Shoot, 0.05).Wait(0.3).Press(Keys.Pass)
            .When(ID.ReboundPass).Do(StaysInAir).Plays("pass_reboundpass"),
        new Row(ID.ReboundPass, "to the nearer of two").Teams(3)
            .BallWith(Rival).At(Rival, 0, 6).At(3, 9).At(Mate, -3, 8)
            .Throw().UnderRebound().Press(Keys.Shoot, 0.05).Wait(0.3)
            .Do(play => play.Place(Mate, play.User.position.YZero() - new Vector3(1.5f, 0, 0)))
            .Do(play => play.Place(Mate2, play.User.position.YZero() - new Vector3(5, 0, 0.9f)))
            .StickTo(Mate).Press(Keys.Pass).When(ID.ReboundPass).StickAtRest().BallTo(Mate),
        new Row(ID.PostupPass).Has(ID.Postup).Has(ID.Postspin).At(0, 8.5f).At(Mate, 2, 5)
            .Stick(Way.ToRim).Wait(0.05).StickAtRest().Press(Keys.Guard, 0.8).When(ID.Postup).Wait(0.3)
            .Stick(Way.Left).When(ID.Postspin).StickAtRest().Wait(0.1).Press(Keys.Pass)
            .Plays("pass_postup_back"),

        Catching(ID.ReceiveAndRun).Press(Keys.Drive).Wait(0.2).Stick(Way.Left).When(ID.ReceiveAndRun).StickAtRest()
            .Plays("receive_dash_left").Then(ID.Dribble).BallTo(User)
            .Check(play => Assert.True(play.User.position.X < -1)),
        Catching(ID.Receive, "with drive pressed and the stick at rest").Press(Keys.Drive)
            .Plays("receive").Then(ID.Keep).BallTo(User).Check(play => Assert.False(play.Did(User, ID.ReceiveAndRun))),
        new Row(ID.ReceiveAndRun, "right after the catch").BallWith(Mate).At(Mate, 4, 5).At(0, 6)
            .Press(Mate, Keys.Pass).When(ID.Receive).When(ID.Keep).Stick(Way.Left).Press(Keys.Drive)
            .When(ID.ReceiveAndRun).StickAtRest()
            .Plays("receive_dash_left").Then(ID.Dribble).BallTo(User),
        Catching(ID.NonstopPass).At(Mate2, 1, 10).Press(Keys.Pass)
            .Plays("pass_nonstop_left").BallTo(Mate2),

        InLane(ID.Intercept).Do(play => Gives(play.User, Modifier.InterceptAbs)).Press(Rival, Keys.Pass)
            .When(play => play.User.state.motionstate == "intercept").Wait(0.5).BallIs(BallBehaviour.ID.PHYSICS),
        InLane(ID.InterceptCatch).Do(play => Gives(play[Rival], Modifier.InterceptDefenceAbs))
            .NeverServed("The server names the interceptor as the pass leaves, and this way of his only in lessons.")
            .Press(Rival, Keys.Pass).When(BallBehaviour.ID.PASS).Door()
            .Plays("intercept").BallTo(User).Then(ID.Keep),
        InLane(ID.AutoIntercept).Do(play => Gives(play[Rival], Modifier.InterceptDefenceAbs))
            .NeverServed("It is a gift of single play.")
            .Do(play => play.User.skill.GetZanraBehaviour<AutoIntercept>()!.cheat = AutoIntercept.Cheat.Success)
            .Press(Rival, Keys.Pass)
            .Plays("intercept").BallIs(BallBehaviour.ID.PHYSICS),
        new Row(ID.AutoIntercept, "too late for a pass").NeverRuns().OnlyAlone()
            .BallWith(Rival).At(Rival, -3.5f, 6).At(Rival2, 3.5f, 6).At(3.5f, 6.25f)
            .Do(play => Gives(play[Rival], Modifier.InterceptDefenceAbs))
            .Do(play => play.User.skill.GetZanraBehaviour<AutoIntercept>()!.cheat = AutoIntercept.Cheat.Fail)
            .Press(Rival, Keys.Pass).When(BallBehaviour.ID.PASS)
            .Do(play =>
            {
                // Kept in a local because its ballIn event gives the time that the hand needs to
                // reach the ball.
                AutoIntercept hand = play.User.skill.GetZanraBehaviour<AutoIntercept>()!;
                // The pass ends when its clip does, so start time plus duration is the local time
                // of the catch.
                float caught = play.Ball.state.time + BallAnimation.Find(play.Ball.state.animation)!.duration;
                // Waits until a hand that starts now would come after the catch. With a catch at
                // 10.0 and ballIn at 0.3 that is just after 9.7. Up to here the cheat is Fail; the
                // next line turns it to Success, so that a refusal can come only from being late
                // and not from the dice.
                play.PassUntil(() => GameTime.local + hand.ballIn!.time > caught, 1, "the last moment");
                (hand.cheat, hand.probCheckEnable) = (AutoIntercept.Cheat.Success, true);
            })
            .Check(play => Assert.False(play.User.skill.GetZanraBehaviour<AutoIntercept>()!.CanBehaviour())),
        new Row(ID.InterceptResistPass).NeverRuns().OnlyAlone().At(-3, 6).At(Mate, 3, 6).At(Rival, 0, 6.2f)
            .Do(MakesRivalIntercept).Do(play => Gives(play.User, Modifier.InterceptResistPassAbs))
            .Press(Keys.Pass).When(play => play.Ball.owner == play[Mate], "the catch")
            .Check(play => Assert.False(play.Did(Rival, ID.Intercept)))
            .Check(play => Assert.True(
                play.User.skill.cooldownTime!.IsWaitingCooldown(ID.InterceptResistPass, out _, false))),

        new Row(ID.CoupleLiftStand).Of(Mate).At(Mate, 2, 8).Door()
            .Plays("couple_liftstand_lift").Then(ID.CharacterMove)
            .Check(play => Assert.InRange(VectorEx.DistanceYZero(play[Mate].position, new(0, 0, 10.35f)), 0, 0.3f)),
    ];

    /// <summary>
    /// The scene of the plain killer pass without a rival in the lane, so that a row's check meets
    /// a receiver who has the ball.
    /// </summary>
    private static Row KillerPass(string how)
        => new Row(ID.KillerPass, how).Is(User, Cast.Arrow).At(-3, 6).At(Mate, 3, 6).Press(Keys.Special).BallTo(Mate).OnlyAlone();

    /// <summary>The chance of the receiver's shot so many seconds after his catch.</summary>
    private static float ChanceOf(Rehearsal play, float after)
    {
        // The moment is counted from the ball's state time and not from the last call. Calls in
        // one check must therefore use rising values: a moment already past is met at once, and
        // the sample is then taken later than asked.
        play.PassUntil(() => GameTime.local >= play.Ball.state.time + after, 4, "the moment");
        return play[Mate].stat.ForeseeShootPercent();
    }

    /// <summary>
    /// The stick's side does not mean the side where the receiver stands. Way.Left finds Mate2, who
    /// is at x 3, on the right, and Way.Right finds Mate at x -3. The stick is let go only after
    /// the pass has begun, since it has to be read with the press.
    /// </summary>
    private static Row Aimed(string how, float way)
        => new Row(ID.DirectPass, how).Is(Mate, Guard).Is(Mate2, Centre).At(Mate, -3, 8).At(Mate2, 3, 8)
            .Stick(way).Wait(0.1).Press(Keys.Pass).When(ID.DirectPass).StickAtRest();

    /// <summary>
    /// The pass is pressed 0.15 seconds after the shot, while he is in it. The mate's place picks
    /// the clip: from (0, 6), a mate at (3, 6) gives the right one, (0.5, 10) the front one and (0,
    /// 2) the back one.
    /// </summary>
    private static Row OutOfJumpShot(string how, float mateX, float mateZ)
        => new Row(ID.JumpShotFakePass, how).At(0, 6).At(Mate, mateX, mateZ)
            .Press(Keys.Shoot).Wait(0.15).Press(Keys.Pass);

    /// <summary>
    /// Waiting for the shot's behaviour first makes sure that the pass breaks off the layup or dunk
    /// that the row names. The mate at x -3 is to his left, which is why both rows expect a clip to
    /// the left.
    /// </summary>
    private static Row ToRim(ID pass, ID shot)
        => new Row(pass).At(0, 8.8f).At(Mate, -3, 10).ByChance()
            .Stick(Way.ToRim).Wait(0.2).Press(Keys.Shoot).When(shot).StickAtRest().Wait(0.1).Press(Keys.Pass);

    /// <summary>
    /// The mate presses pass himself, and the chain goes on once the user is receiving. Keys that a
    /// row adds thus fall before the catch is over; the row that drives after it waits for Keep
    /// instead.
    /// </summary>
    private static Row Catching(ID action, string how = "")
        => new Row(action, how).BallWith(Mate).At(Mate, 4, 5).At(0, 6).Press(Mate, Keys.Pass).When(ID.Receive);

    /// <summary>
    /// The pass will run along z 6 between the two rivals, and he stands 0.3 off that line. The
    /// pass is left to the row, which must first hand out the modifiers that settle whether he gets
    /// it.
    /// </summary>
    private static Row InLane(ID action)
        => new Row(action).BallWith(Rival).At(Rival, -3.5f, 6).At(Rival2, 3.5f, 6).At(0.7f, 6.3f);

    /// <summary>
    /// Looks 0.05 seconds after the pass begins. Below 0.1 he has dropped to the floor with the
    /// change of clip, and above 1.2 he has been thrown up.
    /// </summary>
    private static void StaysInAir(Rehearsal play)
    {
        play.Pass(0.05);
        Assert.InRange(play.User.position.Y, 0.1f, 1.2f);
    }

    /// <summary>
    /// Has to run before the pass is pressed. The rows then show which passes get by a rival who
    /// would otherwise cut them off.
    /// </summary>
    private static void MakesRivalIntercept(Rehearsal play) => Gives(play[Rival], Modifier.InterceptAbs);

    private static void Gives(Character player, Modifier id) => player.helper.CreateRune((int)id, 2, 0, 0);
}
