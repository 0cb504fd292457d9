namespace Zanra;

/// <summary>A player dives for a loose ball.</summary>
[StandIn("Nobody dives for a ball.")]
public partial class Divingcatch : StandInAction
{
    public override CharacterBehaviour.ID charBehavID => CharacterBehaviour.ID.Divingcatch;

    /// <summary>A dive that began now would reach the ball.</summary>
    public bool CanDivingCatchAI() => false;
}
