namespace Zanra;

/// <summary>A character is dazed. Nobody is yet.</summary>
public abstract partial class Stun : CharacterBehaviour
{
    public enum Mode
    {
        VimorPassStun = 3,
    }

    public abstract void StartStun(Character? lookAtCharacter, bool isballDrop, Mode mode, bool isSteal);
}
