using Sideline;

namespace Zanra;

/// <content>Modifiers that the match server switches.</content>
public sealed partial class CharacterHelper
{
    private const string Missing = "The match server changes modifiers, and there are none yet.";

    /// <summary>Forces every mentor of this ID on or off.</summary>
    public void SetMentorEnabled(int mentorID, bool bEnable) => Log.WarnOnce(Missing);

    /// <summary>Gathers the modifiers anew.</summary>
    public void SetHelperData(
        List<int> mentors,
        List<SkillInfo> skills,
        List<runeInfo> runes,
        List<uint> positionPotentials,
        List<VimorStyle> styles,
        List<CardEffect> cardEffects) => Log.WarnOnce(Missing);

    public void SetManagedMentorBehaviourValue(MentorBehaviour.ID id, float value) => Log.WarnOnce(Missing);
}
