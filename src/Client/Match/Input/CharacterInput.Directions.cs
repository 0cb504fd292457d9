using System.Numerics;

namespace Zanra;

/// <content>Which way the move points, in degrees.</content>
public sealed partial class CharacterInput
{
    public const float BACK_ANGLE_LIMIT = 30f;

    public bool isMoving => _move.LengthSquared() > 0.1f;

    /// <summary>The move points away from the far end of the court.</summary>
    public bool isMoveInputBehind
        => _move.LengthSquared() >= 0.1f && VectorEx.Angle2(_move, -Vector3.UnitZ) <= BACK_ANGLE_LIMIT;

    public bool isMoveInputBackwardToRim => IsMoveInputBackwardToRim(BACK_ANGLE_LIMIT);

    /// <summary>The move points away from the rim, give or take. Standing still counts, too.</summary>
    public bool IsMoveInputBackwardToRim(float value)
        => VectorEx.Angle2(_move, (character.position - Stage.Current.rim.Position).YZero()) <= value;

    /// <summary>How far the move is turned from a direction, positive to the right.</summary>
    public float GetRelativeMoveInputAngle(Vector3 relativeTo)
        => VectorEx.SignedAngle2(relativeTo, _move, Vector3.UnitY);

    public bool IsMoveInputPressed(float lower, float upper, Vector3 relativeTo)
        => isMoving && GetRelativeMoveInputAngle(relativeTo) is float angle && angle > lower && angle < upper;

    public bool IsLeftPressed() => IsLeftPressed(Vector3.UnitZ);

    public bool IsLeftPressed(Vector3 relativeTo) => IsMoveInputPressed(-135f, -45f, relativeTo);

    public bool IsRightPressed() => IsRightPressed(Vector3.UnitZ);

    public bool IsRightPressed(Vector3 relativeTo) => IsMoveInputPressed(45f, 135f, relativeTo);

    public bool IsUpPressed() => IsUpPressed(Vector3.UnitZ);

    public bool IsUpPressed(Vector3 relativeTo) => IsMoveInputPressed(-45f, 45f, relativeTo);

    public bool IsDownPressed() => IsDownPressed(Vector3.UnitZ);

    public bool IsDownPressed(Vector3 relativeTo)
        => isMoving && MathF.Abs(GetRelativeMoveInputAngle(relativeTo)) > 135f;
}
