using System.Numerics;

namespace Zanra;

/// <summary>A character is knocked down. Nobody can fall yet.</summary>
public abstract partial class Falldown : CharacterBehaviour
{
    /// <summary>Begins the fall, away from a place.</summary>
    public abstract void StartFalldown(Vector3 causer);
}
