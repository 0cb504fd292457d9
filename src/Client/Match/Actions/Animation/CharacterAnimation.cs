using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// What the match must know about a character's clip without playing it: where it carries the character and the ball,
/// and when its events come. Times are playback times: at speed 2 the clip is over in half its length.
/// </summary>
public sealed partial class CharacterAnimation : IAsset
{
    /// <summary>How fast the clip is played.</summary>
    public float speed = 1;

    /// <summary>The way from the clip's start, in the frame of its start: x right, z forward.</summary>
    public Vector3Curve rootPosition = new();

    /// <summary>The ball relative to the character, in the character's own frame.</summary>
    public Vector3Curve ballPosition = new();

    /// <summary>The turn since the clip's start.</summary>
    public QuaternionCurve rootRotation = new();

    public List<Event>? events = [];

    private readonly Dictionary<string, Event?> name2Event = [];
    private AnimationClip? _clip;
    private string? _clipName;
    private string? _clipRealName;

    /// <summary>Begins a record without a clip.</summary>
    public CharacterAnimation(string name, AnimationClip? clip = null)
    {
        Name = name;
        _clip = clip;
    }

    /// <summary>The clip's name; that of an equipped animation begins with its body shape and "@".</summary>
    public string Name { get; }

    public AnimationClip? clip
    {
        get
        {
            if (_clip is null)
            {
                RefreshClip();
            }

            return _clip;
        }
    }

    public string? clipName
    {
        get
        {
            loadName();
            return _clipName;
        }
    }

    /// <summary>The clip's name up to its first dot.</summary>
    public string? clipRealName
    {
        get
        {
            loadName();
            return _clipRealName;
        }
    }

    /// <summary>The record of a clip for a body shape, or for everybody, or none.</summary>
    public static CharacterAnimation? Find(string bodyShape, string name)
        => GameManager.Instance.OrNull()?.animationContainer.FindCharAnim(bodyShape, name);

    /// <summary>Where records stored without their clip would find it: nowhere.</summary>
    public static AnimationClip? FindAnimationClipFromFBX(string name) => null;

    public void initialize() => _ = clip;

    /// <summary>Looks the clip up again.</summary>
    public void RefreshClip()
    {
        if (FindAnimationClipFromFBX(Name) is { } found)
        {
            _clip = found;
            _clipName = null;
        }
    }

    /// <summary>The way at a share of the clip's length.</summary>
    public Vector3 GetRootPositionByRatio(float ratio) => GetRootPosition((clip?.Length ?? 0) * ratio);

    public Vector3 GetRootPosition(float time) => rootPosition.Evaluate(Clamp(time), speed);

    public Quaternion GetRootRotation(float time) => rootRotation.Evaluate(Clamp(time), speed);

    /// <summary>Where the clip leaves a character that plays it where he is, facing a yaw.</summary>
    public Vector3 GetWorldPositionByAnimEnd(Character character, float yaw)
        => VectorEx.LocalToWorldPoint(character.position, yaw, GetRootPositionByRatio(1));

    /// <summary>The ball relative to the character, turned as the clip began.</summary>
    public Vector3 GetBallPosition(float time)
    {
        time = Clamp(time);
        return Vector3.Transform(ballPosition.Evaluate(time, speed), rootRotation.Evaluate(time, speed));
    }

    /// <summary>The ball from where the clip began.</summary>
    public Vector3 GetBallPositionAnimSpace(float time) => GetRootPosition(time) + GetBallPosition(time);

    /// <summary>The ball from where the clip began, the character's way being stretched.</summary>
    public Vector3 GetBallPositionAnimSpace(float time, Vector3 rootScale)
        => (GetRootPosition(time) * rootScale) + GetBallPosition(time);

    /// <summary>The first event of this very name, or none.</summary>
    public Event? FindEvent(string evtName)
    {
        if (clip is null)
        {
            ReportMissingClip();
            return null;
        }

        if (!name2Event.TryGetValue(evtName, out Event? found))
        {
            found = events?.Find(each => each.name == evtName);
            name2Event.Add(evtName, found);
        }

        if (found is not null)
        {
            found.anim = this;
            found.time *= found.speed / speed;
            found.speed = speed;
        }

        return found;
    }

    public void ClearEvents() => events?.Clear();

    public void AddEvent(string name, float time) => (events ??= []).Add(new Event { name = name, time = time, anim = this });

    public Vector3[] GetKeyValues() => rootPosition.GetKeyValues();

    public float[] GetKeyTime() => rootPosition.GetKeyTimes();

    private void loadName()
    {
        if (_clipName is null && clip is { } named)
        {
            _clipName = named.Name;
            _clipRealName = _clipName.Split('.')[0];
        }
    }

    private float Clamp(float time)
    {
        if (clip is null)
        {
            ReportMissingClip();
        }

        return Math.Clamp(time, 0, _clip?.Length ?? 0);
    }

    private void ReportMissingClip() => TypeDebug.err(TypeDebug.LogType.Animation, "CharacterAnimation clip null: ", Name);
}
