using Zanra;
using static Who;
using Cast = Config.CharacterData.ID;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>Special moves, played by their own players out of a full gauge.</summary>
public sealed class SpecialMoveRows : ActionTable<SpecialMoveRows>
{
    protected override Row[] Rows =>
    [
        Shot(ID.VimorPhantomShot, Cast.Lantern, 7).Plays("vimor_phantomshot")
            .Check(play => Assert.False(play.Ball.state.threePoint)),
        Shot(ID.VimorRoseShot, 18, 7).Plays("vimor_roseshot"),
        Shot(ID.VimorBlueRoseShot, 18, 9).Plays("vimor_roseshot"),
        Shot(ID.VimorThreePointRoseShot, 4, 4.6f).Plays("vimor_roseshot"),
        Leap(ID.VimorMeteorJam, 29, 4.1f).Plays("vimor_meteorjam").Check(CountsThree),
        Leap(ID.VimorSkyDunk, 5, 7).Plays("vimor_skydunk"),
        Leap(ID.VimorDivingDunk, 30, 8.2f).Plays("vimor_diving_dunk"),
        new Row(ID.DivingDunkTenacity, "out of a blocked dive").Is(User, 30).At(0, 8.2f).At(Rival, 0.3f, 12.1f, 180)
            .Do(play => play[Rival].helper.CreateRune((int)MentorBehaviour.ID.AllShotBlockAbs, 5, 0, 0))
            .Stick(Way.ToRim).Wait(0.1).Press(Keys.Special).When(ID.VimorDivingDunk).StickAtRest()
            .When("ball_out", 0.52f).Press(Rival, Keys.Shoot)
            .Plays("vimor_diving_dunk_tenacity").ByChance().OnlyAlone(),
        new Row(ID.VimorTabDunk).Is(User, 36).BallWith(Mate).At(Mate, 0, 7).At(1, 10.8f).Throw().UnderRebound()
            .When(play => play.User.skill.vimor!.ready, "the button's light").Press(Keys.Special)
            .Plays("vimor_tabdunk").ByChance()
            .Ball("is dunked", play => play.Ball.state is { charBehaviour: ID.VimorTabDunk, goalIn: true }),
        Block(ID.VimorPowerBlock, 33, early: 0.5f).Plays("vimor_power_block_02").BallIs(BallBehaviour.ID.PHYSICS),
        Block(ID.VimorPowerBlock, 33, early: 0.22f).Plays("vimor_power_block_01").BallIs(BallBehaviour.ID.PHYSICS),
        Block(ID.VimorExBlockAndCatch, 23, early: 0.5f).Plays("vimor_ex_block_catch_2").BallTo(User).Then(ID.Dribble),
        Buff(new Row(ID.VimorRageShot).Is(User, 27), CharacterBuff.ID.VimorRageShot),
        Buff(new Row(ID.VimorBBoom).Is(User, 25).BallWith(Mate), CharacterBuff.ID.VimorBBoom),
        Buff(new Row(ID.VimorDefenseBuff).Is(User, 13).BallWith(Rival), CharacterBuff.ID.VimorDefenseBuff),
        Buff(new Row(ID.VimorNancyTime).Is(User, 13).BallWith(Rival), CharacterBuff.ID.VimorNancyTime),
    ];

    private static Row Shot(ID id, int player, float z)
        => new Row(id).Is(User, player).At(0, z).Press(Keys.Special);

    private static Row Leap(ID id, int player, float z)
        => new Row(id).Is(User, player).At(0, z).Stick(Way.ToRim).Wait(0.1).Press(Keys.Special).When(id).StickAtRest();

    /// <summary>From farther away than a plain block reaches.</summary>
    private static Row Block(ID id, int player, float early)
        => new Row(id, $"{early} s before the release").Is(User, player).BallWith(Rival).At(Rival, 0, 6)
            .At(User, 0, 8.3f, 180)
            .Do(play => play.User.helper.CreateRune((int)MentorBehaviour.ID.AllShotBlockAbs, 1, 0, 0))
            .Press(Rival, Keys.Shoot).When(Rival, "ball_out", early).Press(Keys.Special);

    private static void CountsThree(Rehearsal play) => Assert.True(play.Ball.state.threePoint);

    private static Row Buff(Row row, CharacterBuff.ID buff)
        => row.Press(Keys.Special).Wait(0.2).NeverRuns().BallAnywhere()
            .Check(play => Assert.Equal(!play.IsOnline, play.User.IsBuffActive(buff)))
            .Check(play => Assert.Equal(play.IsOnline, play.Sent.OfType<PendingActionPacket>().Any()));
}
