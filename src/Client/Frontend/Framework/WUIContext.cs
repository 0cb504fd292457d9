/// <summary>Describes a window above the screens: its template, which is also its identity, and where it may stand.</summary>
public partial class WUIContext(string _Loadpath, string[] _paths) : Context
{
    public readonly string LoadPath = _Loadpath;
    public readonly string[] paths = _paths;
}
