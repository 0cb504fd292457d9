using Sideline;

/// <summary>
/// An item of a <see cref="ChildOnCenter"/>, which the script on its object shows. A click centres it.
/// </summary>
public sealed class ChildCenterItem : Component, IComparable<ChildCenterItem>
{
    private ChildOnCenter? upper;

    public int index { get; private set; }

    /// <summary>The item.</summary>
    public object? args { get; private set; }

    public void SetData(int index, ChildOnCenter upper, object? args)
    {
        (this.index, this.upper, this.args) = (index, upper, args);
        Get<LuaTarget>()?.Tell("SetData", args as LuaTable);
    }

    public void SetCenter() => Get<LuaTarget>()?.Tell("OnSetCenter");

    public void SetAround() => Get<LuaTarget>()?.Tell("OnSetAround");

    /// <inheritdoc/>
    public int CompareTo(ChildCenterItem? other) => other is null ? 1 : index.CompareTo(other.index);

    /// <inheritdoc/>
    protected override void OnCreated() => Object.GetOrAdd<Touchable>().Clicked.Add(() =>
    {
        if (Input.Touches.Count <= 1 && upper != null && upper.currentPage != index)
        {
            upper.ChangePage(index, anim: true);
        }
    });
}
