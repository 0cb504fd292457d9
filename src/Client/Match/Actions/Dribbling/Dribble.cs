namespace Zanra;

/// <summary>A character bounces the ball. He cannot yet.</summary>
public abstract partial class Dribble : CharacterBehaviour
{
    /// <summary>The owner has dribbled since he took the ball.</summary>
    public bool dribbled;
}
