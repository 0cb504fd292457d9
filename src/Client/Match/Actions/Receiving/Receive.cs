using System.Numerics;

namespace Zanra;

/// <summary>A character catches a pass. He cannot yet: passes end in his right hand.</summary>
public abstract partial class Receive : CharacterBehaviour
{
    /// <summary>When the hands take the ball, on the match clock.</summary>
    public float m_fRealBallInTime;

    /// <summary>The ball was caught on the run.</summary>
    public bool m_bIsMoveReceive;

    /// <summary>Where the hands take the ball.</summary>
    public virtual Vector3 GetBallInPosition(BallBehaviour.PassType passType, bool longPass) => character.rHand.Position;

    /// <summary>Where the ball slips out of the hands.</summary>
    public virtual Vector3 GetPhysicBallInPosition() => character.rHand.Position;
}
