using System.Numerics;
using Category = Zanra.AICoreData.AIEvaluator;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The wish to jump for a miss that is near and still high.</summary>
public sealed class AIGoalEvaluator_Rebound(AIGoal ancestorGoal) : AIGoalEvaluator(ancestorGoal, Category.Rebound)
{
    private static Ball ball => Ball.Current;

    private static BallAnimation? miss
        => ball.state.behaviour == BallBehaviour.ID.SHOOT
            && BallAnimation.Find(ball.state.animation) is { goalIn: false } flight ? flight : null;

    /// <summary>The player stands under the ring in the half second before a miss last touches it.</summary>
    public static bool CanKnifeRebound(Character character)
        => ball.state.time + miss?.FindEventLast(BallAnimation.Event.RimCollision)?.time - GameTime.local is >= 0
            and float left
            && left <= AIConstant.REBOUND_KNIFE_REBOUND_BIOS
            && AIControlUtil.GetRimCharacterDistance(character) <= character.table?.legacyStat?.reboundHandRange;

    public static float CalculateDesirability_LoseBall(Character character)
        => IsMissWithin(character, 1, height: 2.8f) ? 100 : 0;

    public override bool AddGoal() => Push(new AIGoalRebound());

    /// <summary>Where the ball's flight can first be rebounded.</summary>
    internal static Vector3? ReboundPoint()
        => BallAnimation.Find(ball.state.animation) is { ReboundEvent: { } moment } flight
            ? flight.GetPosition(moment.time)
            : null;

    protected override double CalculateDesirability(Character character)
        => IsMissWithin(character, 3, height: 2) && character.IsContainZanraBehaviour(ID.Rebound) ? 50 : 0;

    private static bool IsMissWithin(Character character, float metres, float height)
        => ball.position.Y >= height && VectorEx.DistanceYZero(ball.position, character.position) <= metres
            && miss is not null;
}
