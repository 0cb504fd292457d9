/// <summary>The page of matches of three a side.</summary>
public sealed class Multi3On3Activity : ModeActivity
{
    protected override string Key => "ActivityDesc11";

    public void ShowMultiThreeInfo() => ShowMode();

    public void OnRookieMode() => UIContextMgr.Push(new Ko_GameRookieModeContext());
}
