using ID = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <summary>
/// A character's ratings as they count now: what it brought, and where this client decides everything also what
/// mentors, runes and buffs add. A match server has already added that.
/// </summary>
/// <param name="character">Whose ratings.</param>
public sealed class Dynamic_StatData(Character character)
{
    private readonly Character character = character;

    public float dunknLayup => ApplySpecificStat(ID.DunknLayupStat, Base.dunknLayup);

    public float near => ApplySpecificStat(ID.NearShotStat, Base.near);

    public float middle => ApplySpecificStat(ID.MiddleShotStat, Base.middle);

    public float threepoint => ApplySpecificStat(ID.ThreepointShotStat, Base.threepoint);

    public float steal => ApplySpecificStat(ID.StealStat, Base.steal);

    public float block => ApplySpecificStat(ID.BlockStat, Base.block);

    public float rebound => ApplySpecificStat(ID.ReboundStat, Base.rebound);

    public float power => ApplySpecificStat(ID.PowerStat, Base.power);

    public float dribble => ApplySpecificStat(ID.DribbleStat, Base.dribble);

    public float pass => ApplySpecificStat(ID.PassStat, Base.pass);

    public float jump => ApplySpecificStat(ID.JumpStat, Base.jump);

    public float run => ApplySpecificStat(ID.RunStat, Base.run);

    public float vimorGauge => ApplySpecificStat(ID.VimorGaugeStat, Base.vimorGauge);

    public float vimorRecovery => ApplySpecificStat(ID.VimorRecoveryStat, Base.vimorRecovery);

    private ZanraLobby2Game.StatData Base => character.stat.basedata;

    /// <summary>Writes all fourteen as they count at this moment, without making anything.</summary>
    public void CopyTo(Span<float> ratings)
    {
        ReadOnlySpan<float> now =
        [
            dunknLayup, near, middle, threepoint, steal, block, rebound, power, dribble, pass, jump, run, vimorGauge,
            vimorRecovery,
        ];
        now.CopyTo(ratings);
    }

    /// <summary>All fourteen as they count at this moment.</summary>
    public ZanraLobby2Game.StatData Now() => new(
        dunknLayup, near, middle, threepoint, steal, block, rebound, power, dribble, pass, jump, run, vimorGauge,
        vimorRecovery);

    public float ApplySpecificStat(ID id, float value)
        => character != null && GameModeHelper.decides ? character.GetApplySpecificStat(id, value) : value;
}
