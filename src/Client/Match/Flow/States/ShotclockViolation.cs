using Sideline;

namespace Zanra;

/// <summary>The attack took too long.</summary>
public sealed class ShotclockViolation : GameBehaviour
{
    public override ID gameBehavID => ID.ShotclockViolation;

    protected override void OnEnabled()
    {
        notifies?.Show("ShotclockViolation", true);
        foreach (Character character in Character.GetAll())
        {
            character.effect.OrNull()?.Stop();
            character.input.DisableForSeconds(UntilUnlocked, true, false, false, false, false, false);
            (character.currentBehaviour as CharacterMove)?.Unwind();
        }

        ball.ballEffectController?.Stop();
        ResetCamera();
    }

    protected override void OnDisabled()
    {
        if (IsOnScene)
        {
            notifies?.HideAll();
        }
    }
}
