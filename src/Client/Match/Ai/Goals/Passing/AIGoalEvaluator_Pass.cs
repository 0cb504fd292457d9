/*
 * Rates a pass and chooses its receiver in one go. The rating clears target, a method picked by
 * the holder's AI state may set it, and AddGoal hands it on, null included. In AIStateBall
 * pressure from a defender decides; in AIStateBallBallClear it is the distance to the arc.
 */
using Category = Zanra.AICoreData.AIEvaluator;
using GamePosition = Zanra.Character.GamePosition;

namespace Zanra;

/// <summary>The wish to pass, and to whom.</summary>
public sealed class AIGoalEvaluator_Pass(AIGoal ancestorGoal) : WeightedEvaluator(ancestorGoal, Category.Pass)
{
    private readonly float rimThreeLineDistance = 8;
    private Character? target;

    public override bool AddGoal() => Push(new AIGoalPass(target));

    protected override double CalculateDesirability(Character character)
    {
        // The search below compares each mate with target, so a receiver left from an earlier
        // rating would compete with the present ones.
        target = null;
        return AIControlUtil.Is1On1 ? 0 : character.aiControl.current switch
        {
            AIStateBall => Math.Max(1, CalculateDesirability_Ball(character)),
            AIStateBallBallClear => Math.Max(1, CalculateDesirability_BallClear(character)),
            _ => 0.01f,
        };
    }

    private double CalculateDesirability_Ball(Character holder) => holder.gamePosition switch
    {
        GamePosition.C => GetCenterPassProb(holder),
        GamePosition.PF or GamePosition.SF => GetForwardPassProb(holder),
        GamePosition.PG or GamePosition.SG => GetGuardPassProb(holder),
        _ => 0,
    };

    private float GetCenterPassProb(Character holder) => GetGuardPassProb(holder);

    private float GetForwardPassProb(Character holder) => GetGuardPassProb(holder);

    /// <summary>Who is pressed looks for the farthest team-mate who is free.</summary>
    private float GetGuardPassProb(Character holder)
    {
        // With nobody in front, target stays null even at 80, and the pass then names no receiver.
        if (!AIControlUtil.CheckFrontDepender(holder))
        {
            return AIControlUtil.IsCenterArea(holder) && AIControlUtil.CheckInRangeDepender(holder, 2) ? 80 : 1;
        }

        foreach (Character mate in Character.GetAllByTeam(holder.team))
        {
            // With free mates at 4, 7 and 6 from the holder, the one at 7 is taken; of equally far
            // ones the first stays.
            if (mate != holder && !AIControlUtil.CheckInRangeDepender(mate, 1.5f)
                && (target is null
                    || AIControlUtil.GetDistance(holder, mate) > AIControlUtil.GetDistance(holder, target)))
            {
                target = mate;
            }
        }

        return target is null ? 1 : 100;
    }

    /// <summary>From under the ring the ball goes to whoever stands nearest to the arc.</summary>
    private double CalculateDesirability_BallClear(Character holder)
    {
        // True between 7 and 9 from the ring, where the holder is already close to the arc.
        if (FromArc(holder) < 1)
        {
            return AIControlUtil.CheckInRangeDepender(holder, 1) ? 10 : 1;
        }

        // The caller raises this 0 to 1.
        if (AIControlUtil.GetRimCharacterDistance(holder) >= 2)
        {
            return 0;
        }

        double best = 0;
        foreach (Character mate in Character.GetAllByTeam(holder.team))
        {
            // A mate 7.8 from the ring is 0.2 off the arc and gives 100; one at 5 is 3 off and
            // gives 50; one at 4 is 4 off and gives 30 if he is more than 2 from the holder.
            double wish = mate == holder ? 0
                : FromArc(mate) < 0.5f ? 100
                : FromArc(mate) < 3.5f ? 50
                : AIControlUtil.GetDistance(holder, mate) > 2 ? 30
                : 0;
            if (wish > best)
            {
                (target, best) = (mate, wish);
            }
        }

        return best;
    }

    private float FromArc(Character player)
        => MathF.Abs(rimThreeLineDistance - AIControlUtil.GetRimCharacterDistance(player));
}
