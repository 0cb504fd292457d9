namespace Zanra;

/// <summary>
/// Everything that an action plays. The action's inventory is filled from it, and the content build checks that each
/// clip exists, on both sides and at both levels, and has its events.
/// </summary>
public sealed record ActionClips
{
    public static readonly ActionClips None = new();

    /// <summary>The sides that the <see cref="Items"/> come in. A clip that has none serves both.</summary>
    public AnimationInventory.StyleType Style { get; init; }

    /// <summary>The events that every one of the clips must have.</summary>
    public string[] Events { get; init; } = [];

    /// <summary>
    /// What goes into the inventory, in this order. The category of the last item is then the one in use.
    /// </summary>
    public ActionClip[] Items { get; init; } = [];

    /// <summary>What the action plays by its full name, past the inventory.</summary>
    public ActionClip[] ByName { get; init; } = [];
}
