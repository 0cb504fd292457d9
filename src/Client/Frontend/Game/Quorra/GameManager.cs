using System.Collections;
using Sideline;

namespace Quorra;

/// <summary>
/// Starts the scripts, loads the lobby's texts into memory, drives the scripts from then on, and lends its routines
/// to whoever has no object of his own.
/// </summary>
public sealed partial class GameManager : Manager
{
    public static LuaFunction? hook_OnApplicationPause;
    public static LuaFunction? fix_OnApplicationPause;
    public static LuaFunction? hook_OnApplicationQuit;
    public static LuaFunction? fix_OnApplicationQuit;

    private static bool initialize;
    private static bool everStart;

    /// <summary>What is known of the match that ended last.</summary>
    public KoGameResultDataLoader? resultDataLoader;

    /// <summary>The manager that the facade knows, or none.</summary>
    public static GameManager? Instance => AppFacade.Instance.GetManager<GameManager>(ManagerName.Game);

    /// <summary>Reads what there is to load, and then goes on.</summary>
    public void OnLaunchResourceInited(Action? action) => ResManager?.Initialize(null, action);

    /// <summary>Reads what there is to load.</summary>
    public void OnLaunchResourceInitedNew() => ResManager?.InitializeSync(null);

    /// <summary>Reads what there is to load, starts the scripts, and then goes on.</summary>
    public void OnResourceInited(Action? action) => ResManager?.Initialize(null, () => OnInitialize(action));

    /// <summary>After a repair: reads what there is to load and the lobby's texts, and then goes on.</summary>
    public void OnResourceRepairInited(Action? action)
        => ResManager?.Initialize(null, () => OnRepairInitialize(action));

    /// <summary>Starts the scripts and loads the lobby's texts.</summary>
    public void OnInitialize(Action? action)
    {
        if (!everStart)
        {
            everStart = true;
            LuaManager?.Start();
        }

        LuaManager?.CallLuaFunction(LuaEvent.OnGameEnter);
        LuaManager?.DoFile("Logic/Game");
        LoadPreText();
        Localization.Localize("init");
        initialize = true;
        Run(BindValuesLater());
        action?.Invoke();
        UIContextMgr.PreLoad(new ZanraGame_TitleContext());
    }

    /// <summary>After a repair: loads the lobby's texts.</summary>
    public void OnRepairInitialize(Action? action)
    {
        LoadPreText();
        initialize = true;
        Log.Info("OnRepairInitialize");
        action?.Invoke();
    }

    /// <summary>Opens the choice of modes, after a moment.</summary>
    public IEnumerator GoIntoRookie()
    {
        yield return Wait.Seconds(0.2);
        UIContextMgr.Push(new Ko_GameRookieModeContext());
    }

    /// <summary>Does something three frames later.</summary>
    public void GetGameDelayer(Action? action) => Run(AfterFrames(3, action));

    /// <summary>Runs somebody else's routine.</summary>
    public void GameStartRoutine(IEnumerator routine) => Run(routine);

    /// <summary>Copies a template, and hands the copy over a frame later.</summary>
    /// <param name="template">What is copied.</param>
    /// <param name="action">Takes the copy.</param>
    /// <param name="prepare">Sets it up before its first step.</param>
    public void ObjectInstantiateRoutine(
        Template template, Action<SceneObject>? action, Action<SceneObject>? prepare = null)
        => Run(Instantiate(template, action, prepare));

    /// <summary>Hands a screen over once it is loaded.</summary>
    public void GetFEWin(UIContext context, Action<KoUIBehaviour>? action) => Run(WaitForScreen(context, action));

    /// <summary>Hands a window over once it is loaded.</summary>
    public void GetFEPOP(WUIContext context, Action<KoWINUIBehaviour>? action) => Run(WaitForWindow(context, action));

    /// <summary>A text without what UTF-8 cannot write.</summary>
    public string UTF8String(string text)
        => System.Text.Encoding.UTF8.GetString(System.Text.Encoding.UTF8.GetBytes(text));

    /// <summary>Ends the program.</summary>
    public void Quit() => Sideline.Engine.Current.Quit();

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        Object.Persist();
        Sideline.Engine.Current.StaysAwake = true;
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (initialize)
        {
            LuaManager?.Update();
        }
    }

    /// <inheritdoc/>
    protected override void OnLateFrame()
    {
        if (initialize)
        {
            LuaManager?.LateUpate();
        }
    }

    /// <inheritdoc/>
    protected override void OnFixedStep()
    {
        if (initialize)
        {
            LuaManager?.FixedUpdate();
        }
    }

    /// <inheritdoc/>
    protected override void OnPause(bool paused)
    {
        if (HookCall.Enter(hook_OnApplicationPause, fix_OnApplicationPause, [this, paused]) is not null)
        {
            return;
        }

        Log.Info("Application is going to back!!!");
        Log.Info("[GameManager] : paused - " + paused);
        if (paused)
        {
            ScheduleReminders();
        }
        else if (LocalPushManager.IsInit)
        {
            LocalPushManager.ClearAllNotication();
        }
    }

    /// <inheritdoc/>
    protected override void OnQuit()
    {
        if (HookCall.Enter(hook_OnApplicationQuit, fix_OnApplicationQuit, [this]) is null)
        {
            ScheduleReminders();
        }
    }

    /// <inheritdoc/>
    protected override void OnDestroyed()
    {
        AppFacade.IsQuitting = true;
        initialize = false;
        everStart = false;
        LuaScriptMgr.Instance?.Destroy();
    }

    private static void ScheduleReminders()
    {
        if (LocalPushManager.IsInit)
        {
            LocalPushManager.Clear();
            LocalNotify.ClearAllNotifications();
            LocalNotify.CancelAllNotifications();
            PavoHelper.CheckLocalPush();
            LocalPushManager.SetRepeatLocalPush();
        }
    }

    private static IEnumerator AfterFrames(int frames, Action? action)
    {
        for (int i = 0; i < frames; i++)
        {
            yield return Wait.EndOfFrame;
        }

        action?.Invoke();
    }

    private static IEnumerator BindValuesLater()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        yield return Wait.Seconds(2);
        LuaManager?.OnBundleLoadedClass();
    }

    private static IEnumerator Instantiate(
        Template template, Action<SceneObject>? action, Action<SceneObject>? prepare)
    {
        SceneObject made = template.Copy(prepare: prepare);
        yield return null;

        // A change of scenes may have taken it along.
        action?.Invoke(made.OrNull() ?? template.Copy(prepare: prepare));
    }

    private static IEnumerator WaitForScreen(UIContext context, Action<KoUIBehaviour>? action)
    {
        do
        {
            if (action is not null && KoNoScenceWinMgr.ViewAt(context.LoadPath) is { } screen)
            {
                KoNoScenceWinMgr.HandOut(screen, action);
                yield break;
            }

            yield return null;
        }
        while (KoNoScenceWinMgr.LoadedList.Contains(context.LoadPath) || !KoNoScenceWinMgr.IsNullOrEmpty(context));
    }

    private static IEnumerator WaitForWindow(WUIContext context, Action<KoWINUIBehaviour>? action)
    {
        do
        {
            if (KoPOPWINMgr.getKoWINUIBehaviourByPath(context.LoadPath) is { } window)
            {
                action?.Invoke(window);
                yield break;
            }

            yield return null;
        }
        while (KoPOPWINMgr.winLoadedList.Contains(context.LoadPath));
    }
}
