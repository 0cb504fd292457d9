using System.Collections;
using Sideline;

/// <summary>Records how an object moves and turns, and has it do so again.</summary>
public sealed class TransformRecorder : Component
{
    public Transform? target { get => field.OrNull(); set; }

    /// <summary>How many keys a second has at most.</summary>
    public int fps = 10;

    /// <summary>After how many seconds a record ends by itself.</summary>
    public float duration = 10;

    /// <summary>The record gets the name of this file, which is not written.</summary>
    public string path = "Assets/generated.anim";

    /// <summary>Set to false, it ends the record.</summary>
    public bool recording;

    private Routine? _playing;

    /// <summary>How many seconds are recorded.</summary>
    public float time { get; private set; }

    /// <summary>The last record, or none.</summary>
    public KoBallAnim? clip { get; private set; }

    /// <summary>A routine that records until the time is up.</summary>
    public IEnumerator Record()
    {
        if (target is null)
        {
            yield break;
        }

        _playing?.Stop();
        (recording, clip) = (true, null);
        KoBallAnim made = new() { name = Path.GetFileNameWithoutExtension(path) };
        double start = Time.Played;
        int last = -1;
        while (recording && target is { } moved)
        {
            time = (float)(Time.Played - start);
            if (time > duration)
            {
                break;
            }

            int frame = (int)(fps * time);
            if (frame != last)
            {
                made.AddKey(time, moved);
                last = frame;
            }

            yield return null;
        }

        (recording, clip) = (false, made);
    }

    /// <summary>Has the object do again what was recorded.</summary>
    public void Play()
    {
        if (target is { } moved && clip is { } record)
        {
            moved.Object.Get<RigidBody>()?.IsKinematic = true;
            _playing?.Stop();
            _playing = Run(Repeat(record));
        }
    }

    private IEnumerator Repeat(KoBallAnim record)
    {
        double start = Time.Now;
        for (float at = 0; at < record.duration && target is { } moved; at = (float)(Time.Now - start))
        {
            moved.LocalPosition = record.GetPosition(at);
            moved.LocalRotation = record.GetRotation(at);
            yield return null;
        }
    }
}
