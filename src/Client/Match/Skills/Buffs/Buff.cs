using Sideline;

namespace Zanra;

/// <summary>Starts and ends a character's buffs.</summary>
[StandIn("No buff is ever started or ended.")]
public partial class Buff : Component
{
    public Action<CharacterBuff.ID>? onApplied;
    public Action<CharacterBuff.ID>? onRemoved;

    public void Initialize(Character character)
    {
    }
}
