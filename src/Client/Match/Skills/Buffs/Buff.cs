using Sideline;

namespace Zanra;

/// <summary>Starts and ends a character's buffs. There are none yet.</summary>
public partial class Buff : Component
{
    public Action<CharacterBuff.ID>? onApplied;
    public Action<CharacterBuff.ID>? onRemoved;

    public void Initialize(Character character)
    {
    }
}
