using Mentor = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <summary>The second effort that a card grants. Its chance is the card's alone.</summary>
public class CenterTenacity : Tenacity
{
    public override ID charBehavID => ID.CenterTenacity;

    public override float CalculateProbability()
        => 100 * character.GetApplySpecificStat(Mentor.CenterTenacityShotFixedPrb, 0);
}
