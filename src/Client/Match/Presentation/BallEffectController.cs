/*
 * Reports success from Initialize without setting anything up, and lets state changes of character
 * and ball pass without effect.
 */
namespace Zanra;

/// <summary>The effects around the ball.</summary>
[StandIn("The ball has no effects around it.")]
public partial class BallEffectController : EffectSystem
{
    public bool Initialize() => true;

    public void OnCharacterStateChanged(Character character, CharacterState state)
    {
    }

    public void OnBallStateChanged(BallState state)
    {
    }
}
