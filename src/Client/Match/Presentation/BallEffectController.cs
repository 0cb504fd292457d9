namespace Zanra;

/// <summary>The effects around the ball.</summary>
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
