using System.Numerics;

namespace Sideline;

/// <summary>How far acts have taken an object from its rest.</summary>
internal readonly record struct Stance(Vector2 Shift, Vector2 Scale, float Opacity, Vector3 Offset, Vector3 Turn)
{
    public static Stance Rest => new(Vector2.Zero, Vector2.One, 1, Vector3.Zero, Vector3.Zero);

    public Stance With(in Stance other) => new(
        Shift + other.Shift, Scale * other.Scale, Opacity * other.Opacity, Offset + other.Offset, Turn + other.Turn);
}
