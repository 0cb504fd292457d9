using System.Numerics;
using Sideline;

/// <summary>Shakes the picture of the camera on its object once each time it is enabled.</summary>
public partial class ShakeControl : Component
{
    /// <summary>How long it waits before it begins, in seconds.</summary>
    public float startTime = 1;

    public float shakeTime = 1;

    /// <summary>How far the picture moves, in thousandths of its size.</summary>
    public float shakeRange = 5;

    /// <summary>Moves along.</summary>
    public Camera? skyboxCamera;

    private float _elapsed;

    /// <summary>Moves the picture by chance, up to so many thousandths of its size.</summary>
    public virtual void shakeCamera(float range)
        => Move(new Vector2(Chance.Show.Range(-1f, 1f), Chance.Show.Range(-1f, 1f)) * (range / 1000));

    protected override void OnFrame()
    {
        _elapsed += Time.Delta;
        if (_elapsed >= startTime + shakeTime)
        {
            Enabled = false;
        }
        else if (_elapsed >= startTime)
        {
            shakeCamera(shakeRange);
        }
    }

    protected override void OnDisabled()
    {
        _elapsed = 0;
        Move(Vector2.Zero);
    }

    private void Move(Vector2 jolt)
    {
        Get<Camera>()?.Jolt = jolt;
        skyboxCamera.OrNull()?.Jolt = jolt;
    }
}
