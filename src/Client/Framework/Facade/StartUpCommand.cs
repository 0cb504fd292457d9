using Quorra;
using Sideline;

/// <summary>Registers the client's services, in the order in which they need each other.</summary>
public sealed class StartUpCommand : ControllerCommand
{
    /// <inheritdoc/>
    public override void Execute(FacadeMessage message)
    {
        if (!Util.CheckEnvironment())
        {
            return;
        }

        Scene.Find(nameof(GlobalGenerator))?.Add<AppView>();
        AppFacade facade = AppFacade.Instance;
        facade.RegisterCommand(NotiConst.DispatchLuaMessage, typeof(SocketCommand));
        facade.AddManager<ResourceManager>(ManagerName.Resource);
        facade.AddManager(ManagerName.Lua, new LuaScriptMgr());
        facade.AddManager<PanelManager>(ManagerName.Panel);
        facade.AddManager<SoundManager>(ManagerName.Sound);
        facade.AddManager<TimerManager>(ManagerName.Timer);
        facade.AddManager<NetworkManager>(ManagerName.Network);
        facade.AddManager<ThreadManager>(ManagerName.Thread);
        facade.AddManager<GameManager>(ManagerName.Game);
        facade.AddManager<PoolManager>(ManagerName.Pool);
        facade.AddManager<UIContextMgr>(ManagerName.UIContextManager);
        facade.AddManager<KoPOPWINMgr>(ManagerName.KoPOPWINMgr);
    }
}
