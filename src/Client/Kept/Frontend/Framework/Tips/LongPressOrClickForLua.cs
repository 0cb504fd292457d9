using System.Numerics;

/// <summary>Explains what a script has put on the screen, beside it, and hands clicks to the script.</summary>
public class LongPressOrClickForLua : LongPressTip
{
    /// <summary>The tip's title.</summary>
    public string m_name = "";

    /// <summary>The tip's words.</summary>
    public string m_des = "";

    public LuaTarget? luaTarget;

    private LuaFunction? lua_click;

    /// <summary>
    /// Has a function called with the script's table at every click, after those that were added before.
    /// </summary>
    public void AddClick(LuaFunction _click)
    {
        if (luaTarget is { luaTable: not null } target)
        {
            lua_click ??= _click;
            onClick.Add(() => _click.Call(target.luaTable));
        }
    }

    /// <inheritdoc/>
    public override void ShowRewardInfo(Vector2 eventData)
    {
        if (!string.IsNullOrEmpty(m_name) && !string.IsNullOrEmpty(m_des))
        {
            ShowTip(eventData);
        }
    }

    /// <summary>Puts the tip where this kind wants it.</summary>
    protected virtual void ShowTip(Vector2 point) => UiToolTip.Instance.ShowBeside(m_name, m_des, Object, point);

    /// <inheritdoc/>
    protected override void OnDestroyed() => lua_click?.Dispose();
}
