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

    public List<Event>? events = [];

    private readonly Dictionary<string, Event?> name2Event = [];
    private AnimationClip? _clip;
    private string? _clipName;
    private string? _clipRealName;

    /// <summary>Begins a record with what the clip itself tells of its events.</summary>
    public CharacterAnimation(string name, AnimationClip? clip = null)
    {
        Name = name;
        _clip = clip;
        foreach (ClipEvent moment in clip?.Events ?? [])
        {
            if (moment.Message is nameof(AnimEventHandler.OnAnimEvent) or nameof(AnimEventHandler.OnCameraEvent))
            {
                AddEvent(moment.Argument, moment.Time);
            }
        }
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
        => GameManager.Instance?.animationContainer.FindCharAnim(bodyShape, name);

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
            found = LookFor(evtName);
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

    public void AddEvent(string name, float time)
        => (events ??= []).Add(new Event { name = name, time = time, anim = this });

    // Its lambda takes memory at every call, so it stands alone.
    private Event? LookFor(string evtName) => events?.Find(each => each.name == evtName);

    private void loadName()
    {
        if (_clipName is null && clip is { } named)
        {
            _clipName = named.Name;
            _clipRealName = _clipName.Split('.')[0];
        }
    }

    private void ReportMissingClip()
        => TypeDebug.err(TypeDebug.LogType.Animation, "CharacterAnimation clip null: ", Name);
}
