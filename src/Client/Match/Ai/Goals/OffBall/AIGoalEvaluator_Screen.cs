/*
 * Rates two kinds of screen and keeps in screenType which of them AddGoal is to push. BASKET
 * screens on the spot for a second, while OFFENCE first runs to the holder of the ball.
 */
using System.Numerics;
using Category = Zanra.AICoreData.AIEvaluator;
using GamePosition = Zanra.Character.GamePosition;

namespace Zanra;

/// <summary>A big man's wish to set a screen. It is not drawn until somebody sets <c>defaultEvaluation</c>.</summary>
public sealed class AIGoalEvaluator_Screen : WeightedEvaluator
{
    private ScreenType screenType = ScreenType.OFFENCE;

    public AIGoalEvaluator_Screen(AIGoal ancestorGoal)
        : base(ancestorGoal, Category.Screen) => defaultEvaluation = false;

    public enum ScreenType
    {
        BASKET = 0,
        OFFENCE = 1,
    }

    public override bool AddGoal()
        => Push(screenType == ScreenType.OFFENCE ? new AIGoalOffenceScreen() : new AIGoalScreen(1));

    /// <summary>
    /// The first arm must stay first, because the second takes a C as well, namely one outside the
    /// centre area.
    /// </summary>
    protected override double CalculateDesirability(Character character) => self.gamePosition switch
    {
        GamePosition.C when AIControlUtil.IsCenterArea(self) => BasketScreenPlay(),
        GamePosition.C or GamePosition.PF or GamePosition.SF => OffenceScreenPlay(character),
        _ => 0,
    };

    private float BasketScreenPlay()
    {
        screenType = ScreenType.BASKET;
        return 90;
    }

    private float OffenceScreenPlay(Character character)
    {
        // A zero vector means that no position was found. The position serves only this test and
        // is not handed to the goal.
        if (AIControlUtil.FindGoodOffencePosition(character) == Vector3.Zero)
        {
            return 0.1f;
        }

        screenType = ScreenType.OFFENCE;
        return 80;
    }
}
