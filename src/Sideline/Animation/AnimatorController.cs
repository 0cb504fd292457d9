namespace Sideline;

/// <summary>
/// The states that an animator can play, by name. Most play one clip; a stride state mixes the clips that fit the
/// way its object moves. Clips are looked up when first needed.
/// </summary>
public class AnimatorController : IAsset
{
    /// <summary>Bundles hold controllers under this kind.</summary>
    public const string AssetKind = "controller";

    private readonly Dictionary<string, StatePlan> _states;
    private readonly Func<string, AnimationClip?> _findClip;
    private readonly Dictionary<string, StrideSet> _strides = [];

    /// <summary>Makes a controller of states, the first of which plays until something else is asked for.</summary>
    public AnimatorController(string name, IEnumerable<StatePlan> states, Func<string, AnimationClip?> findClip)
        : this(name, states.ToDictionary(state => state.Name), findClip)
    {
    }

    /// <summary>Makes a controller with the states of another, whose clips are looked for elsewhere first.</summary>
    public AnimatorController(AnimatorController origin, Func<string, AnimationClip?> findClip)
        : this(origin.Name, origin._states, name => findClip(name) ?? origin.FindClip(name))
    {
    }

    private protected AnimatorController(AnimatorController origin, string name)
        : this(name, origin._states, origin.FindClip)
    {
    }

    private AnimatorController(string name, Dictionary<string, StatePlan> states, Func<string, AnimationClip?> findClip)
    {
        Name = name;
        _states = states;
        _findClip = findClip;
    }

    /// <summary>The controller's name.</summary>
    public string Name { get; }

    /// <summary>The names of the clips that its states play, each once.</summary>
    public IEnumerable<string> ClipNames => _states.Values.SelectMany(state => state.ClipNames).Distinct();

    internal string FirstState => _states.Keys.First();

    /// <summary>Whether there is a state of this name.</summary>
    public bool Has(string state) => _states.ContainsKey(state);

    /// <summary>The clip that plays under a name, or none.</summary>
    public virtual AnimationClip? FindClip(string name) => _findClip(name);

    internal bool Watches(string state) => _states[state].Watches;

    /// <summary>The length of a state's clip at normal speed; none for a state that cannot be played.</summary>
    internal float? LengthOf(string state)
        => _states.TryGetValue(state, out StatePlan? plan) ? FindClip(plan.Clip)?.Length : null;

    internal Motion? Begin(string state, Skeleton skeleton, float start)
    {
        if (!_states.TryGetValue(state, out StatePlan? plan))
        {
            return null;
        }

        if (plan.Rows is null)
        {
            return FindClip(plan.Clip) is { } clip ? new ClipMotion(clip, start) : null;
        }

        if (!_strides.TryGetValue(state, out StrideSet? strides))
        {
            strides = plan.MakeStrides(FindClip);
            _strides.Add(state, strides);
        }

        return new StrideMotion(strides, skeleton, start);
    }

    private protected void ForgetStrides() => _strides.Clear();
}
