namespace Zanra;

/// <summary>A character is dazed. Nobody is yet.</summary>
public abstract partial class Stun : CharacterBehaviour
{
    public enum Mode
    {
        Defalut = 0,
        DribbleStuck = 1,
        StealAndCatch = 2,
        VimorPassStun = 3,
    }

    public abstract void StartStun(Character? lookAtCharacter, bool isballDrop, Mode mode, bool isSteal);
}
