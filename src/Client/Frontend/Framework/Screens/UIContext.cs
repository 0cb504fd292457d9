/// <summary>Describes a screen, and knows whether the player sees it.</summary>
public class UIContext(int _ID, string _Loadpath, string[] _paths, float minute = 0, UIContext?[]? _contexts = null)
    : Context(_Loadpath, _paths)
{
    public KoWinBehaviour m_Behaviour;

    /// <summary>The screens that are loaded ahead with this one.</summary>
    public UIContext?[]? contexts = _contexts;

    /// <summary>A lifetime in minutes, which only the debug text shows.</summary>
    public float deadTime = minute;

    public int ID = _ID;

    /// <summary>Whether this means the screen on top of the stack.</summary>
    public bool OnPeek => UIContextMgr.GetCurrentUIContext()?.LoadPath == LoadPath;

    internal override void Visit() => UIContextMgr.Push(this);

    /// <inheritdoc/>
    public override string ToString()
        => $"Name:{name},LoadPath:{LoadPath},Path:{paths.FirstOrDefault()},EndTiem:{deadTime},"
            + $"WinBehaviour:{m_Behaviour},ID:{ID}";
}
