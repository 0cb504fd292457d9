namespace Zanra;

/// <summary>A clip that an action plays.</summary>
/// <param name="Name">The clip's name, without the endings of side and level.</param>
/// <param name="Category">Its category in the inventory; without one, the name of the action's ID.</param>
public sealed record ActionClip(string Name, string? Category = null)
{
    /// <summary>The events that this clip must have besides those that all of the action's clips have.</summary>
    public string[] Events { get; init; } = [];

    /// <summary>
    /// From the skill level <see cref="Define.SKILL_LEVEL"/> on, the clip ending in "_lv2" takes its place.
    /// </summary>
    public bool HasLevel2 { get; init; }

    /// <summary>Which players have the clip in their inventory; without a test, all.</summary>
    public Func<Character, bool>? IsFor { get; init; }

    /// <summary>Clips of which each is a category by itself, named like the clip.</summary>
    public static ActionClip[] EachAlone(params string[] names)
        => Array.ConvertAll(names, name => new ActionClip(name, name));

    public static implicit operator ActionClip(string name) => new(name);
}
