using Zanra;
using static Who;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>Special moves, played by their own players out of a full gauge.</summary>
public sealed class SpecialMoveRows : ActionTable<SpecialMoveRows>
{
    protected override Row[] Rows =>
    [
        Shot(ID.VimorPhantomShot, 16, 7).Plays("vimor_phantomshot").Check(play => Assert.False(play.Ball.state.threePoint)),
        Shot(ID.VimorRoseShot, 18, 7).Plays("vimor_roseshot"),
        Shot(ID.VimorBlueRoseShot, 18, 9).Plays("vimor_roseshot"),
        Shot(ID.VimorThreePointRoseShot, 4, 4.6f).Plays("vimor_roseshot"),
        Buff(new Row(ID.VimorRageShot).Is(User, 27), CharacterBuff.ID.VimorRageShot),
        Buff(new Row(ID.VimorBBoom).Is(User, 25).BallWith(Mate), CharacterBuff.ID.VimorBBoom),
        Buff(new Row(ID.VimorDefenseBuff).Is(User, 13).BallWith(Rival), CharacterBuff.ID.VimorDefenseBuff),
        Buff(new Row(ID.VimorNancyTime).Is(User, 13).BallWith(Rival), CharacterBuff.ID.VimorNancyTime),
    ];

    private static Row Shot(ID id, int player, float z)
        => new Row(id).Is(User, player).At(0, z).Press(Keys.Special).SentBack().Check(PaysOnce);

    private static Row Buff(Row row, CharacterBuff.ID buff)
        => row.Press(Keys.Special).Wait(0.2).NeverRuns().BallAnywhere().Check(PaysOnce)
            .Check(play => Assert.Equal(!play.IsOnline, play.User.IsBuffActive(buff)))
            .Check(play => Assert.Equal(play.IsOnline, play.Sent.OfType<PendingActionPacket>().Any()));

    /// <summary>Alone, a shot's reward and a few seconds have come back by now; online only the server charges.</summary>
    private static void PaysOnce(Rehearsal play)
    {
        Vimor vimor = play.User.skill.vimor!;
        float left = vimor.maximum - (play.IsOnline ? 0 : vimor.current.consumption);
        Assert.InRange(vimor.gauge, left, left + 200);
    }
}
