/*
 * Tells, as a table of scripted plays, which dunk, layup or put-back comes out of a given spot,
 * stick and press, and that the ball is really at the rim when it is let go. The private builders
 * bring the player as far as the decisive press, and BallMeetsRim then runs the clock to the
 * release and measures. Put-backs and lobs are timed from the ball's own flight, so their times
 * can be asked for only once the ball is in its SHOOT state. The lob rows also watch the light on
 * the shoot button, which is wired up before the lob is thrown.
 */
using System.Numerics;
using Zanra;
using static Who;
using Cast = Config.CharacterData.ID;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>The dunks and layups that must be learned, and the ways to score with a ball that is in the air.</summary>
public sealed class RimRows : ActionTable<RimRows>
{
    private const int Centre = 14;
    /// <summary>
    /// Not the id that PassRows calls Guard, which is 4; the two are set apart from each other.
    /// </summary>
    private const int Guard = 2;
    private const int PowerForward = 13;

    /// <summary>Most misses come off the ring too far or too low to be thrown down again.</summary>
    private const string NearMiss = "shoot_112_f07_long";

    /// <summary>
    /// The near dunk is probed from both sides: allowed at z 10.2, refused at 10 and at 12.6. The
    /// lob rows vary the distance to the rim: from 0.3 he sees the light and dunks, from 1.7
    /// standing still he gets no light, from 2.5 he dunks only by running in, and from 3.5 he jumps
    /// for nothing. In the refused dunk the clip is still the dunk after 0.15 seconds; 0.2 later it
    /// must be the failed one online and must not be offline, with him in the air both times.
    /// </summary>
    protected override Row[] Rows =>
    [
        new Row(ID.DirectDunk).At(0, 7.6f).Is(User, Guard).NeverRuns()
            .Stick(Way.ToRim).Wait(0.1).Do(play => Assert.Equal(100, play.User.skill.GetInvokePercent(ID.Dunk)))
            .Door().Wait(0.1)
            .Check(play => Assert.Equal("dunk_farBasic", play.User.state.motionstate)),
        new Row(ID.DirectNearDunk).At(0, 10.2f).NeverRuns()
            .Check(play => Assert.True(play.User.skill.CanZanraBehaviour(ID.DirectNearDunk)))
            .Check(play => Assert.False(CanAt(play, ID.DirectNearDunk, 0, 10)))
            .Check(play => Assert.False(CanAt(play, ID.DirectNearDunk, 0, 12.6f))),
        UnderBoard(new Row(ID.UnderBasketDunk), 0.6f, 12.6f).Plays("underbasketdunk"),
        UnderBoard(new Row(ID.UnderBasketDunk, "that is bad, but a match's first"), 0.6f, 12.6f)
            .First(play => play.User.helper.CreateRune((int)MentorBehaviour.ID.NearDunkAbs, -1, 0, 0))
            .Check(play => Assert.True(play.Ball.Find(BallBehaviour.ID.SHOOT)!.goalIn)),
        UnderBoard(new Row(ID.UnderBasketDunk, "at level 5").Has(ID.UnderBasketDunk, 5), -0.3f, 11.9f)
            .Plays("underbasketdunk_lv2"),
        Soaring(ID.OverdribbleAndDunk, -30, "to the left").Is(User, Cast.Mirage).Plays("overdribbleanddunk_left"),
        Soaring(ID.OverdribbleAndDunk, 30, "to the right").Is(User, Cast.Mirage).Plays("overdribbleanddunk_right"),
        Soaring(ID.OnemanAlleyoop, Way.ToRim).Is(User, Cast.Kite).Plays("overdribbleanddunk"),
        Driving(new Row(ID.DriveinLayup).At(1, 8.6f), Way.Right).Plays("driveinlayup_right"),
        Driving(new Row(ID.DriveinLayup, "at level 5").At(-1, 8.6f).Has(ID.DriveinLayup, 5), Way.Left)
            .Plays("driveinlayup_left_lv2"),
        Driving(new Row(ID.DriveinLayup, "by who can turn back, too").At(1, 8.6f).Has(ID.ReturnDrive), Way.Right)
            .Plays("driveinlayup_right"),
        Faking(10.2f, "near"),
        Faking(7.6f, "far").Is(User, PowerForward),
        PuttingBack(new Row(ID.TabDunk)).Do(BallMeetsRim).Plays("dunk_tabdunk"),
        new Row(ID.TipIn, "out of reach").BallWith(Mate).At(Mate, 0, 7).At(5, 9)
            .NeverServed("Online nobody jumps for a ball that he cannot reach.")
            .Throw().When(play => GameTime.local > play.Ball.state.time + LastRim(play), "the rim").Door()
            .Plays("rebound").BallAnywhere()
            .Check(play => Assert.NotEqual(play.User, play.Ball.lastOwner)),
        PuttingBack(new Row(ID.TipIn)).Plays("tipin_shoot"),
        Lobbed(new Row(ID.AlleyoopDunk))
            .When(play => play.User.skill.GetZanraBehaviour<AlleyoopDunk>()!.CanAlleyoopDunkAI(), "the lob")
            .Press(Keys.Shoot, 0.05).Do(BallMeetsRim)
            .Plays("dunk_alleyoop"),
        Lobbed(new Row(ID.AlleyoopDunk, "after an early press"))
            .When(play => GameTime.local > Lob(play).Catch - 0.2f, "the lob").Press(Keys.Shoot, 0.05)
            .When(ID.AlleyoopDunk).Do(BallMeetsRim)
            .Plays("dunk_alleyoop"),
        Lobbed(new Row(ID.Rebound, "after a lob that he let go"))
            .NeverServed("The ball is handed on in the middle, which only single play can do.")
            .When(play => GameTime.local > Lob(play).Catch - 0.2f, "the lob").Press(Keys.Shoot, 0.05).Wait(0.05)
            .Do(play => play.Place(User, new Vector3(4, 0, 5))).When(play => GameTime.local > Lob(play).Rim, "its end")
            .Wait(0.1).Do(play => play.Match.GiveBall(play[Mate])).Wait(0.2)
            .Throw().UnderRebound().Press(Keys.Shoot, 0.05)
            .Plays("rebound").BallTo(User),
        Lobbed(new Row(ID.AlleyoopDunk, "lights the shoot button")).NeverRuns()
            .Do(_ => Assert.False(IsShootButtonLit))
            .When(_ => IsShootButtonLit, "the light").Wait(1).Check(_ => Assert.False(IsShootButtonLit)),
        Lobbed(new Row(ID.AlleyoopDunk, "promises nothing out of reach"), away: 1.7f).NeverRuns()
            .When(play => GameTime.local > Lob(play).Rim - 0.05f, "the rim").Check(_ => Assert.False(IsShootButtonLit)),
        Lobbed(new Row(ID.AlleyoopDunk, "of who sees the light, and presses"), away: 0.3f)
            .When(play => GameTime.local > Lob(play).Catch - 0.5f, "the lob").Do(_ => Assert.True(IsShootButtonLit))
            .Press(Keys.Shoot, 0.1).When(ID.AlleyoopDunk)
            .Do(BallMeetsRim).Plays("dunk_alleyoop"),
        Lobbed(new Row(ID.AlleyoopDunk, "of who holds the button and runs under the ring"), away: 2.5f)
            .Stick(Way.ToRim).Press(Keys.Shoot, 3).Wait(0.4).StickAtRest().When(ID.AlleyoopDunk).Do(BallMeetsRim)
            .Plays("dunk_alleyoop"),
        Lobbed(new Row(ID.AlleyoopDunk, "that a server refuses"))
            .When(_ => IsShootButtonLit, "the light").Press(Keys.Shoot, 0.05).When(ID.AlleyoopDunk)
            .Do(_ => Assert.False(IsShootButtonLit))
            .Do(play => play.Refuse()).Wait(0.15)
            .Do(play => Assert.Equal("dunk_alleyoop", play.User.state.motionstate)).Wait(0.2)
            .Do(play => Assert.Equal(play.IsOnline, play.User.state.motionstate == "dunk_alleyoop_fail"))
            .Do(play => Assert.True(play.User.position.Y > 0.4f))
            .BallAnywhere(),
        Lobbed(new Row(ID.Rebound, "of a guard who holds the button under a lob")).Is(User, Guard)
            .UnderRebound().Press(Keys.Shoot, 3).Plays("rebound").BallTo(User),
        Lobbed(new Row(ID.Rebound, "of a lob that nobody dunks")).UnderRebound().Press(Keys.Shoot, 0.05)
            .Plays("rebound").BallTo(User),
        Lobbed(new Row(ID.AlleyoopDunk, "out of reach"), away: 3.5f)
            .When(play => GameTime.local > Lob(play).Catch, "the lob").Press(Keys.Shoot, 0.05)
            .Plays("rebound_front").BallAnywhere()
            .Check(play => Assert.NotEqual(play.User, play.Ball.lastOwner)),
    ];

    /// <summary>
    /// Works only after WireShootButton has run for the match, since the highlight may be null
    /// until then.
    /// </summary>
    private static bool IsShootButtonLit => UIControlButton.circleButton!.highlight!.Active;

    /// <summary>A team gets the light only if one of it has the lob pass.</summary>
    private static void WireShootButton(Rehearsal play)
    {
        // Creates the light, and fails here with a plain reason instead of later in a row that
        // waits for it.
        Assert.True(UIControlButton.circleButton!.InitializeHighlight());
        // Fills the hook only if nobody has, so a handler that is already there stays.
        CharacterMove.OnButtonHighlight ??= UIControlButton.circleButton.SetActiveHighlight;
    }

    /// <summary>
    /// Throws if the ball's state is no lob. Lobbed waits for SHOOT before a row's own steps, and
    /// they may ask from then on.
    /// </summary>
    private static LobTimes Lob(Rehearsal play) => LobTimes.Of(play.Ball.state)!.Value;

    /// <summary>
    /// Moves the user for good and does not put him back, so a check that needs the row's starting
    /// place must come before it.
    /// </summary>
    private static bool CanAt(Rehearsal play, ID id, float x, float z)
    {
        play.Place(User, new Vector3(x, 0, z));
        return play.User.skill.CanZanraBehaviour(id);
    }

    /// <summary>The dunker has the ball, and his stretched jump takes it to the rim.</summary>
    private static void BallMeetsRim(Rehearsal play)
    {
        // Stops at the last moment before the release, when 0.02 seconds or less are left, because
        // afterwards the ball is on its own way.
        play.PassUntil(() => play.SecondsTo(User, CharAnimEvents.ballOut) <= 0.02f, 2, "the release");
        // The jump is stretched to fit the distance, and a wrong stretch shows here as a ball let
        // go more than 0.45 from the rim.
        Assert.InRange(Vector3.Distance(play.Ball.position, Basket.Rim), 0, 0.45f);
        Assert.Equal(play.User, play.Ball.lastOwner);
    }

    /// <summary>
    /// He is steered towards smaller z, against the direction in which other rows run to the rim,
    /// because he starts beyond it and has to come back under it. The stick rests only after the
    /// release has been measured.
    /// </summary>
    private static Row UnderBoard(Row row, float x, float z)
        => row.At(x, z).Do(play => play.Steer(User, -Vector3.UnitZ)).Wait(0.05).Press(Keys.Shoot).Do(BallMeetsRim)
            .StickAtRest();

    /// <summary>
    /// The same jump from z 7.6 with only the stick changed: -30 must give the left clip, 30 the
    /// right one and Way.ToRim the middle one. The release is measured for all three.
    /// </summary>
    private static Row Soaring(ID id, float way, string how = "")
        => new Row(id, how).At(0, 7.6f).Stick(way).Wait(0.1).Press(Keys.Special).Do(BallMeetsRim).StickAtRest();

    /// <summary>
    /// Guard is timed from the drive's cancel event, 0.03 seconds after it, and not from the key
    /// press, so that it comes when the drive may be broken off. The side of the stick must agree
    /// with the side of the clip that the row expects.
    /// </summary>
    private static Row Driving(Row row, float way)
        => row.Stick(way).Wait(0.1).Press(Keys.Drive, 0.05).When(ID.Drivein).StickAtRest()
            .When(CharAnimEvents.cancel).Wait(0.03).Press(Keys.Guard);

    /// <summary>
    /// The second shoot press, 0.3 seconds after the first, turns the dunk into a layup in the air.
    /// The row stops 0.03 seconds before the cancel event, to watch the change of clip.
    /// </summary>
    private static Row Faking(float z, string how)
        => new Row(ID.DunkFakeLayup, how).At(0, z)
            .Stick(Way.ToRim).Wait(0.1).Press(Keys.Shoot, 0.1).Wait(0.3).Press(Keys.Shoot, 0.1).StickAtRest()
            .When(CharAnimEvents.cancel, early: 0.03f)
            .Do(play =>
            {
                float height = play.User.position.Y;
                // Carries him over the event, from 0.03 seconds before it to about 0.04 after.
                play.Pass(0.07);
                // He may not sink at the change, nor leap: from a height of 1.0 he must end
                // between 1.0 and 1.45.
                Assert.InRange(play.User.position.Y, height, height + 0.45f);
            })
            .Plays("dunkfakelayup").ByChance();

    /// <summary>
    /// The miss is pinned to NearMiss only while the shot is chosen; the search is turned on again
    /// once it flies, or later shots would be bound to it too. He is put where the ball will be
    /// 0.25 seconds after its last touch of the ring. With a shot at 20.0 and a last touch at 1.4,
    /// that is its place at 21.65, and the first press comes just after 21.1. Two short presses
    /// follow each other, 0.1 seconds apart.
    /// </summary>
    private static Row PuttingBack(Row row)
        => row.Is(User, Centre).BallWith(Mate).At(Mate, 0, 7).At(3, 9)
            .Do(play => play.Match.Manager.animationContainer.DisableBallAnimFind(NearMiss))
            .Throw().When(BallBehaviour.ID.SHOOT)
            .Do(play => play.Match.Manager.animationContainer.EnableBallAnimFind())
            .Do(play => play.Place(User, play.Flight.GetPosition(LastRim(play) + 0.25f)))
            .When(play => GameTime.local > play.Ball.state.time + LastRim(play) - 0.3f, "the rim")
            .Press(Keys.Shoot, 0.04).Wait(0.1).Press(Keys.Shoot, 0.04);

    /// <summary>
    /// Counted from the start of the flight, so callers add the ball's state time to compare it
    /// with the clock. A flight that does not touch the ring has no such event and makes this
    /// throw.
    /// </summary>
    private static float LastRim(Rehearsal play) => play.Flight.FindEventLast(BallAnimation.Event.RimCollision)!.time;

    /// <summary>
    /// He stands away units short of the rim, in line with the passer at z 6.5. The button is wired
    /// before the lob, so that its light cannot be missed, and the wait for SHOOT makes Lob usable
    /// in the steps that a row adds.
    /// </summary>
    private static Row Lobbed(Row row, float away = 1.2f)
        => row.Is(User, Centre).BallWith(Mate).At(Mate, 0, 6.5f).At(0, Basket.Rim.Z - away)
            .Do(WireShootButton).Do(play => play.Lob()).When(BallBehaviour.ID.SHOOT);
}
