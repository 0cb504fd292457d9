using Kind = PopBackpackWin.PopBackpackWinType;

/// <summary>A message of the lobby, with what its buttons do.</summary>
public sealed class PopBackpackWinWContext() : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/BackPopWin.prefab", ["ZanraGame_Main/POP"]), IExample
{
    public string msg = "";

    /// <summary>None leaves the title that the window has.</summary>
    public string? title;
    public string? spriteName;
    public Action? OK;
    public Action? Cancel;
    public Action? Close;
    public Kind type;

    /// <summary>Stands on the button that agrees, in place of its own words.</summary>
    public string? ok_string;
    public int price;
    public LuaTable? luaTable;

    /// <summary>Called once when the player agrees.</summary>
    public LuaFunction? lua_Ok;

    public static Context? Example
        => new PopBackpackWinWContext(Kind.win, Localization.Localize("BAG_NAME_WORDS"), null, ok: null, cancel: null);

    public PopBackpackWinWContext(Kind type, string msg, string? title, Action? ok, Action? cancel)
        : this(type, msg, title, null)
    {
        (OK, Cancel) = (ok, cancel);
    }

    public PopBackpackWinWContext(Kind type, string msg, string? title, Action? close)
        : this()
    {
        (this.type, this.msg, this.title, Close) = (type, msg, title, close);
    }

    public PopBackpackWinWContext(Kind type, string msg, string? title, string? spriteName, Action? close)
        : this(type, msg, title, close)
    {
        this.spriteName = spriteName;
    }

    public PopBackpackWinWContext(Kind type, string msg, string? title, string? ok_string, int price, LuaFunction? lua_ok)
        : this(type, msg, title, null)
    {
        (this.ok_string, this.price, lua_Ok) = (ok_string, price, lua_ok);
    }
}
