/*
 * Decides whether an opponent takes the pass, and which one. CheckInterCept first rolls the
 * passer's gift, then lets FindIntercepter pick the opponent closest to the straight way between
 * passer and receiver, and last rolls that one's chance. Take leaves the choice in InterCepterID
 * and IntercepterBehavID, which can still name an opponent when CheckInterCept answers false, so
 * callers go by the answer. Prepare calls this before GetPassData, because SelectPassType reads
 * isFoundIntercepter.
 */
using System.Numerics;
using Sideline;
using Mentor = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <content>Whether an opponent gets a hand on the pass.</content>
public partial class Pass
{
    /// <summary>Who stands closer to the passer than this has no time to reach.</summary>
    internal const float ShortestWay = 2;

    /// <summary>Looks for the opponent closest to the ball's way and decides whether he gets it.</summary>
    public virtual bool CheckInterCept(Character receiver, out bool interceptResistPassActivated)
    {
        interceptResistPassActivated = ResistsInterception(receiver);
        if (interceptResistPassActivated || !FindIntercepter(receiver)
            || Character.GetByID(InterCepterID) is not { } intercepter)
        {
            return false;
        }

        // The drill for this catch skips cooldown, distance and dice, and is asked before
        // IgnoreIntercept, so it wins over a training that ignores interceptions.
        if (trainedAction == ID.InterceptCatch)
        {
            IntercepterBehavID = ID.InterceptCatch;
            return true;
        }

        if (training?.IgnoreIntercept() == true)
        {
            return false;
        }

        // This catch was settled by radius and position in FindIntercepter; neither cooldown, long
        // distance nor dice can stop it.
        if (IntercepterBehavID == ID.VimorInterceptCatch)
        {
            return true;
        }

        bool isResting = intercepter.skill.cooldownTime?.IsWaitingCooldown(ID.Intercept, out _, true) == true
            && !IgnoreInterceptCooldown(intercepter);
        // A long pass can't be taken by an ordinary interception, unless a synergy makes
        // isLongDistance answer false. The dice come last and are rolled only if nothing else
        // rules him out.
        return !isResting
            && !isLongDistance(VectorEx.DistanceYZero(position, receiver.position))
            && RandomEx.Percent(InterceptPercent(intercepter));
    }

    /// <summary>A passer with the gift throws past everybody now and then.</summary>
    public bool CanUseInterceptResistPass(Character receiver)
    {
        float distance = VectorEx.DistanceYZero(position, receiver.position);
        if (!GameModeHelper.decides
            || distance <= Define.INTERCEPT_RESIST_PASS_MIN || distance >= Define.DISTANCE_LONGPASS
            || skill.GetZanraBehaviour(ID.InterceptResistPass) == null
            || skill.cooldownTime?.IsWaitingCooldown(ID.InterceptResistPass, out _, false) == true)
        {
            return false;
        }

        // The statistic is a share, so 0.15 gives 15 percent. The cooldown isn't started here but
        // in ResistsInterception.
        bool succeeds = trainedAction == ID.InterceptResistPass
            || RandomEx.Percent(character.GetApplySpecificStat(Mentor.InterceptResistPassAbs, 0) * 100);
        if (succeeds)
        {
            ReportSkill(ID.InterceptResistPass);
        }

        return succeeds;
    }

    public bool IgnoreInterceptCooldown(Character? interceptor)
        => interceptor != null
            && (interceptor.IsBuffActive(CharacterBuff.ID.VimorDefenseBuff)
                || interceptor.IsBuffActive(CharacterBuff.ID.VimorNancyTime));

    /// <summary>The distance from a point to a way; 0 for a point beside neither.</summary>
    public float GetDistPointToLine(Vector3 point, Vector3 start, Vector3 end)
    {
        Vector3 way = end - start;
        float length = way.LengthSquared();
        // The share of the way at which the point lies. From (0,0,0) to (10,0,0), the point
        // (4,0,3) gives 40 / 100 = 0.4 and a distance of 3; (12,0,1) gives 1.2 and so 0. A way
        // without length gives the distance to its start.
        float share = length > 0 ? Vector3.Dot(point - start, way) / length : 0;
        return share is < 0 or > 1 ? 0 : Vector3.Distance(start + (way * share), point);
    }

    /// <summary>Rolls the passer's gift, which has to cool down when it has worked.</summary>
    private bool ResistsInterception(Character receiver)
    {
        bool resists = CanUseInterceptResistPass(receiver);
        if (resists)
        {
            skill.cooldownTime?.Activate(Define.INTERCEPT_RESIST_PASS_COOLDOWNTIME_INDEX);
        }

        return resists;
    }

    private bool FindIntercepter(Character receiver)
    {
        Vector3 from = position.YZero();
        Vector3 to = receiver.position.YZero();
        float nearest = 10000;
        bool isFound = false;
        foreach (Character opponent in Character.GetAll())
        {
            if (opponent == null || opponent.team == character.team
                || opponent.state.behaviour is ID.BlockAndCatch or ID.VimorExBlockAndCatch or ID.ShotBlock
                    or ID.Falldown
                    or ID.Stun or ID.Stepback)
            {
                continue;
            }

            Vector3 place = opponent.position.YZero();
            float distance = GetDistPointToLine(place, from, to);
            if (opponent.pendingBehaviourInTime is { behaviour: ID.VimorInterceptCatch, isEnabled: true })
            {
                // GetDistPointToLine answers 0 for somebody behind the passer or beyond the
                // receiver, which would pass the radius test; the two dot products keep him out.
                if (Define.EXCEPT_BEHAV_VIMOR_INTERCEPT.Contains(charBehavID)
                    || distance > VimorInterceptCatch.interceptRadius
                    || Vector3.Dot(to - from, place - from) < 0 || Vector3.Dot(from - to, place - to) < 0)
                {
                    continue;
                }

                // The ordinary check below can't replace this choice: nearest is now no greater
                // than this distance, and Take refuses a distance that isn't smaller.
                isFound |= Take(opponent, ID.VimorInterceptCatch, distance, ref nearest);
            }
            else if (Define.EXCEPT_BEHAV_INTERCEPT.Contains(charBehavID))
            {
                continue;
            }

            float reach = Intercept.interceptRadius + opponent.GetApplySpecificStat(Mentor.PP_RangeIntercept, 0);
            // A distance of 0 is refused because it also stands for a place beside neither end of
            // the way.
            if (Vector3.Distance(from, place) > ShortestWay && distance > 0 && distance <= reach)
            {
                isFound |= Take(opponent, ID.Intercept, distance, ref nearest);
            }
        }

        return isFound;
    }

    /// <summary>
    /// Distance, opponent and action change together or not at all. On a tie the one found first
    /// stays.
    /// </summary>
    private bool Take(Character opponent, ID action, float distance, ref float nearest)
    {
        if (distance >= nearest)
        {
            return false;
        }

        nearest = distance;
        InterCepterID = opponent.charID;
        IntercepterBehavID = action;
        return true;
    }

    private float InterceptPercent(Character intercepter)
    {
        float attack = intercepter.GetApplySpecificStat(Mentor.InterceptAbs, 0)
            + ((intercepter.GetApplySpecificStat(Mentor.InterceptPrb, 0) + 1)
                * Value(stealRow, intercepter.stat.data.steal) * (stealRow?.intercept_probGrowth ?? 0));
        float defence = character.GetApplySpecificStat(Mentor.InterceptDefenceAbs, 0)
            + ((character.GetApplySpecificStat(Mentor.InterceptDefencePrb, 0) + 1)
                * PassValue(character) * (passRow?.intercept_probGrowth ?? 0));
        // With an attack of 0.3, a pass_defInterceptProb of 0.1, a defence of 0.15 and a last
        // statistic of 0, the chance is 0.25, hence 25 percent. However strong the defence,
        // INTERCEPT_PERCENT_MIN remains.
        float chance = attack + (passRow?.pass_defInterceptProb ?? 0) - defence
            + character.GetApplySpecificStat(Mentor.PP_ResistIntercept, 0);
        return MathF.Max(Define.INTERCEPT_PERCENT_MIN, 100 * chance);
    }
}
