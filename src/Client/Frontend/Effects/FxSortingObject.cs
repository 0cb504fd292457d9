using Sideline;

/// <summary>Says whether the picture or the particles beside it cover the others of their kind.</summary>
public sealed class FxSortingObject : Component
{
    /// <summary>For tools only.</summary>
    public bool isAllowCustom;

    /// <summary>The higher covers the lower.</summary>
    public int sortIndex;

    protected override void OnStart() => Get<IOrdered>()?.Order = sortIndex;
}
