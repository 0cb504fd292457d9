using Sideline;

namespace Zanra;

/// <summary>Gathers whatever changes a character's numbers: mentors, runes, synergies, buffs.</summary>
public sealed partial class CharacterHelper : Component
{
    /// <summary>A number with everything added that the character's modifiers add to it.</summary>
    public float GetApplyBehavValue(MentorBehaviour.ID id, float inValue) => inValue;

    /// <summary>How often has happened what a synergy counts; 0 for a character without the synergy.</summary>
    internal int GetSynergyStack(MentorBehaviour.ID synergy, SynergyStack stack) => 0;

    public enum SynergyStack
    {
        ShootFailedCount = 0,
        ShootMarkedCount = 1,
        StealFailedCount = 2,
        MarkFailedCount = 3,
        LongPassCount = 4,
    }

    public bool Initialize(CharacterInfo info) => true;

    public void OnCharStateChanged(CharacterState state)
    {
    }

    public void OnBallStateChanged(BallState state)
    {
    }

    public bool CreateSkillUp(int skillID, int level) => false;

    public bool ClearSkillUp(int skillID, int level) => false;

    public void RefreshMentorBehavs(bool forceReset)
    {
    }
}
