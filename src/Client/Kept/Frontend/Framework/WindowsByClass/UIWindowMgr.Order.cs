using Sideline;

/// <content>All such windows, and the order in which they were shown.</content>
public abstract partial class UIWindowMgr
{
    /// <summary>Loads a template at once.</summary>
    public static Func<string, Template?>? delegateSyncLoadUI;

    /// <summary>Loads a template and hands it, or none, over later.</summary>
    public static Action<string, Action<Template?>>? delegateAsyncLoadUI;

    /// <summary>The windows in the order of their last showing.</summary>
    public static List<UIWindowMgr> CurrentWindowNodes { get; } = [];

    /// <summary>Every window that was ever shown, by its name.</summary>
    public static Dictionary<string, UIWindowMgr> AllWindows { get; } = [];

    /// <summary>Shows the window of a name; the one that is given counts only when there is none yet.</summary>
    public static void ShowWindow(
        string windowName, UIWindowMgr? windowInstance, Action? callBack, object? windowData, bool isAsync)
    {
        if (windowInstance is null || string.IsNullOrEmpty(windowName))
        {
            Log.Error("[UI] show window error with :" + windowName + " maybe null instance.");
            return;
        }

        AllWindows.TryAdd(windowName, windowInstance);
        UIWindowMgr window = AllWindows[windowName];
        window.mData = windowData;
        if (isAsync)
        {
            window.Show(callBack);
        }
        else
        {
            window.Show();
        }
    }

    /// <summary>Shows the window of a name at once.</summary>
    public static void ShowWindow(string windowName, UIWindowMgr? windowInstance, object? windowData = null)
        => ShowWindow(windowName, windowInstance, null, windowData, isAsync: false);

    /// <summary>Shows the window of a name across frames.</summary>
    public static void ShowWindow(
        string windowName, UIWindowMgr? windowInstance, Action callBack, object? windowData = null)
        => ShowWindow(windowName, windowInstance, callBack, windowData, isAsync: true);

    /// <summary>Shows the window of a class.</summary>
    public static void ShowWindow<T>(Action? callBack, object? windowData, bool isAsync)
        where T : UIWindowMgr, new()
    {
        string name = typeof(T).ToString();
        ShowWindow(name, AllWindows.GetValueOrDefault(name) ?? new T(), callBack, windowData, isAsync);
    }

    /// <summary>Shows the window of a class at once.</summary>
    public static void ShowWindow<T>(object? windowData = null)
        where T : UIWindowMgr, new()
        => ShowWindow<T>(null, windowData, isAsync: false);

    /// <summary>Shows the window of a class across frames.</summary>
    public static void ShowWindow<T>(Action callBack, object? windowData = null)
        where T : UIWindowMgr, new()
        => ShowWindow<T>(callBack, windowData, isAsync: true);

    /// <summary>Closes the window on top, and shows the one below again.</summary>
    public static void CloseWindow()
    {
        if (CurrentWindowNodes is not [.., { } closed])
        {
            return;
        }

        CurrentWindowNodes.Remove(closed);
        UIWindowMgr? below = CurrentWindowNodes.LastOrDefault();
        if (below is { IsAsyncUI: true })
        {
            ShowWindow(below.WindowName, below, closed.Hide);
            return;
        }

        if (below is not null)
        {
            ShowWindow(below.WindowName, below);
        }

        closed.Hide();
    }

    /// <summary>Closes a window, wherever it is.</summary>
    public static void CloseWindow(UIWindowMgr? target)
    {
        if (target is null)
        {
            return;
        }

        if (target.IsActive() && CurrentWindowNodes.LastOrDefault() == target)
        {
            CloseWindow();
            return;
        }

        CurrentWindowNodes.Remove(target);
        if (target.IsActive())
        {
            target.Hide();
        }
    }

    /// <summary>Closes the window of a name.</summary>
    public static void CloseWindow(string windowName) => Close(windowName, " havnt show yet!");

    /// <summary>Closes the window of a class, and calls back whether or not there is one.</summary>
    public static void CloseWindow<T>(Action? callBack = null)
        where T : UIWindowMgr
    {
        Close(typeof(T).ToString(), "havnt show yet!");
        callBack?.Invoke();
    }

    /// <summary>Puts a window on top.</summary>
    public static void PopNode(UIWindowMgr? window)
    {
        if (window is null)
        {
            Log.Error("[UI] window popup is null.");
            return;
        }

        CurrentWindowNodes.Remove(window);
        CurrentWindowNodes.Add(window);
        HideOldNodes();
    }

    /// <summary>Hides all windows below the top one, if that wants to be alone.</summary>
    public static void HideOldNodes()
    {
        if (CurrentWindowNodes is [.., { WindowMode: WindowMode.HideOther }])
        {
            foreach (UIWindowMgr below in CurrentWindowNodes.SkipLast(1).Reverse().Where(each => each.IsActive()))
            {
                below.Hide();
            }
        }
    }

    /// <summary>Forgets the order.</summary>
    public static void ClearNodes() => CurrentWindowNodes.Clear();

    /// <summary>Whether there is a window to come back to.</summary>
    public static bool CheckIfNeedBack(UIWindowMgr? window) => window is not null;

    private static void Close(string name, string complaint)
    {
        if (AllWindows.TryGetValue(name, out UIWindowMgr? window))
        {
            CloseWindow(window);
        }
        else
        {
            Log.Error(name + complaint);
        }
    }

    private static void LoadFromBundle(string path, Action<Template?> loaded)
        => AssetBundleLoader.LoadPrefabOrElse(path, loaded, () => loaded(null), () => loaded(null));
}
