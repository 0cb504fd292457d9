using Sideline;

/// <content>Script functions that listen to controls.</content>
public sealed partial class LuaTarget
{
    private readonly Dictionary<string, LuaFunction> buttons = new(StringComparer.Ordinal);

    /// <summary>
    /// Has a function called with the table, and the new value if there is one, whenever a control is used.
    /// </summary>
    public void AddClick(SceneObject? control, LuaFunction? function)
    {
        if (control == null || function is null)
        {
            return;
        }

        RegisterClick(control, function);
        if (control.Get<Button>() is { } button)
        {
            button.Clicked.Add(() => function.Call(luaTable));
            return;
        }

        _ = Listen(control.Get<Toggle>()?.Changed, function)
            || Listen(control.Get<DropDown>()?.Changed, function)
            || Listen(control.Get<InputField>()?.Changed, function)
            || Listen(control.Get<Slider>()?.Changed, function)
            || Listen(control.Get<ScrollView>()?.Moved, function);
    }

    /// <summary>Keeps a function under a control's name, so that it is released with this component.</summary>
    public void RegisterClick(SceneObject? control, LuaFunction? function)
    {
        if (control != null && function is not null)
        {
            buttons.TryAdd(control.Name, function);
        }
    }

    /// <summary>Releases the function that is kept under a control's name.</summary>
    public void RemoveClick(SceneObject? control)
    {
        if (control != null && buttons.Remove(control.Name, out LuaFunction? function))
        {
            function.Dispose();
        }
    }

    /// <summary>Releases every function that is kept for a control.</summary>
    public void ClearClick()
    {
        foreach (LuaFunction function in buttons.Values)
        {
            function.Dispose();
        }

        buttons.Clear();
    }

    private bool Listen<T>(Signal<T>? signal, LuaFunction function)
    {
        signal?.Add(value => function.Call(luaTable, value));
        return signal is not null;
    }
}
