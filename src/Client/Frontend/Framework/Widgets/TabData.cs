using Sideline;

/// <summary>One tab with its two looks.</summary>
[TemplateRecord]
public sealed class TabData
{
    public SceneObject? tab;

    /// <summary>What is seen while it is not chosen.</summary>
    public SceneObject? BackGround;

    /// <summary>What is seen while it is chosen.</summary>
    public SceneObject? CheckMark;

    /// <summary>The pages that belong to it, for its screen.</summary>
    public SceneObject[] Contents = [];

    /// <summary>The page that belongs to it, for its screen.</summary>
    public SceneObject? Content;

    /// <summary>Shows one of some tabs as chosen, and only its pages. Tabs may share some.</summary>
    public static void Choose(List<TabData> tabs, int index)
    {
        foreach ((int place, TabData each) in tabs.Index())
        {
            each.SetCheck(place == index);
        }

        foreach (SceneObject page in tabs.SelectMany(tab => tab.Contents))
        {
            page.OrNull()?.Active = tabs.ElementAtOrDefault(index)?.Contents.Contains(page) == true;
        }
    }

    /// <summary>Lets every tab be pressed but the chosen one: to choose that again would change nothing.</summary>
    public static void RestChosen(List<TabData> tabs, int index)
    {
        foreach ((int place, TabData each) in tabs.Index())
        {
            each.CheckMark?.Parent?.Get<Button>()?.Interactable = place != index;
        }
    }

    /// <summary>Shows it as chosen, or as not.</summary>
    public void SetCheck(bool isShow)
    {
        CheckMark.OrNull()?.Active = isShow;
        BackGround.OrNull()?.Active = !isShow;
    }
}
