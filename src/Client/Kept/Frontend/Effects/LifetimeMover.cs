using System.Numerics;
using Sideline;

/// <summary>Moves its object a step in every frame, as far as a curve says, until its time is over.</summary>
public abstract class LifetimeMover : Component
{
    /// <summary>Its time in seconds. With 0 it moves evenly and for ever; with less, not at all.</summary>
    public float time = 1;

    public Curve positionCurve = Curve.Line(0, 0, 1, 1);
    public bool isLocal = true;

    /// <summary>The step of a frame where the curve is 1; without a time, the way of a second.</summary>
    public Vector3 value;

    /// <summary>When the curve began.</summary>
    protected double _sleepTime;

    /// <summary>The seconds that it has moved, however often it was switched on.</summary>
    protected float _tempTime;

    protected virtual Vector3 LocalStep(Vector3 step) => step;

    protected abstract void End();

    protected override void OnFrame()
    {
        if (time == 0)
        {
            Transform.LocalPosition += value * Time.Delta;
        }
        else if (time > 0)
        {
            Step(value * positionCurve.At((float)(Time.Now - _sleepTime) / time));
        }
    }

    private void Step(Vector3 step)
    {
        if (isLocal)
        {
            Transform.LocalPosition += LocalStep(step);
        }
        else
        {
            Transform.Position += step;
        }

        _tempTime += Time.Delta;
        if (_tempTime >= time)
        {
            End();
        }
    }
}
