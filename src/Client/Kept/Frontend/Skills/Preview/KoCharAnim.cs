using System.Numerics;
using Sideline;
using Zanra;

/// <summary>
/// What the lobby would know of a clip of its own: where it carries the character and the ball. Its skills are shown
/// with those of the match.
/// </summary>
/// <param name="name">Body type, three characters for the model, "@" and the clip's name.</param>
public sealed class KoCharAnim(string name)
{
    private const int BodyLetters = 2;
    private const int LettersBeforeClip = 6;

    public readonly string name = name;
    public KoVector3Curve rootPosition = new();
    public KoQuaternionCurve rootRotation = new();

    /// <summary>Relative to the root.</summary>
    public KoVector3Curve ballPosition = new();
    public List<Event> events = [];

    private AnimationClip? _clip;

    public AnimationClip? clip => _clip ??= FindAnimationClipFromFBX(name);

    public static CharacterAnimation? Find(string bodyType, string clipName)
        => KoAnimManager.instance.FindCharAnim(bodyType, clipName);

    /// <summary>The clip of an asset's name, which the match has.</summary>
    public static AnimationClip? FindAnimationClipFromFBX(string assetName) => assetName.Length <= LettersBeforeClip
        ? null
        : Find(assetName[..BodyLetters], assetName[LettersBeforeClip..])?.clip;

    public Vector3 GetRootPosition(float time) => rootPosition.Evaluate(ClipTime(time));

    public Quaternion GetRootRotation(float time) => rootRotation.Evaluate(ClipTime(time));

    public Vector3 GetBallPosition(float time) => ballPosition.Evaluate(ClipTime(time));

    /// <summary>The ball from where the clip began.</summary>
    public Vector3 GetBallPositionAnimSpace(float time) => GetBallPositionAnimSpace(time, Vector3.One);

    /// <summary>The ball from where the clip began, the character's way being stretched.</summary>
    public Vector3 GetBallPositionAnimSpace(float time, Vector3 rootScale)
        => (GetRootPosition(time) * rootScale) + Vector3.Transform(GetBallPosition(time), GetRootRotation(time));

    public Event? FindEvent(string eventName)
    {
        Event? found = events.Find(moment => moment.name == eventName);
        if (found is null)
        {
            Log.Warning($"can't find animation event: clip={clip?.Name}, event={eventName}");
        }

        return found;
    }

    public void ClearEvents() => events.Clear();

    public void AddEvent(string eventName, float time) => events.Add(new Event(this, eventName, time));

    private float ClipTime(float time)
    {
        if (clip is { } known)
        {
            return Math.Clamp(time, 0, known.Length);
        }

        Log.Error("CharacterAnimation clip null: " + name);
        return 0;
    }

    /// <summary>A named moment of a clip.</summary>
    public sealed class Event(KoCharAnim anim, string name, float time)
    {
        public readonly KoCharAnim anim = anim;
        public string name = name;
        public float time = time;

        public Vector3 rootPosition => anim.GetRootPosition(time);

        public Quaternion rootRotation => anim.GetRootRotation(time);

        public Vector3 ballPosition => anim.GetBallPosition(time);

        public Vector3 ballPositionAnimSpace => anim.GetBallPositionAnimSpace(time);

        public Vector3 ballPositionAnimSpaceWithScale(Vector3 rootScale)
            => anim.GetBallPositionAnimSpace(time, rootScale);
    }
}
