using Sideline;
using Zanra;

/// <summary>Something that a player wears on a bone.</summary>
public partial class AccessoryItem : Component
{
    public void OnCharacterStatChanged(CharacterState state)
    {
    }
}
