using System.Numerics;

namespace Sideline;

/// <summary>
/// A short film: shots move a camera, cues place actors and have them play. What is seen follows from the running time
/// alone. At the end the camera stays where it is, and the actors play on.
/// </summary>
/// <remarks>It steps before the animators, so that an actor has a pose in the frame of his cue.</remarks>
[StepOrder(-52)]
public sealed class Cutscene : Component
{
    private float _time;

    /// <summary>How long it takes, in seconds.</summary>
    public float Length { get; set; }

    /// <summary>What films it.</summary>
    public Camera Camera { get; set; } = null!;

    /// <summary>The camera's takes, in the order of their times.</summary>
    public List<Shot> Shots { get; set; } = [];

    /// <summary>What the actors do; those of one actor in the order of their times.</summary>
    public List<Cue> Cues { get; set; } = [];

    /// <summary>Whether the running time goes on.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Seconds from the beginning. Setting it shows that moment.</summary>
    public float RunningTime
    {
        get => _time;
        set
        {
            foreach (Cue cue in Cues)
            {
                cue.Actor.Active = false;
            }

            Show(float.NegativeInfinity, value);
        }
    }

    /// <summary>Goes on from the running time.</summary>
    public void Play() => IsPlaying = true;

    /// <summary>Holds the running time.</summary>
    public void Stop() => IsPlaying = false;

    /// <inheritdoc/>
    protected internal override void OnFrame()
    {
        if (IsPlaying)
        {
            Show(_time, _time + Time.Delta);
            IsPlaying = _time < Length;
        }
    }

    private static void Give(Cue cue, float secondsAgo)
    {
        cue.Actor.Transform.LocalPosition = cue.Place;
        cue.Actor.Transform.LocalAngles = new Vector3(0, cue.Yaw, 0);
        cue.Actor.Active = true;
        if (cue.Play.Length > 0)
        {
            cue.Actor.GetInChildren<Animator>()?.CrossFadeInFixedTime(cue.Play, 0, offsetSeconds: secondsAgo);
        }
    }

    /// <summary>Gives the cues that lie after one time and up to another, and films that one.</summary>
    private void Show(float before, float time)
    {
        _time = MathF.Min(time, Length);
        foreach (Cue cue in Cues)
        {
            if (cue.At > before && cue.At <= _time)
            {
                Give(cue, _time - cue.At);
            }
        }

        if (Shots.Count > 0)
        {
            Film();
        }
    }

    private void Film()
    {
        int next = 1;
        while (next < Shots.Count && Shots[next].At <= _time)
        {
            next++;
        }

        Shot shot = Shots[next - 1];
        float seconds = (next < Shots.Count ? Shots[next].At : Length) - shot.At;
        float done = seconds > 0 ? Math.Clamp((_time - shot.At) / seconds, 0, 1) : 1;

        // A take is cut into while the camera moves, and lets it come to rest.
        Vector3 eye = Transform.ToWorld(Vector3.Lerp(shot.From, shot.To, done * (2 - done)));
        Camera.Transform.Position = eye;
        Camera.Transform.Rotation = Angles.Along((shot.LookAt ?? Transform).Position + shot.Aim - eye);
        Camera.FieldOfView = shot.FieldOfView;
    }
}
