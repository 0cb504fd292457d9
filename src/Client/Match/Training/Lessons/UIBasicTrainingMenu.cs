using System.Collections;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The lessons of the group. An arrow points to the one that should come next; none is ever locked.</summary>
public sealed partial class UIBasicTrainingMenu : Component
{
    public ScrollView scrollRect = null!;

    /// <summary>Copied for each lesson.</summary>
    public UIBasicTrainingMenuItem menuItemTemplate = null!;
    public SceneObject menuItemRoot = null!;

    private readonly OrderedDictionary<ID, UIBasicTrainingMenuItem> menuItems = [];
    private int index;

    private static BasicTrainingPrefs? Prefs => GameManager.Instance?.basicTrainingManager.OrNull()?.prefs;

    /// <summary>How far down the list the item is that should be seen; 1 is the top.</summary>
    private float nomalizedPosition => menuItems.Count > 1 ? 1 - (index / (float)(menuItems.Count - 1)) : 1;

    public void CreateMenuItem(OrderedDictionary<ID, BasicTrainingBehaviour> lessons)
    {
        menuItemTemplate.Object.Active = false;
        foreach ((int place, BasicTrainingBehaviour lesson) in lessons.Values.Index())
        {
            LoadMenuItem(lesson, place);
        }

        SetComplete();
    }

    public void LoadMenuItem(BasicTrainingBehaviour lesson, int place)
    {
        if (lesson.charBehavID == ID.None)
        {
            return;
        }

        UIBasicTrainingMenuItem item = menuItemTemplate.Object.Copy(menuItemRoot).Get<UIBasicTrainingMenuItem>()!;
        item.CreateItem(lesson, place);
        item.Object.Active = true;
        menuItems.Add(lesson.charBehavID, item);
    }

    /// <summary>Marks what has been passed.</summary>
    public void SetComplete()
    {
        foreach ((bool isCleared, UIBasicTrainingMenuItem item) in BasicTrainingPrefs.allProgress.Zip(menuItems.Values))
        {
            item.UpdateProgress(isCleared);
        }
    }

    public UIBasicTrainingMenuItem? GetBasicTrainingItem(ID lesson)
    {
        UIBasicTrainingMenuItem? item = menuItems.GetValueOrDefault(lesson);
        index = item?.index ?? 0;
        return item;
    }

    public void ShowArrow(ID lesson, bool value)
    {
        if (GetBasicTrainingItem(lesson) is { } item)
        {
            DisableAllArrow();
            item.arrowRoot.Active = value;
        }
    }

    public void DisableAllArrow()
    {
        foreach (UIBasicTrainingMenuItem item in menuItems.Values)
        {
            item.arrowRoot.Active = false;
        }
    }

    /// <summary>Whoever leaves the suggested lesson, passed or not, is shown the next.</summary>
    public void ShowArrowNextItem(ID left)
    {
        if (Prefs is not { } prefs || left != prefs.currentProgress || !menuItems.ContainsKey(left))
        {
            return;
        }

        int next = menuItems.IndexOf(left) + 1;
        prefs.currentProgress = next < menuItems.Count ? menuItems.GetAt(next).Key : ID.None;
        DisableAllArrow();
        ShowArrow(prefs.currentProgress, true);
    }

    public void SetFocus(ID lesson)
    {
        if (lesson != ID.None)
        {
            GetBasicTrainingItem(lesson);
            SetFocus();
        }
    }

    public void SetFocus()
    {
        if (Object.ActiveInScene)
        {
            Run(Scroll());
        }
    }

    // The list is left while it is hidden, and has no length before it has been laid out.
    protected override void OnEnabled()
    {
        SetFocus();
        BeginWithNext();
    }

    /// <summary>Whoever has no pointer can go on to the suggested lesson at once.</summary>
    private void BeginWithNext()
    {
        if (Sideline.Input.Touches.Count == 0
            && Prefs is { } prefs && menuItems.GetValueOrDefault(prefs.currentProgress) is { } next)
        {
            Sideline.Engine.Current.Focus.Give(next.button.Touch, isShown: true);
        }
    }

    private IEnumerator Scroll()
    {
        yield return null;
        scrollRect.Offset = scrollRect.Limit * (1 - Math.Clamp(nomalizedPosition, 0, 1));
    }
}
