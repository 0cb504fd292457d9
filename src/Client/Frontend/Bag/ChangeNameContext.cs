/// <summary>The window that gives the account, or a page of runes or mentors, another name.</summary>
public sealed class ChangeNameContext(Action? cancel, Action? ok)
    : WUIContext("assets/zanralobby/res/prefab/popwin/popwini/ChangeNameWin.prefab", ["ZanraGame_Main/POP"]), IExample
{
    /// <summary>The type that names a page of runes.</summary>
    public const int RunePage = 2;

    /// <summary>The type that names a page of mentors.</summary>
    public const int MentorPage = 3;

    /// <summary>None for the account's own name.</summary>
    public readonly string title = "";
    public readonly int type;
    public readonly int page;

    /// <summary>Both run when the window has closed.</summary>
    public readonly Action? Cancel = cancel;
    public readonly Action? OK = ok;

    public static Context? Example => new ChangeNameContext(null, null);

    public ChangeNameContext(string title, int type, int page, Action? cancel, Action? ok)
        : this(cancel, ok)
    {
        (this.title, this.type, this.page) = (title, type, page);
    }
}
