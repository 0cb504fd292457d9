using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Contests for the ball.</content>
public sealed partial class CharacterStatistic
{
    /// <summary>The share of rebounds that one character wins against another.</summary>
    public static float GetReboundStatDiff(Character? a, Character? b)
    {
        if (a == null || b == null)
        {
            return 1;
        }

        // Whoever is so far behind that the formula has no answer wins none.
        float lead = a.stat.data.rebound - b.stat.data.rebound;
        StatSetTable.Row row = StatSetTable.rebound!;
        float scale = lead + row.reboundRevision;
        return lead == 0 ? 0.5f
            : scale <= 0 ? 0
            : MathF.Max(0, (1 + (row.maxReboundProb * lead / scale)) * 0.5f);
    }

    /// <summary>How far the character reaches for a rebound, in metres.</summary>
    public float GetReboundDistance(ID id, bool ignoreLog = true)
    {
        using IgnorePercentLog scope = new(ignoreLog);
        float rating = data.rebound;
        if (id == ID.Chipout)
        {
            rating = (rating * (1 + global.Chipout_Bonus_PER)) + global.Chipout_Bonus_ABS;
        }

        return (character.charSet!.height * reboundRow.char_height_Multi * 0.01f)
            + reboundRow.char_height_add
            + (Curve(reboundRow, rating) * reboundRow.rebound_RangeGrowth)
            + (Curve(jumpRow, data.jump) * jumpRow.rebound_RangeGrowth);
    }

    /// <summary>A player's chance in percent of holding on to a rebound.</summary>
    public float GetReboundPercent(Character character, bool ignoreLog = true)
    {
        using IgnorePercentLog scope = new(ignoreLog);
        float worth = Curve(reboundRow, character.stat.data.rebound);
        return ((worth / (worth + 350)) + 0.8f) * 100;
    }

    /// <summary>By how many points of power and rebound rating an opponent is ahead of the character.</summary>
    public float GetReboundPowerDiff(Character opponent)
        => opponent.stat.data.power + opponent.stat.data.rebound - (data.power + data.rebound);
}
