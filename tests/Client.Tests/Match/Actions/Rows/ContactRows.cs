/*
 * Stages falls, stuns, bumps and screens, and the moves after a goal or the final whistle, and
 * states which clip, ball holder and next behaviour must come of each. A row reads in the order of
 * play: where everyone stands, what sets the contact off, then what is expected. Some rows start
 * the behaviour by hand, through the door or through Of; others have the stick and buttons lead
 * into it. IntoScreen and IntoDefender build the longer approaches and hand the row back to be
 * extended, and Stopped continues from IntoDefender. Where online and offline play leave different
 * traces, the checks branch on IsOnline.
 */
using System.Numerics;
using Sideline;
using Zanra;
using static Who;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>What happens to a player, and what he does when a goal or the match is over.</summary>
public sealed class ContactRows : ActionTable<ContactRows>
{
    /// <summary>
    /// Checks that begin with !play.IsOnline test only online play, those that begin with
    /// play.IsOnline only offline play: the same robbery is proved by the intercepter in the sent
    /// record or by a steal count of 1. SetCollisionTarget has to come before StartFalldown, since
    /// the fall is what hands the ball to the defender. In the row that minds an opponent the two
    /// start 3.5 apart (Z 9.5 and 6); he backs in until he watches the rival, then leaves, and must
    /// lose interest between 3 and 3.3.
    /// </summary>
    protected override Row[] Rows =>
    [
        new Row(ID.Falldown).At(Rival, 0, 8, 180)
            .Do(play => Of<Falldown>(play).StartFalldown(play[Rival].position))
            .When(BallBehaviour.ID.PHYSICS)
            .Plays("falldown_ground")
            .Check(play => Assert.True(play.User.invincible.isInvincible))
            .Check(play => Assert.True(!play.IsOnline || Record(play, ID.Falldown).success)),
        new Row(ID.Falldown, "with the ball to the defender").At(Rival, 0, 8, 180)
            .Do(play => Of<Falldown>(play).SetCollisionTarget(ID.DefstancePickup, play[Rival].charID))
            .Do(play => Of<Falldown>(play).StartFalldown(play[Rival].position, "ankle_break"))
            .Plays("ankle_break").BallTo(Rival)
            .Check(play => Assert.True(
                play.IsOnline || play.Match.Manager.analyzer.GetCharacterResult(play[Rival])!.steal == 1))
            .Check(play => Assert.True(!play.IsOnline || Record(play, ID.Falldown).intercepter == play[Rival].charID)),
        new Row(ID.FalldownAir).At(0, 6)
            .Press(Keys.Shoot).When("ball_out", early: 0.1f)
            .Do(FallsFromWhereHeIs)
            .Plays("falldown_air").BallAnywhere(),
        new Row(ID.Fallback).Door()
            .Plays("fallback").BallTo(User).Then(ID.Keep),
        new Row(ID.Fallback, "before a layup").BallWith(Rival).At(Rival, 0, 8.5f).At(0, 10.7f).ByChance()
            .Stick(Rival, Way.ToRim).Wait(0.1).Door(Rival, ID.Layup, isConfirmed: true)
            .Plays("fallback"),
        new Row(ID.Stun).At(Rival, 1, 7)
            .Do(play => Of<Stun>(play).StartStun(play[Rival], true, Stun.Mode.Defalut, false))
            .Plays("stun").BallIs(BallBehaviour.ID.PHYSICS),
        new Row(ID.Stun, "keeping the ball").At(Rival, 1, 7)
            .Do(play => Of<Stun>(play).StartStun(play[Rival], false, Stun.Mode.VimorPassStun, false))
            .Plays("vimorpass_stun").Then(ID.Keep),
        new Row(ID.Stun, "robbed while holding").At(Rival, 1, 7)
            .Do(play => play.Ball.SendOwnBallRequest(play[Rival].charID, GameTime.local, ID.StealAndCatch))
            .Plays("steal_lost").BallTo(Rival).Then(ID.CharacterMove),
        new Row(ID.BlockedJumpshot).At(0, 6)
            .Press(Keys.Shoot).When("ball_out").Wait(0.1).Door()
            .Plays("stun_jumpshot_fail").Then(ID.CharacterMove),
        new Row(ID.Stuck).Door().Wait(0.5).Stick(Way.Left)
            .Plays("dribble_relax").Then(ID.Dribble),
        new Row(ID.Stuck, "under a held stick").OnlyAlone().Stick(Way.Left).When(ID.Dribble).Door(isConfirmed: true)
            .Plays("dribble_relax").Then(ID.Dribble),
        new Row(ID.Stuck, "at a defender under the rim").At(0, 9.6f).At(Rival, 0, 11.2f, 180).At(Mate, 4, 8)
            .OnlyOnline().StickTo(Rival).When(ID.Stuck).Wait(0.2).Press(Keys.Pass)
            .Plays("dribble_relax").Then(ID.Pass)
            .Check(play => Assert.Contains(play.Sent, each => each is Collision { behaviour: ID.Stuck })),
        new Row(ID.StuckDefence).BallWith(Rival).At(Rival, 0, 6).At(0, 7.5f).OnlyOnline()
            .Press(Keys.Guard, 1.5).When(ID.Defstance).StickTo(Rival).When(ID.StuckDefence)
            .Plays("defenseex_normal").Then(ID.CharacterMove),
        new Row(ID.StuckPostUp).At(Rival, 0, 8.2f, 180).OnlyOnline().ByChance()
            .Stick(Way.ToRim).Wait(0.05).StickAtRest().Press(Keys.Guard, 1.5).When(ID.Postup).Wait(0.3)
            .StickTo(Rival).When(ID.StuckPostUp).StickAtRest()
            .Plays("postup").Then(ID.Postup),
        IntoScreen(ID.StuckScreen, "at a screen").OnlyAlone()
            .Plays("stuck_screen").Then(ID.CharacterMove),
        IntoScreen(ID.Falldown, "at a screen")
            .Plays("falldown_ground").Then(ID.CharacterMove),
        IntoScreen(ID.Stepback, "at a screen").OnlyOnline()
            .Check(play => Assert.Contains(play.Sent, each => each is CollisionEventReq)),
        IntoDefender(new Row(ID.DriveinCollide, "at a defender"))
            .Plays("dribble_stuck").Then(ID.Dribble),
        IntoDefender(new Row(ID.DriveinCollide, "at a man who reaches for the ball")).Door(Rival, ID.Steal, true)
            .Plays("dribble_stuck").Then(ID.Dribble),
        IntoDefender(new Row(ID.Falldown, "at a high-class stance").Has(Rival, ID.HighclassDefstance), 1.6f, 8.2f).ByChance()
            .First(play => play.User.helper.CreateRune((int)MentorBehaviour.ID.DefstancePickupProb, 1, 0, 0))
            .Press(Rival, Keys.Guard, 1)
            .Plays("falldown_ground").BallTo(Rival),
        new Row(ID.StuckScreen).BallWith(Rival).At(Rival, 0, 7.55f, 180)
            .Door().Stick(Way.Left)
            .Plays("stuck_screen").Then(ID.CharacterMove)
            .Check(play => Assert.InRange(play.Now, 0.5, 0.6)),
        new Row(ID.DribbleCollision).At(Rival, 0, 8.5f, 180).OnlyOnline()
            .StickTo(Rival).When(ID.DribbleCollision).StickAtRest()
            .Plays("dribblecollision").Then(ID.Dribble),
        new Row(ID.Shoot, "pressed in a bump").At(Rival, 0, 8.5f, 180).OnlyOnline()
            .StickTo(Rival).When(ID.DribbleCollision).StickAtRest().Press(Keys.Shoot, 0.25)
            .Plays("jumpshot").BallTo(User),
        Stopped(new Row(ID.Shoot, "pressed as a drive is stopped")).Press(Keys.Shoot, 0.25)
            .Plays("jumpshot"),
        Stopped(new Row(ID.Pass, "pressed as a drive is stopped").At(Mate, 3, 6)).Press(Keys.Pass, 0.1)
            .Plays("pass").BallTo(Mate),
        new Row(ID.Keep, "after a bump, with the stick at rest")
            .Stick(Way.Right).Wait(0.3).StickAtRest().Wait(0.1).Do(play => Of<DribbleCollision>(play).StartPivot())
            .Wait(0.1).Do(play => Assert.Equal("keep", play.User.state.motionstate))
            .Plays("keep").BallTo(User),
        new Row(ID.DriveinCollide).Door()
            .Plays("dribble_stuck").Then(ID.Dribble),
        new Row(ID.CharacterMove, "around a team-mate").BallWith(Rival).At(0, 6).At(Mate, 0.2f, 7.5f)
            .Stick(Way.ToRim)
            .When(play => KeepsClear(play, Mate) && play.User.position.Z > 8.5f, "the way past"),
        new Row(ID.CharacterMove, "minding an opponent").BallWith(Rival).At(Rival, 0, 6).At(0, 9.5f)
            .Stick(Way.Back).When(play => play.User.state.motionstate == "defensive_check_front")
            .StickAtRest().When(play => play.User.state.motionstate == "defensive_check_stand")
            .Do(play => Assert.Equal(play[Rival].charID, play.User.state.lookTarget))
            .Stick(Way.ToRim).When(play => play.User.state.motionstate == "defensive_check_back")
            .When(play => play.User.state is { motionstate: "Move", lookTarget: 0 })
            .Do(play => Assert.InRange(Vector3.Distance(play.User.position, play[Rival].position), 3, 3.3f))
            .PlaysNoClip(),
        new Row(ID.ResultMove).Door().Stick(Way.Left).Wait(0.3)
            .Do(play => Assert.True(play.User.position.X < -1 && play.User.state.behaviour == ID.ResultMove))
            .Door(id: ID.Keep).Plays("draw"),
        new Row(ID.Ceremony).At(0, 4.5f).ByChance()
            .Door(id: ID.Shoot, isConfirmed: true).Press(Keys.Shoot).When(ID.Ceremony)
            .Do(play => Assert.False(play.User.input.moveEnable))
            .Do(play => Assert.Equal(play.User.Transform, CameraManager.Current.autoCam!.Target))
            .Plays("celebrate"),
    ];

    /// <summary>The smallest player runs head-on into the screen of the strongest.</summary>
    private static Row IntoScreen(ID action, string how)
        => new Row(action, how).BallWith(Rival2).At(Rival2, 3, 6).Is(User, 4).Is(Rival, 14).At(Rival, 0, 8.5f, 180)
            .ByChance()
            .Press(Rival, Keys.Drive).When(Rival, ID.OffenceScreen)
            .Do(play => play.Place(User, play[Rival].position + (play[Rival].Transform.Forward * 1.5f)))
            .StickTo(Rival).When(play => play.User.state.behaviour != ID.CharacterMove).StickAtRest();

    /// <summary>
    /// The defender steps in when the drive is under way: one who waits for it has his ankles broken.
    /// </summary>
    private static Row IntoDefender(Row row, float x = 1.4f, float z = 7.9f)
        => row.At(Rival, -3, 9).Stick(Way.Right).Wait(0.1).Press(Keys.Drive, 0.05).When(ID.Drivein).StickAtRest()
            .Wait(0.25).Do(play => play.Place(Rival, new Vector3(x, 0, z)));

    /// <summary>
    /// Goes on from IntoDefender until the collision has lasted 0.1 s, so that a button the caller
    /// adds is pressed while the drive is being stopped. The stick is already at rest by then,
    /// which leaves the button alone to decide what follows. Set positions on the row before
    /// passing it in, as the pass row does with Mate.
    /// </summary>
    private static Row Stopped(Row row) => IntoDefender(row).When(ID.DriveinCollide).Wait(0.1);

    /// <summary>
    /// Looks the behaviour up on the User, so StartFalldown or StartStun happens to him even where
    /// the rival is the argument. Call it inside a step, when there is a play to ask. The
    /// null-forgiving mark checks nothing: if the lookup gives null, the step fails at the first
    /// member used.
    /// </summary>
    private static T Of<T>(Rehearsal play)
        where T : CharacterBehaviour
        => play.User.skill.GetZanraBehaviour<T>()!;

    /// <summary>
    /// Finds the first sent state for the action and ignores later ones; the match is on behaviour
    /// alone, not on who sent it. First throws when there is none, so a missing record fails the
    /// check. Callers test IsOnline beforehand, and the short circuit keeps offline runs from
    /// getting here.
    /// </summary>
    private static CharacterState Record(Rehearsal play, ID action)
        => play.Sent.OfType<CharacterState>().First(record => record.behaviour == action);

    /// <summary>
    /// An assertion dressed as a condition: it throws when the two are too close and otherwise
    /// returns true, so it can stand inside a When. It must stay left of the &amp;&amp; there.
    /// Behind the Z test it would be skipped until he is already past 8.5, and the passing itself
    /// would go unwatched.
    /// </summary>
    private static bool KeepsClear(Rehearsal play, Who other)
    {
        // The team-mate stands at X 0.2 and the run starts at X 0, so a straight line to the rim
        // would pass him at 0.2, well under 0.45. The row therefore succeeds only if the path
        // bends.
        Assert.True(Vector3.Distance(play.User.position, play[other].position) > 0.45f, "He runs through him.");
        return true;
    }

    /// <summary>
    /// Runs 0.1 s before the ball would leave his hands, while he is in the air, and proves that
    /// the fall begins at his present height and not on the floor.
    /// </summary>
    private static void FallsFromWhereHeIs(Rehearsal play)
    {
        // Read before the fall starts, as there is nothing to compare with afterwards. The 0.1
        // minimum gives the last check its meaning: from 0.11, a drop to the floor within the one
        // frame is off by 0.11 and fails the 0.03 tolerance, while from 0 it would go unnoticed.
        float height = play.User.position.Y;
        Assert.True(height > 0.1f);
        Of<FalldownAir>(play).StartFalldownAir();
        play.Pass(1.0 / 60);
        Assert.Equal(height, play.User.position.Y, 0.03f);
    }
}
