namespace Sideline;

/// <summary>
/// The motions that play at once, oldest first. Each fades in over everything below it, so a fade can be
/// interrupted by the next one without a jolt.
/// </summary>
internal sealed class MotionStack
{
    private readonly List<Entry> _entries = [];
    private readonly List<ClipEvent> _faded = [];

    public bool IsEmpty => _entries.Count == 0;

    public bool IsFading => _entries.Count > 1;

    /// <summary>What plays, and during a fade what it leads away from.</summary>
    public Entry Current => _entries[0];

    /// <summary>What the last fade leads to.</summary>
    public Entry Newest => _entries[^1];

    public void Clear() => _entries.Clear();

    public void Push(string name, Motion motion, float fadeSeconds)
    {
        if (fadeSeconds <= 0)
        {
            _entries.Clear();
        }

        _entries.Add(new Entry(name, motion, _entries.Count == 0 ? 0 : fadeSeconds));
    }

    public void Advance(float seconds, in MotionInput input, List<ClipEvent> events)
    {
        for (int i = 0; i < _entries.Count; i++)
        {
            Entry entry = _entries[i];
            entry.Age += seconds;
            entry.Motion.Advance(seconds, input, i == _entries.Count - 1 ? events : _faded);
        }

        _faded.Clear();
        while (_entries.Count > 1 && _entries[1].Weight >= 1)
        {
            _entries.RemoveAt(0);
        }
    }

    public void Sample(Pose result, Pose spare)
    {
        _entries[0].Motion.Sample(result);
        for (int i = 1; i < _entries.Count; i++)
        {
            _entries[i].Motion.Sample(spare);
            result.BlendToward(spare, _entries[i].Weight);
        }
    }

    public HeldProp SampleProp()
    {
        HeldProp held = _entries[0].Motion.SampleProp();
        for (int i = 1; i < _entries.Count; i++)
        {
            held = held.BlendTo(_entries[i].Motion.SampleProp(), _entries[i].Weight);
        }

        return held;
    }

    public Placement Root()
    {
        Placement root = _entries[0].Motion.Root;
        for (int i = 1; i < _entries.Count; i++)
        {
            root = Placement.Lerp(root, _entries[i].Motion.Root, _entries[i].Weight);
        }

        return root;
    }

    internal sealed class Entry(string name, Motion motion, float fadeSeconds)
    {
        public string Name => name;

        public Motion Motion => motion;

        public float Age { get; set; }

        public float Weight => fadeSeconds <= 0 ? 1 : Sdf.SmoothStep(0, fadeSeconds, Age);
    }
}
