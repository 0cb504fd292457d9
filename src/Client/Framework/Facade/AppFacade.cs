/// <summary>The client's one facade.</summary>
public sealed class AppFacade : Facade
{
    private static AppFacade? _instance;

    private bool isInit;

    /// <summary>The facade, created on first use.</summary>
    public static AppFacade Instance
    {
        get
        {
            if (_instance is null)
            {
                _instance = new AppFacade();
                _instance.InitFramework();
            }

            return _instance;
        }
    }

    /// <summary>True while the application ends: whoever is being disabled may skip its work.</summary>
    public static bool IsQuitting { get; set; }

    /// <summary>Registers what starts the client.</summary>
    public void InitFramework() => RegisterCommand(NotiConst.StartUp, typeof(StartUpCommand));

    /// <summary>Starts the client's services, once for each life of the object that carries them.</summary>
    public void StartUp()
    {
        if (isInit)
        {
            return;
        }

        SendMessageCommand(NotiConst.StartUp);
        RemoveCommand(NotiConst.StartUp);
        isInit = true;
    }
}
