using System.Globalization;
using Sideline;

/// <summary>A cell of a centring scroll view whose script holds its data, shows it and knows its order.</summary>
public sealed class LuaCenterViewCell : CenterViewScrollRectSlot, IComparable
{
    public string clickMethodName = "OnClick";
    public string compareToMethodName = "CompareTo";
    public string initDataMethodName = "InitSlotData";
    public string getDataMethodName = "GetSlotData";
    public LuaTarget? luaTarget;

    /// <inheritdoc/>
    public override void InitSlotData(object? data) => Ask(initDataMethodName, data);

    /// <inheritdoc/>
    public override object? GetSlotData() => Ask(getDataMethodName);

    /// <inheritdoc/>
    public override void UpdateUI() => Ask("UpdateUI");

    /// <inheritdoc/>
    public int CompareTo(object? obj) => Convert.ToInt32(Ask(compareToMethodName, obj), CultureInfo.InvariantCulture);

    /// <inheritdoc/>
    protected override void OnCreated()
        => Object.GetOrAdd<Touchable>().Clicked.Add(() => Ask(clickMethodName, this));

    /// <inheritdoc/>
    protected override void OnEnabled() => Ask("OnEnable", this);

    private object? Ask(string method, params object?[] arguments)
        => luaTarget.OrNull()?.InvokeLuaMethod(method, arguments)?.FirstOrDefault();
}
