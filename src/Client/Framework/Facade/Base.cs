using Quorra;
using Sideline;

/// <summary>What managers and views share: the way to each other.</summary>
public abstract class Base : Component
{
    /// <summary>The facade.</summary>
    protected static AppFacade facade => AppFacade.Instance;

    /// <summary>The scripts.</summary>
    protected static LuaScriptMgr? LuaManager => facade.GetManager<LuaScriptMgr>(ManagerName.Lua);

    /// <summary>The assets.</summary>
    protected static ResourceManager? ResManager => facade.GetManager<ResourceManager>(ManagerName.Resource);

    /// <summary>The framework's small player of sounds.</summary>
    protected static SoundManager? SoundManager => facade.GetManager<SoundManager>(ManagerName.Sound);

    /// <summary>The timers.</summary>
    protected static TimerManager? TimerManager => facade.GetManager<TimerManager>(ManagerName.Timer);

    /// <summary>The downloads.</summary>
    protected static ThreadManager? ThreadManager => facade.GetManager<ThreadManager>(ManagerName.Thread);

    /// <summary>The pools.</summary>
    protected static PoolManager? PoolManager => facade.GetManager<PoolManager>(ManagerName.Pool);

    /// <summary>Has a view hear messages of some names.</summary>
    protected static void RegisterMessage(IView view, List<string> messages)
        => Facade.Controller.Register(view, messages);

    /// <summary>Ends what <see cref="RegisterMessage"/> began.</summary>
    protected static void RemoveMessage(IView view, List<string> messages) => Facade.Controller.Remove(view, messages);
}
