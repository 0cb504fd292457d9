using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Where the clip carries the character and the ball, in the frame of its start: x right, z forward.</content>
public sealed partial class CharacterAnimation
{
    private Vector3Curve? _rootPosition;
    private Vector3Curve? _ballPosition;
    private QuaternionCurve? _rootRotation;

    /// <summary>The character's way, for whoever wants to see all of it.</summary>
    public Vector3Curve rootPosition => _rootPosition ??= Record(static (clip, time) => clip.RootAt(time).Position);

    /// <summary>The ball relative to the character, as the character is turned then.</summary>
    public Vector3Curve ballPosition => _ballPosition ??= Record(static (clip, time) => clip.PropAt(time));

    /// <summary>The character's turn since the start.</summary>
    public QuaternionCurve rootRotation => _rootRotation ??= RecordTurn();

    /// <summary>The way at a share of the clip's length.</summary>
    public Vector3 GetRootPositionByRatio(float ratio) => GetRootPosition((clip?.Length ?? 0) * ratio);

    public Vector3 GetRootPosition(float time) => RootAt(time).Position;

    public Quaternion GetRootRotation(float time) => RootAt(time).Rotation;

    /// <summary>Where the clip leaves a character that plays it where he is, facing a yaw.</summary>
    public Vector3 GetWorldPositionByAnimEnd(Character character, float yaw)
        => VectorEx.LocalToWorldPoint(character.position, yaw, GetRootPositionByRatio(1));

    /// <summary>The ball relative to the character, turned as the clip began.</summary>
    public Vector3 GetBallPosition(float time) => GetBallPositionAnimSpace(time, Vector3.Zero);

    /// <summary>The ball from where the clip began.</summary>
    public Vector3 GetBallPositionAnimSpace(float time) => GetBallPositionAnimSpace(time, Vector3.One);

    /// <summary>The ball from where the clip began, the character's way being stretched.</summary>
    public Vector3 GetBallPositionAnimSpace(float time, Vector3 rootScale)
    {
        float clipTime = ClipTime(time);
        if (clip is not { } known)
        {
            return Vector3.Zero;
        }

        Placement root = known.RootAt(clipTime);
        return (root.Position * rootScale) + Vector3.Transform(known.PropAt(clipTime), root.Rotation);
    }

    public Vector3[] GetKeyValues() => rootPosition.GetKeyValues();

    public float[] GetKeyTime() => rootPosition.GetKeyTimes();

    private Placement RootAt(float time) => clip?.RootAt(ClipTime(time)) ?? default;

    private float ClipTime(float time)
    {
        if (clip is { } known)
        {
            return MathF.Min(Math.Clamp(time, 0, known.Length) * speed, known.Length);
        }

        ReportMissingClip();
        return 0;
    }

    private Vector3Curve Record(Func<AnimationClip, float, Vector3> valueAt)
    {
        Vector3Curve curve = new();
        foreach (float time in FrameTimes())
        {
            curve.AddKey(time, valueAt(clip!, time));
        }

        return curve;
    }

    private QuaternionCurve RecordTurn()
    {
        QuaternionCurve curve = new();
        foreach (float time in FrameTimes())
        {
            curve.AddKey(time, clip!.RootAt(time).Rotation);
        }

        return curve;
    }

    private IEnumerable<float> FrameTimes()
    {
        int frames = clip is { } known ? (int)MathF.Round(known.Length * known.FrameRate) : -1;
        for (int frame = 0; frame <= frames; frame++)
        {
            yield return frame / clip!.FrameRate;
        }
    }
}
