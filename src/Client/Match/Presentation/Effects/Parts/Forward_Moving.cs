using System.Numerics;
using Sideline;

/// <summary>Moves its object along its own down axis, and puts it back again and again.</summary>
public sealed class Forward_Moving : Component
{
    /// <summary>Metres a frame, however long that takes.</summary>
    public float Speed = 0.4f;

    /// <summary>Seconds after which the object is put back.</summary>
    public float Duration = 10;

    /// <summary>Seconds that are left before it first moves.</summary>
    public float StartTime;

    /// <summary>Up instead of down.</summary>
    public bool Contrary;

    private float Time_;
    private Vector3 StartPosition;

    protected override void OnStart() => StartPosition = Transform.Position;

    protected override void OnFrame()
    {
        if (StartTime > 0)
        {
            StartTime -= Time.Delta;
            return;
        }

        Transform.Position += Transform.Up * (Contrary ? Speed : -Speed);
        Time_ += Time.Delta;
        if (Time_ >= Duration)
        {
            Transform.Position = StartPosition;
            Time_ = 0;
        }
    }
}
