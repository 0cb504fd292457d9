namespace Zanra;

/// <summary>A character guards an opponent by himself. He cannot yet.</summary>
public abstract partial class AutoDefstance : CharacterBehaviour
{
    /// <summary>Begins to guard an opponent, or goes on with it.</summary>
    public abstract void StartAutoDefstance(uint targetCharID);
}
