/// <summary>Describes a window above the screens.</summary>
public class WUIContext(string _Loadpath, string[] _paths) : Context(_Loadpath, _paths)
{
    internal override void Visit() => KoPOPWINMgr.ShowPOPWin(this);
}
