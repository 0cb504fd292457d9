/*
 * Rehearses the defender's answers to a ball handler or a shooter: blocks, steals, stances and
 * dashes. Most rows start from Facing, which sets the two men opposite each other, or from
 * AgainstJumpShot, which adds a shot and stops at a chosen moment before the release. The row then
 * presses the defender's button and states the clip, the fate of the ball and what he does next.
 * Gives takes luck out of the outcome by handing the User a modifier, and has to come before the
 * press it is to influence.
 */
using System.Numerics;
using Sideline;
using Zanra;
using static Who;
using Cast = Config.CharacterData.ID;
using ID = Zanra.CharacterBehaviour.ID;
using Modifier = Zanra.MentorBehaviour.ID;

/// <summary>Blocks, steals and the defensive stances.</summary>
public sealed class DefenceRows : ActionTable<DefenceRows>
{
    /// <summary>
    /// The character who blocks in AgainstJumpShot and in the layup row; the Vault rows name
    /// another one afterwards.
    /// </summary>
    private const int Blocker = 33;
    /// <summary>
    /// Shoots in the TenacityBlock row, which cannot go on until his run to the rim has become a
    /// dunk.
    /// </summary>
    private const int Dunker = 23;

    /// <summary>
    /// In the row without a shot, the check comes 0.5 s after the first press and 0.1 s after the
    /// second. A second jump would restart state.time and leave about 0.1, so more than 0.4 proves
    /// there was one jump. The steal from too far still gets StealAbs, so that distance alone, 2
    /// instead of 1.2, explains the miss. In the automatic stance he must get from X 2 to within
    /// 0.4 of a spot 1.55 on the rim side of the handler.
    /// </summary>
    protected override Row[] Rows =>
    [
        AgainstJumpShot(ID.ShotBlock).Press(Keys.Shoot)
            .Plays("block_forward").Ball("is knocked away", IsKnockedAway),
        AgainstJumpShot(ID.ShotBlock, "that keeps the ball").Do(Gives(Modifier.BlockOwnPrb)).Press(Keys.Shoot)
            .Plays("block_catch").BallTo(User).Then(ID.Keep).OnlyAlone(),
        AgainstJumpShot(ID.ShotBlock, "that is tapped to a team-mate").Has(ID.SideBlock).At(Mate, 1.2f, 4.2f)
            .Press(Keys.Shoot)
            .BallTo(Mate).ByChance().OnlyAlone(),
        AgainstJumpShot(ID.ShotBlock, "of somebody who hangs on to his dunks").Has(Rival, ID.Tenacity)
            .Do(Gives(Modifier.TenacityPrb)).Press(Keys.Shoot)
            .Plays("block_forward").Ball("is knocked away", IsKnockedAway),
        new Row(ID.ShotBlock, "in the way of a layup").BallWith(Rival).At(Rival, 0, 9).At(User, 0, 10.6f, 180)
            .Is(User, Blocker).Do(Gives(Modifier.AllShotBlockAbs))
            .Door(Rival, ID.Layup, true).When(Rival, "ball_out", 0.44f).Press(Keys.Shoot)
            .Ball("is knocked away", IsKnockedAway),
        AgainstJumpShot(ID.ShotBlock, "after gathering", early: 0.55f).Do(_ => Gather()).Press(Keys.Shoot)
            .Plays("block_ready").Ball("is knocked away", IsKnockedAway),
        Facing(ID.ShotBlock, "without a shot").Press(Keys.Shoot, 0.1).Wait(0.4).Press(Keys.Shoot, 0.1).Wait(0.1)
            .Do(play => Assert.True(GameTime.local - play.User.state.time > 0.4f, "He jumps again in the air."))
            .Plays("block_forward").BallTo(Rival),
        AgainstJumpShot(ID.SideBlock, early: 0.1f).Press(Keys.Shoot)
            .Plays("block_side").ByChance(),
        AgainstJumpShot(ID.FastBlock, early: 0.25f).Door()
            .Plays("block_early").Ball("is knocked away", IsKnockedAway),
        AgainstJumpShot(ID.BlockAndCatch).Is(User, Cast.Vault).Press(Keys.Special)
            .Plays("block_catch").BallTo(User).Then(ID.Dribble),
        AgainstJumpShot(ID.BlockAndCatch, "too late for the plain clip", early: 0.19f).Is(User, Cast.Vault)
            .Press(Keys.Special)
            .Plays("block_catch_1").BallTo(User),
        new Row(ID.TenacityBlock).BallWith(Rival).Is(Rival, Dunker).At(Rival, 0, 9).At(User, 0.7f, 11.9f, 180)
            .Do(Gives(Modifier.TenacityBlockActiveProb))
            .Stick(Rival, Way.ToRim).Wait(0.2).Press(Rival, Keys.Shoot).When(Rival, ID.Dunk).StickAtRest(Rival)
            .When(Rival, "ball_out", 0.55f).Press(Keys.Shoot)
            .Plays("block_tenacity").Ball("is knocked away", IsKnockedAway).ByChance().OnlyAlone()
            .Check(play => Assert.NotNull(play.User.GetZanraBehaviour(ID.TenacityBlock)!.eventMaterial)),

        Facing(ID.Steal).Do(Gives(Modifier.StealAbs)).Press(Keys.Pass)
            .Plays("steal").Ball("is knocked away", IsKnockedAway),
        Facing(ID.Steal, "out of the stance").Do(Gives(Modifier.StealAbs))
            .Press(Keys.Guard, 2).When(ID.Defstance).Wait(0.2).Press(Keys.Pass)
            .Plays("steal").Ball("is knocked away", IsKnockedAway),
        Facing(ID.Steal, "that keeps the ball").Do(Gives(Modifier.PP_ProbStealOwn, 100))
            .Do(Gives(Modifier.StealAbs, 2)).Press(Keys.Pass)
            .BallTo(User).Then(ID.Keep),
        Facing(ID.Steal, "from too far").At(0, 8).Do(Gives(Modifier.StealAbs)).Press(Keys.Pass)
            .Check(play => Assert.Equal(play[Rival], play.Ball.owner)),
        Facing(ID.MoveSteal).At(0, 8.5f).Do(Gives(Modifier.MoveStealAbs))
            .StickTo(Rival).Wait(0.1).Press(Keys.Pass, 0.05).When(ID.MoveSteal).StickAtRest()
            .Plays("steal_forward").Ball("is knocked away", IsKnockedAway),
        Facing(ID.StealAndCatch).Is(User, Cast.Gecko).Press(Keys.Special)
            .Plays("steal_catch_vimor").BallTo(User).Then(ID.Dribble),
        new Row(ID.DefenseSteal).Is(User, Cast.Noodle).At(0, 8.6f)
            .Stick(Way.ToRim).Wait(0.2).Press(Keys.Special).StickAtRest()
            .Plays("spin_layup").BallIs(BallBehaviour.ID.SHOOT),

        Facing(ID.Defstance).Press(Keys.Guard, 0.6).Wait(0.1).Stick(Way.Left).Wait(0.4)
            .Do(play =>
            {
                // The check falls 0.5 s into a guard press of 0.6 s, so the stance is still held
                // and his eyes must stay on the handler while he sidesteps.
                Assert.Equal(play[Rival].charID, play.User.state.lookTarget);
                // Left is negative X: 0.4 s of stick must move him at least 0.3, but no more than
                // 2.
                Assert.InRange(play.User.position.X, -2, -0.3f);
            })
            .StickAtRest()
            .Plays("defenseex_normal").Then(ID.CharacterMove),
        Facing(ID.AutoDefstance).At(2, 7).Press(Keys.Drive, 1.5).Wait(1.4)
            .Do(play => Assert.True(VectorEx.DistanceYZero(play.User.position, new Vector3(0, 0, 7.55f)) < 0.4f))
            .Do(play => AssertSigns(play, true))
            .Plays("defense_chase").Then(ID.CharacterMove).Check(play => AssertSigns(play, false)),
        Facing(ID.Defstance, "that nobody holds").Door().Then(ID.CharacterMove),
        Facing(ID.AutoDefstance, "that nobody holds").Door().Then(ID.CharacterMove),
        Facing(ID.DefenseDash).At(2, 8).Stick(Way.Left).Press(Keys.Drive).When(ID.DefenseDash).StickAtRest()
            .Plays("defensedash").Check(play => Assert.True(play.User.position.X < 0.3f, "Running would be faster.")),
        Facing(ID.DefenseDash, "and a mark after it").At(-2, 9).StickTo(Rival).Press(Keys.Drive, 2).When(ID.DefenseDash)
            .When(ID.AutoDefstance).Plays("defensedash"),
        Facing(ID.DefenseDash, "at a shooter").At(0, 7.9f).Press(Rival, Keys.Shoot).When(Rival, "ball_out", 0.3f)
            .Stick(Way.Left).Press(Keys.Drive).When(ID.DefenseDash).StickAtRest()
            .Do(play => Assert.InRange(play.User.state.rootAnimScale?.z ?? 1, 0.3f, 0.75f)).Plays("defensedash"),
        new Row(ID.DefstancePickup).Door()
            .Plays("defstance_pickup").Then(ID.Keep).NotSent(),
    ];

    /// <summary>
    /// The handler stands at Z 6 and the User 1.2 nearer the rim, turned back towards him. A row
    /// that needs another distance calls At again.
    /// </summary>
    private static Row Facing(ID action, string how = "")
        => new Row(action, how).BallWith(Rival).At(Rival, 0, 6).At(User, 0, 7.2f, 180);

    /// <summary>
    /// Returns at the moment to press, counted in seconds before the ball is out. The default of
    /// 0.38 lies between the 0.32 and 0.46 that BlockTimingRows finds in time. The gathering row
    /// asks for 0.55, which is too early for a plain block there.
    /// </summary>
    private static Row AgainstJumpShot(ID action, string how = "", float early = 0.38f)
        => Facing(action, how).Is(User, Blocker).Do(Gives(Modifier.AllShotBlockAbs))
            .Press(Rival, Keys.Shoot).When(Rival, "ball_out", early);

    /// <summary>
    /// A loose ball is not enough: the User must also have been the last to have it, which rules
    /// out a ball the rival merely lost.
    /// </summary>
    private static bool IsKnockedAway(Rehearsal play)
        => play.Ball.state.behaviour == BallBehaviour.ID.PHYSICS && play.Ball.lastOwner == play.User;

    /// <summary>
    /// Only builds the step; the rune is created when the step runs, because there is no player
    /// before that. It goes to the User, whoever else the row is about.
    /// </summary>
    private static Action<Rehearsal> Gives(Modifier id, float value = 1)
        => play => play.User.helper.CreateRune((int)id, value, 0, 0);

    /// <summary>
    /// Needs nothing from the play, as both switches lie outside it, in Define and in the block
    /// table. The step must run before the press.
    /// </summary>
    private static void Gather()
    {
        // The table is searched by the text "ShotBlock", taken from the enum name; if no row is
        // found, the next line throws.
        Define.T2_BUILD = true;
        BlockSpeedControlTable.Find_block_type(nameof(ID.ShotBlock))!.enable_change = true;
    }

    /// <summary>
    /// The two signs hang on different men: the line on the defender, the mark on the handler's own
    /// AutoDefstance. Both must exist even when hidden, since a null fails the check for false as
    /// well.
    /// </summary>
    private static void AssertSigns(Rehearsal play, bool areShown)
    {
        Assert.Equal(areShown, play.User.skill.GetZanraBehaviour<AutoDefstance>()!.lineMachine!.Object.Active);
        Assert.Equal(areShown, play[Rival].skill.GetZanraBehaviour<AutoDefstance>()!.autoDefstanceMark!.Active);
    }
}
