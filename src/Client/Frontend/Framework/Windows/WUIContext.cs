/// <summary>Describes a window above the screens.</summary>
public class WUIContext(string _Loadpath, string[] _paths) : Context(_Loadpath, _paths)
{
    internal override void Visit() => KoPOPWINMgr.ShowPOPWin(this);

    /// <summary>The player didn't want to see it. Does what else would have come of that.</summary>
    internal virtual void Skip()
    {
    }
}
