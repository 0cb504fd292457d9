using System.Collections;

/// <content>Coming back to the lobby as it was left, and loading screens ahead.</content>
public sealed partial class UIContextMgr
{
    /// <inheritdoc cref="StartRecoverSite"/>
    public static void UIRecoverSite(UIContext context) => Current.StartRecoverSite(context);

    /// <summary>Loads a screen ahead of time, hidden.</summary>
    public static void PreLoad(UIContext context) => KoNoScenceWinMgr.PreLoad(context, HideUnlessOpen);

    /// <summary>Loads the children of a screen ahead of time, hidden.</summary>
    public static void PreTimeLoad(UIContext context)
    {
        foreach (UIContext child in context.contexts?.OfType<UIContext>() ?? [])
        {
            PreLoad(child);
        }
    }

    /// <summary>Shows the top of the stack again, then loads the rest of it and the children of a screen.</summary>
    public void StartRecoverSite(UIContext context) => RecoverySite(() => Run(PreLoadSence(context)), context);

    /// <summary>Shows the top of the stack again and then goes on. True when there is nothing to show.</summary>
    public bool RecoverySite(Action? action, UIContext context)
    {
        if (Top is WUIContext window)
        {
            KoPOPWINMgr.ShowPOPWin(window);
            _contextStac.Pop();
            RecoverBelowWindow(action);
            return false;
        }

        if (CurrentUIContext() is not { } top)
        {
            return true;
        }

        if (top.m_Behaviour == KoWinBehaviour.Open)
        {
            DoContextOpen(top);
        }
        else if (top.m_Behaviour == KoWinBehaviour.Close)
        {
            DoContextClose(top);
        }

        KoNoScenceWinMgr.FindSelf(top, view =>
        {
            view.context = top;
            if (top.m_Behaviour == KoWinBehaviour.Open)
            {
                ShowAsItWas(view, top);
            }
            else if (top.m_Behaviour == KoWinBehaviour.Close)
            {
                view.Close();
            }

            action?.Invoke();
        });
        return false;
    }

    /// <summary>
    /// A routine that loads what lies below the top of the stack, then a screen's children, one a frame.
    /// </summary>
    public IEnumerator PreLoadSence(UIContext context)
    {
        Context[] entries = [.. _contextStac];
        if (context.contexts is null)
        {
            yield break;
        }

        foreach (Context entry in entries.Skip(1))
        {
            PreLoadEntry(entry);
        }

        foreach (UIContext child in context.contexts.OfType<UIContext>().Where(child => !Holds(entries, child.LoadPath)))
        {
            yield return null;
            PreLoad(child);
        }
    }

    /// <summary>The player may have opened the screen while it was being loaded ahead.</summary>
    private static void HideUnlessOpen(KoUIBehaviour view)
    {
        if (view.context?.m_Behaviour != KoWinBehaviour.Open || view.employCount == 0)
        {
            view.Object.Active = false;
        }
    }

    private static void ShowOrHide(KoUIBehaviour view)
    {
        if (view.context is { OnPeek: true } context)
        {
            context.m_Behaviour = KoWinBehaviour.Open;
            ShowAsItWas(view, context);
        }
        else
        {
            view.context?.m_Behaviour = KoWinBehaviour.Close;
            view.Object.Active = false;
        }
    }

    private void RecoverBelowWindow(Action? action)
    {
        if (CurrentUIContext() is not { } below)
        {
            action?.Invoke();
            return;
        }

        // It was closed when the window led on to another screen, and only an open screen takes its steps.
        below.m_Behaviour = KoWinBehaviour.Open;
        KoNoScenceWinMgr.FindSelf(below, view =>
        {
            ShowAsItWas(view, below);
            action?.Invoke();
        });
    }

    private void PreLoadEntry(Context entry)
    {
        if (entry is WUIContext window)
        {
            KoPOPWINMgr.PreLoad(window);
        }
        else if (entry is UIContext screen)
        {
            if (screen.OnPeek)
            {
                DoContextOpen(screen);
            }

            KoNoScenceWinMgr.PreLoad(screen, ShowOrHide);
        }
    }
}
