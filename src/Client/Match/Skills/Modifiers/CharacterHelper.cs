using Sideline;

namespace Zanra;

/// <summary>Gathers whatever changes a character's numbers: mentors, runes, synergies, buffs.</summary>
public sealed partial class CharacterHelper : Component
{
    /// <summary>A number with everything added that the character's modifiers add to it.</summary>
    public float GetApplyBehavValue(MentorBehaviour.ID id, float inValue) => inValue;

    public bool Initialize(CharacterInfo info) => true;

    public void OnCharStateChanged(CharacterState state)
    {
    }

    public void OnBallStateChanged(BallState state)
    {
    }

    public void RefreshMentorBehavs(bool forceReset)
    {
    }
}
