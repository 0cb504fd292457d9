namespace Sideline;

/// <summary>One state of a controller.</summary>
/// <param name="Name">By which it is played.</param>
/// <param name="Clip">The clip that it plays, or the one for standing when it mixes strides.</param>
public sealed record StatePlan(string Name, string Clip)
{
    /// <summary>
    /// For a state that walks and runs: the clips ahead, back, to the left and to the right, each from slow to fast.
    /// </summary>
    public string[][]? Rows { get; init; }

    /// <summary>An event that must fall together in all clips, such as a prop leaving the hand.</summary>
    public string? Beat { get; init; }

    /// <summary>
    /// A clip that the trunk, the arms and the prop play over what the legs of a walking state do; none without one.
    /// </summary>
    public string? Over { get; init; }

    /// <summary>Whether the head follows what the animator is told to watch.</summary>
    public bool Watches { get; init; }

    internal IEnumerable<string> ClipNames
        => (Rows ?? []).SelectMany(row => row).Append(Over).OfType<string>().Prepend(Clip);

    /// <summary>Speeds are taken from the clips, because long legs make the same move faster.</summary>
    internal StrideSet MakeStrides(Func<string, AnimationClip?> findClip)
    {
        AnimationClip Find(string name)
            => findClip(name) ?? throw new InvalidDataException($"The state \"{Name}\" lacks its clip \"{name}\".");

        return new StrideSet(
            Name,
            Find(Clip),
            Beat,
            Over is null ? null : Find(Over),
            [.. Rows!.Select(
                row => row.Select(name => new Stride(Find(name))).OrderBy(stride => stride.Speed).ToArray())]);
    }
}
