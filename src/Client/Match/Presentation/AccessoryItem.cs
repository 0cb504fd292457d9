using Sideline;
using Zanra;

/// <summary>Something that a player wears on a bone.</summary>
[StandIn("Accessories take no place of their own on the bone and follow no action.")]
public partial class AccessoryItem : Component
{
    /// <summary>Takes the place on the bone that suits a character.</summary>
    public void Initialize(int accessoryID, int characterID)
    {
    }

    public void Attach(Transform bone) => Object.MoveUnder(bone.Object);

    public void OnCharacterStatChanged(CharacterState state)
    {
    }
}
