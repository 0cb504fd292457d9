using System.Numerics;
using Sideline;
using Mentor = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <content>Nice passes, long passes that are dropped, and where a dropped ball goes.</content>
public partial class Pass
{
    /// <summary>How fast a long pass that is dropped goes on.</summary>
    private const float LongPassMissSpeed = 3;

    /// <summary>A pass to a free team-mate may be a nice one, after which he shoots better for a while.</summary>
    public virtual bool CheckNicePass(Character receiver)
    {
        float distance = VectorEx.DistanceYZero(position, receiver.position);
        if (GameModeHelper.isTraining || isLongDistance(distance)
            || distance is < NICE_PASS_MIN_DIST or >= NICE_PASS_MAX_DIST)
        {
            return false;
        }

        float skill = character.stat.data.pass;
        if (passRow is { } row
            && IsGuarded(receiver, row.nicepass_defInvokeRange - (skill * row.nicepass_rangeDecrease)))
        {
            return false;
        }

        float chance = character.GetApplySpecificStat(Mentor.NicePassAbs, 0)
            + ((1 + character.GetApplySpecificStat(Mentor.NicePassPrb, 0))
                * ((passRow?.min ?? 0) + (skill * (passRow?.growthPerOne ?? 0) * 0.01f)));
        return !GameModeHelper.decides || RandomEx.Percent(100 * chance);
    }

    /// <summary>What a nice pass gives the receiver.</summary>
    public virtual void SendNicePass(out bool nicePass, out float nicePassPercent, out float nicePassDuration)
    {
        float value = PassValue(character);
        nicePass = true;
        nicePassPercent = (value * (passRow?.nicepass_shootProbGrowth ?? 0))
            + character.GetApplySpecificStat(Mentor.PP_NicePassBonus, 0);
        nicePassDuration = (passRow?.nicepass_defRemainTime ?? 0) + (value * (passRow?.nicepass_remainTimeGrowth ?? 0))
            + character.GetApplySpecificStat(Mentor.NicePassDuration, 0)
            + character.GetApplySpecificStat(Mentor.PP_NicePassDuration, 0);
    }

    /// <summary>Whether the receiver holds on to a long pass.</summary>
    public bool CheckLongPassSuccess(Character receiver)
    {
        if (receiver.helper.synergy?.ContainsMentorBehaviour(Mentor.Synergy_NiceCatch) == true)
        {
            return true;
        }

        if (passRow is not { } row || jumpRow is not { } jump)
        {
            return true;
        }

        float distance = VectorEx.DistanceYZero(position, receiver.position);
        return !RandomEx.Percent(100
            * (((distance - row.pass_setLongPass) * row.pass_failPerMeter) + row.pass_defFailProb
            - ((Value(jump, receiver.stat.data.jump) * jump.pass_resFail)
                + (PassValue(character) * row.pass_resFail))));
    }

    /// <summary>Decides where the ball goes should the receiver drop it.</summary>
    public void CalculateLooseBallVelocity(Character receiver, bool singlePass)
    {
        if (InterCepterID != 0 && singlePass)
        {
            return;
        }

        Vector3 direction = VectorEx.Normalize((receiver.position - position).YZero());
        Vector3 velocity = state.isLongPass
            ? direction * LongPassMissSpeed
            : VectorEx.LocalToWorldVector(
                Chance.Play.Range(Define.PASS_MISS_RANGE_MIN, Define.PASS_MISS_RANGE_MAX), direction)
                * Chance.Play.Range(Define.PASS_MISS_POWER_MIN, Define.PASS_MISS_POWER_MAX);
        state.ballVelocity = velocity;
        receiver.state.ballVelocity = velocity;
        receiver.slip = velocity;
    }

    public void ReduceLongPassSynergyStack()
    {
        if (longPassSynergyActivated && character.helper.synergyStackDic is { } stacks)
        {
            int left = stacks.GetValueOrDefault(CharacterHelper.SynergyStack.LongPassCount);
            stacks[CharacterHelper.SynergyStack.LongPassCount] = Math.Max(0, left - 1);
        }

        longPassSynergyActivated = false;
    }

    private static bool IsGuarded(Character receiver, float range)
    {
        foreach (Character other in Character.GetAll())
        {
            if (!other.IsAttackTeam() && VectorEx.DistanceYZero(other.position, receiver.position) < range)
            {
                return true;
            }
        }

        return false;
    }
}
