using System.Numerics;

namespace Zanra;

/// <content>Which way the move points.</content>
public sealed partial class CharacterInput
{
    public bool isMoving => move.LengthSquared() > 0.1f;

    public bool isMoveInputBehind => throw new NotImplementedException();

    public bool isMoveInputBackwardToRim => throw new NotImplementedException();

    public bool IsMoveInputBackwardToRim(float value) => throw new NotImplementedException();

    public float GetRelativeMoveInputAngle(Vector3 relativeTo) => throw new NotImplementedException();

    public bool IsMoveInputPressed(float lower, float upper, Vector3 relativeTo) => throw new NotImplementedException();

    public bool IsLeftPressed() => IsLeftPressed(Vector3.UnitZ);

    public bool IsLeftPressed(Vector3 relativeTo) => throw new NotImplementedException();

    public bool IsRightPressed() => IsRightPressed(Vector3.UnitZ);

    public bool IsRightPressed(Vector3 relativeTo) => throw new NotImplementedException();

    public bool IsUpPressed() => IsUpPressed(Vector3.UnitZ);

    public bool IsUpPressed(Vector3 relativeTo) => throw new NotImplementedException();

    public bool IsDownPressed() => IsDownPressed(Vector3.UnitZ);

    public bool IsDownPressed(Vector3 relativeTo) => throw new NotImplementedException();
}
