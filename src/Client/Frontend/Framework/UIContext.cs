/// <summary>Describes a screen: its template, which is also its identity, and where it may stand in the scene.</summary>
public partial class UIContext(int _ID, string _Loadpath, string[] _paths) : Context
{
    public readonly int ID = _ID;
    public readonly string LoadPath = _Loadpath;
    public readonly string[] paths = _paths;
}
