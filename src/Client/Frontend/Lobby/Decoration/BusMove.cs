using System.Numerics;
using Sideline;

/// <summary>Drives past along its own downward axis, and begins again.</summary>
public sealed class BusMove : Component
{
    /// <summary>Metres in a thirtieth of a second.</summary>
    public float Speed = 0.7f;

    /// <summary>The seconds of a drive.</summary>
    public float Duration = 5;

    private Vector3 Position;
    private float Time_;

    /// <inheritdoc/>
    protected override void OnStart() => Position = Transform.Position;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        Time_ += Time.Delta;
        Transform.Position += Vector3.Transform(-Vector3.UnitY, Transform.Rotation) * (Speed * 30 * Time.Delta);
        if (Time_ >= Duration)
        {
            (Transform.Position, Time_) = (Position, 0);
        }
    }
}
