using System.Numerics;

namespace Zanra;

/// <summary>A character passes the ball. He cannot yet.</summary>
public abstract partial class Pass : CharacterBehaviour
{
    /// <summary>Begins a pass to a team-mate.</summary>
    public abstract void StartPass(Character receiver);

    /// <summary>Where the passer's animation lets go of the ball.</summary>
    public static Vector3 GetStartPosition(Character sender, Character receiver, string charAnim) => sender.rHand.Position;
}
