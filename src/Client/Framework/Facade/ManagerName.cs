/// <summary>The names under which the client's services are registered.</summary>
public static class ManagerName
{
    public const string Lua = "LuaScriptMgr";
    public const string Game = "GameManager";
    /// <summary>
    /// The text differs from the constant's name and from the TimerManager type that Base asks for
    /// under it. Registration and lookup must both use this text, or GetManager answers null.
    /// </summary>
    public const string Timer = "TimeManager";
    public const string Sound = "SoundManager";
    public const string Panel = "PanelManager";
    public const string Network = "NetworkManager";
    public const string Resource = "ResourceManager";
    public const string Thread = "ThreadManager";
    public const string Pool = "PoolManager";
    public const string UIContextManager = "UIContextManager";
    public const string KoPOPWINMgr = "KoPOPWINMgr";
}
