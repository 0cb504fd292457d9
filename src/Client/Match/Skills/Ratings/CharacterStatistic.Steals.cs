using ID = Zanra.CharacterBehaviour.ID;
using Modifier = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <content>The chances of taking the ball from a dribbler.</content>
public sealed partial class CharacterStatistic
{
    /// <summary>What is left of a steal's chance when the holder's body is between the stealer and the ball.</summary>
    private const float ShieldedShare = 0.6f;

    /// <summary>How much easier the ball is taken from a player who has just landed with it.</summary>
    private const float OverheadShare = 1.5f;

    /// <summary>The chance of a steal in percent, with the steal's own bonuses: by a share, and by points.</summary>
    public float GetStealPercent(Character? dribbler, float prbSum = 0, float absSum = 0, bool ignoreLog = true)
    {
        if (dribbler == null)
        {
            return 0;
        }

        using IgnorePercentLog scope = new(ignoreLog);
        float attack = Modify(character, Modifier.StealAbs) + absSum
            + ((1 + Modify(character, Modifier.StealPrb) + prbSum)
                * Curve(stealRow, data.steal) * stealRow.steal_probRevision);
        float guard = Modify(dribbler, Modifier.StealDefenceAbs)
            + ((1 + Modify(dribbler, Modifier.StealDefencePrb))
                * Curve(dribbleRow, dribbler.stat.data.dribble) * dribbleRow.steal_probRevision);
        float ratio = MathF.Max(Define.STEAL_PERCENT_RATIO_MIN, attack + stealRow.steal_defProb - guard);
        int misses = character.helper.GetSynergyStack(
            Modifier.Synergy_Surprise, CharacterHelper.SynergyStack.StealFailedCount);
        ratio = AdjustStealPercent(ratio, dribbler, true) + (misses * Modify(character, Modifier.Synergy_Surprise));
        return MathF.Max(Define.STEAL_PERCENT_MIN, statuesEffect.ModifiedByStatuesEffect(ratio * 100));
    }

    /// <summary>
    /// Changes the chance of a steal, as a share of 1, by how long the dribbler has held the ball and stood still, and
    /// by the side that the stealer comes from.
    /// </summary>
    public float AdjustStealPercent(float percent, Character dribbler, bool ignoreLog)
    {
        using IgnorePercentLog scope = new(ignoreLog);
        float held = dribbler.timeSinceBallOwned;
        if (held >= 3)
        {
            percent = ((held - 2) * 0.01f) + ((1 + ((held - 2) * Define.STEAL_PERCENT_BALLOWNED_MUL)) * percent);
        }

        float stood = dribbler.timeSinceMoveStop;
        if (stood > 0 && held > 0)
        {
            percent = (percent * (1 + (stood * Define.STEAL_PERCENT_MOVESTOP_MUL_1)))
                + (stood * Define.STEAL_PERCENT_MOVESTOP_MUL_2 * 0.01f);
        }

        ID action = dribbler.currentBehaviour?.charBehavID ?? ID.None;
        return action == ID.DriveinFake
            ? percent + (SkillProbTable.Find_ZanraMessage((int)action)?.stealProb ?? 0)
            : percent * ShareOfSide(dribbler, action);
    }

    /// <summary>The chance in percent of a steal that keeps the ball, as the computer's players reckon it.</summary>
    public float GetStealAndCatchPercent(Character? dribbler) => dribbler == null ? 0 : 10;

    private float ShareOfSide(Character dribbler, ID action)
    {
        float bearing = VectorEx.Angle0to360(VectorEx.FromYaw(dribbler.yaw), character.position - dribbler.position);
        float offFront = bearing > 180 ? 360 - bearing : bearing;
        bool isOnBallSide = dribbler.Known.IsRightHanded == (bearing <= 180);
        return action switch
        {
            ID.Keep => offFront < Define.STEAL_PERCENT_KEEP_ANGLE ? 1 : ShieldedShare,
            ID.Dribble or ID.Drivein or ID.Crossover or ID.CrossoverBack or ID.DriveinFakeBack
                => isOnBallSide && offFront < Define.STEAL_PERCENT_DRIBBLE_ANGLE ? 1 : ShieldedShare,
            ID.Postup or ID.Postspin => offFront < Define.STEAL_PERCENT_POSTUP_ANGLE
                ? Define.STEAL_POST_UP_FRONT_SCALE_FACTOR
                : Define.STEAL_POST_UP_BEHIND_SCALE_FACTOR,
            ID.Receive when Steal.IsCatchingOverhead(dribbler)
                && dribbler.currentBehaviour is Receive { isJumping: false }
                => offFront < Define.STEAL_PERCENT_RECEIVE_ANGLE ? OverheadShare : ShieldedShare,
            _ => 1,
        };
    }
}
