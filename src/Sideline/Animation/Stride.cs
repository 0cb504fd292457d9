using System.Numerics;

namespace Sideline;

/// <summary>A looping clip with exactly one step a foot, and when each foot is down.</summary>
internal sealed class Stride
{
    private readonly float[] _landing = new float[2];
    private readonly float[] _stance = new float[2];

    public Stride(AnimationClip clip)
    {
        Clip = clip;
        if (clip.Contacts.Length != 2 || !clip.Loops)
        {
            throw new ArgumentException($"The clip {clip.Name} needs a loop with one contact a foot to be a stride.");
        }

        foreach (FootContact contact in clip.Contacts)
        {
            _landing[contact.Foot] = contact.Start;
            _stance[contact.Foot] = contact.End - contact.Start;
        }

        Velocity = clip.Travel.Position / clip.Length;
    }

    public AnimationClip Clip { get; }

    public Vector3 Velocity { get; }

    public float Speed => Velocity.Length();

    /// <summary>The share of a cycle this foot is on the floor.</summary>
    public float StanceShare(int foot) => _stance[foot] / Clip.Length;

    /// <summary>How long after the left foot the right one lands, as a share of the cycle.</summary>
    public float RightLanding
    {
        get
        {
            float delay = (_landing[1] - _landing[0]) / Clip.Length;
            return delay - MathF.Floor(delay);
        }
    }

    /// <summary>How far a planted foot travels under the root.</summary>
    public Vector3 StanceTravel(int foot) => -Velocity * _stance[foot];

    /// <summary>Cycles start when the left foot lands.</summary>
    public float BodyTime(float phase) => _landing[0] + phase * Clip.Length;

    public float PhaseOf(string eventName) => ((Clip.EventTime(eventName) ?? 0) - _landing[0]) / Clip.Length;

    public LimbGoal FootAt(int foot, StepPhase step)
    {
        float time = step.IsDown
            ? _landing[foot] + step.Progress * _stance[foot]
            : _landing[foot] + _stance[foot] + step.Progress * (Clip.Length - _stance[foot]);
        return Clip.SampleGoal(foot, time);
    }
}
