using System.Numerics;

namespace Zanra;

/// <summary>A pass that ends another move, from the height at which that move has left the passer.</summary>
public abstract class MidMovePass : Pass
{
    public override Vector3 characterStatePosition => position;

    public override Vec3? characterStateRootAnimScale => GetRootAnimScale();

    public override bool CanBehaviour() => base.CanBehaviour() && IsReceiverFound(character);

    public override Vec3? GetRootAnimScale() => HeightRatio(state.charanim);

    public sealed override string SelectPassAnimation(
        BallBehaviour.PassType passType,
        float receiverAngle,
        int level,
        ref bool isTurn,
        Character character,
        bool longDistance)
    {
        isTurn = false;
        return ClipToward(receiverAngle);
    }

    /// <summary>The clip for a receiver who stands so many degrees to the passer's right.</summary>
    protected abstract string ClipToward(float receiverAngle);

    /// <summary>The clip is stretched, and the hands are not where an unstretched one would have them.</summary>
    protected override PassData FlightOf(CharacterState record)
        => base.FlightOf(record) with { startPos = BallAt(record, CharAnimEvents.ballOut) };
}
