using Zanra.Network;

namespace Zanra;

public sealed partial class BallState
{
    /// <summary>Deep clones are copied member by member; otherwise through the wire form.</summary>
    public static bool cloneUseHelperFunction = true;

    /// <summary>Whether the ball belongs to nobody at a match time, given the answer so far.</summary>
    public bool IsLooseBall(float time, bool lastLooseball) => throw new NotImplementedException();

    /// <summary>Whether the ball flies up between the two jumpers.</summary>
    public bool IsJumpball() => throw new NotImplementedException();

    public bool IsShootBall() => behaviour == BallBehaviour.ID.SHOOT && !IsJumpball();

    /// <summary>Whether a pass has far to go.</summary>
    public bool IsLongPass() => throw new NotImplementedException();

    public BallState DeepClone() => cloneUseHelperFunction ? Clone() : WireForm.Copy(this);

    public override string ToString() => behaviour.ToString();
}
