using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>The notices of the match. Each is a child object, shown and hidden by its name.</summary>
public partial class UINotifyings : Component
{
    public const string MESSAGE_BOX = "MessageBox";

    private const double SideDelay = 0.5;

    private readonly Dictionary<string, SceneObject> notifies = [];

    /// <summary>
    /// Shows a notice. The side that one plays on is told a moment later, so that the event is read first.
    /// </summary>
    public void Show(string name, bool hideOthers)
    {
        if (!IsVisible)
        {
            return;
        }

        if (hideOthers)
        {
            StopRoutines();
            HideAll();
        }

        if (GetChild(name) is not { } notice)
        {
            return;
        }

        if (name is "Offense" or "Defense")
        {
            Run(DelayeShow(notice));
        }
        else
        {
            notice.Active = true;
        }
    }

    /// <summary>Shows a notice alone for some seconds.</summary>
    public void Show(string name, float duration)
    {
        if (IsVisible)
        {
            Show(name, true);
            Run(DelayedHideAll(duration));
        }
    }

    /// <summary>Shows words of the moment for some seconds.</summary>
    public void Print(string message, float duration)
    {
        GetChild(MESSAGE_BOX)?.GetInChildren<Label>(inactiveToo: true)?.Text = message;
        Show(MESSAGE_BOX, duration);
    }

    public void Hide(string name)
    {
        if (IsVisible && GetChild(name) is { } notice)
        {
            notice.Active = false;
        }
    }

    public void HideAll()
    {
        if (!IsVisible)
        {
            return;
        }

        foreach (SceneObject notice in notifies.Values)
        {
            notice.Active = false;
        }
    }

    public SceneObject? GetChild(string childName) => notifies.GetValueOrDefault(childName);

    protected override void OnCreated()
    {
        foreach (SceneObject child in Object.Children)
        {
            notifies[child.Name] = child;
        }
    }

    private bool IsVisible => Object.ActiveInScene;

    private static IEnumerator DelayeShow(SceneObject notice)
    {
        yield return Wait.Seconds(SideDelay);
        notice.Active = true;
    }

    private IEnumerator DelayedHideAll(float delay)
    {
        yield return Wait.Seconds(delay);
        HideAll();
    }
}
