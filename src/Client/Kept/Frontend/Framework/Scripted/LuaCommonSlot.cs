using Sideline;

/// <summary>A cell of a recycling list that a script fills, and that tells it of clicks.</summary>
public sealed class LuaCommonSlot : ScrollableCell
{
    public LuaTarget? luaTarget;
    public string updateUIMethodName = "OnUpdateUI";
    public string clickMethodName = "OnClick";
    public string buttonMethodName = "OnButtonPress";

    /// <summary>The item, as the script gave it to the list.</summary>
    public object? luaTable { get; set; }

    /// <inheritdoc/>
    public override void ConfigureCellData()
    {
        luaTable = dataObject;
        UpdateUI();
    }

    /// <inheritdoc/>
    public override void NotifyAction() => UpdateUI();

    /// <summary>Has the script show the item, if there is one.</summary>
    public void UpdateUI()
    {
        if (luaTarget != null && luaTable is not null)
        {
            luaTarget.ManualInitLua();
            Tell(updateUIMethodName);
        }
    }

    /// <summary>A button inside the cell was clicked.</summary>
    public void OnButtonPress() => Tell(buttonMethodName);

    /// <inheritdoc/>
    protected override void OnCreated()
        => Object.GetOrAdd<Touchable>().Clicked.Add(() => Tell(clickMethodName));

    private void Tell(string method)
    {
        if (method.Length > 0)
        {
            luaTarget.OrNull()?.InvokeLuaMethod(method, this);
        }
    }
}
