using Sideline;

namespace Zanra;

/// <content>Modifiers that the match server switches.</content>
public sealed partial class CharacterHelper
{
    private const string Missing = "The match server changes modifiers, and there are none yet.";

    /// <summary>Forces every mentor of this ID on or off.</summary>
    public void SetMentorEnabled(int mentorID, bool bEnable) => Log.WarnOnce(Missing);

    public void SetManagedMentorBehaviourValue(MentorBehaviour.ID id, float value) => Log.WarnOnce(Missing);
}
