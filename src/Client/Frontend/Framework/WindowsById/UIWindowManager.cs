using Sideline;

/// <summary>Shows windows by their id, and knows the way back to those that they took the place of.</summary>
public sealed class UIWindowManager
{
    /// <summary>Every window that was loaded.</summary>
    public readonly Dictionary<EUIID, UIWindow> AllUIDic = [];

    public readonly Dictionary<EUIID, UIWindow> ShownUIDic = [];
    public readonly Stack<UIReturnInfo> ReturnInfoStack = new();

    /// <summary>The normal window that was shown last.</summary>
    public UIWindow? CurrentUI;

    /// <summary>The window that was shown before the current one.</summary>
    public UIWindow? BeforeUI;

    public static UIWindowManager instance { get; } = new();

    /// <summary>Shows a window unless it is shown.</summary>
    public void ShowUI(EUIID euiID, params object?[]? param)
    {
        if (JudgeShownUI(euiID) is not { } window)
        {
            return;
        }

        window.ShowUI(param);
        ShownUIDic[euiID] = window;
        if (window.UIType.IsResetReturnUIInfo)
        {
            ReturnInfoStack.Clear();
        }

        if (window.UIType.RootType == EUIRootType.Normal)
        {
            (BeforeUI, CurrentUI) = (CurrentUI, window);
        }
    }

    /// <summary>Loads a window and makes room for it; none when it is shown already or does not exist.</summary>
    public UIWindow? JudgeShownUI(EUIID euiID)
    {
        // A window ends with its scene, also while it is shown.
        if (ShownUIDic.GetValueOrDefault(euiID) != null)
        {
            return null;
        }

        ShownUIDic.Remove(euiID);
        UIWindow? window = GetUIWindow(euiID) ?? Load(euiID);
        UpdateStack(window);
        return window;
    }

    /// <summary>Hides the windows that one takes the place of, and remembers them.</summary>
    public void UpdateStack(UIWindow? window)
    {
        if (window == null)
        {
            return;
        }

        if (window.IsNeedUpdateStack)
        {
            List<EUIID> steps =
            [
                .. ShownUIDic.Values.Where(shown => shown.IsNeedUpdateStack)
                    .OrderBy(shown => shown.CurrentDepth)
                    .Select(shown => shown.CurEUIID),
            ];
            foreach (EUIID id in ShownUIDic.Keys.Where(IsNormal).ToArray())
            {
                HideUI(id);
            }

            if (steps.Count > 0)
            {
                ReturnInfoStack.Push(new UIReturnInfo(window, steps));
            }
        }
        else if (window.UIType.ShowMode == EShowUIMode.NoReturn)
        {
            HideAllUI(true);
        }

        CheckStack(window);
    }

    /// <summary>Forgets a way back that does not begin at a window.</summary>
    public void CheckStack(UIWindow window)
    {
        if (window.IsNeedUpdateStack && ReturnInfoStack.TryPeek(out UIReturnInfo? top) && top.WillBeShowUI != window)
        {
            ReturnInfoStack.Clear();
        }
    }

    /// <summary>Hides a window if it is shown. It counts as shown until the call back has returned.</summary>
    public void HideUI(EUIID euiID, DelAfterHideUI? del = null)
    {
        if (!ShownUIDic.TryGetValue(euiID, out UIWindow? window))
        {
            return;
        }

        if (del is null)
        {
            window.HideUI();
            ShownUIDic.Remove(euiID);
        }
        else
        {
            window.HideUI(del + (() => ShownUIDic.Remove(euiID)));
        }
    }

    /// <summary>Goes one step back.</summary>
    public void ReturnBack(SceneObject? go = null)
    {
        if (ReturnInfoStack.TryPeek(out UIReturnInfo? info))
        {
            HideUI(info.WillBeShowUI.CurEUIID, () => Return(info.ReturnList[0]));
        }
        else if (CurrentUI.OrNull() is { BeforeUIID: not EUIID.None } current)
        {
            HideUI(current.CurEUIID, () => ShowUI(current.BeforeUIID, null));
        }
    }

    /// <summary>Hides every window.</summary>
    public void HideAllUI(bool isHideAboveUI)
    {
        foreach (EUIID id in ShownUIDic.Keys.ToArray())
        {
            HideUI(id);
        }
    }

    /// <summary>The window of an id, if it is loaded.</summary>
    public UIWindow? GetUIWindow(EUIID euiID) => AllUIDic.GetValueOrDefault(euiID).OrNull();

    /// <summary>Forgets the way back.</summary>
    public void ClearReturnInfoStack() => ReturnInfoStack.Clear();

    /// <summary>Forgets every window.</summary>
    public void InitUIManager()
    {
        AllUIDic.Clear();
        ShownUIDic.Clear();
    }

    /// <summary>Always none: all windows stand under <see cref="UIRoot"/>.</summary>
    public Transform? GetTheUIRoot(UIWindow window) => null;

    private bool IsNormal(EUIID shown) => ShownUIDic[shown].UIType.RootType == EUIRootType.Normal;

    private void Return(EUIID id)
    {
        if (!ShownUIDic.ContainsKey(id) && GetUIWindow(id) is { } window)
        {
            window.ShowUI(null);
            ShownUIDic[window.CurEUIID] = window;
            (BeforeUI, CurrentUI) = (CurrentUI, window);
            ReturnInfoStack.Pop();
        }
    }

    private UIWindow? Load(EUIID id)
    {
        if (!SysDefine.PathDic.TryGetValue(id, out string? path))
        {
            return null;
        }

        if (AssetBundleLoader.LoadPrefab(path + ".prefab") is not { } template)
        {
            Log.Info("Load UI Null !");
            return null;
        }

        return AllUIDic[id] = template.Copy<UIWindow>(
            UIRoot.Instance?.Object, made => made.Object.Active = true);
    }
}
