using Sideline;

/// <summary>A bar of tabs of which one is chosen. It only switches their looks; the screen does the rest.</summary>
[TemplateRecord]
public sealed class TabDatas
{
    public List<TabData> obj_tab = [];

    public int tabindex { get; set; }

    /// <summary>Chooses a tab. True when it was chosen before.</summary>
    public bool SetContents(int index, Action? call = null)
    {
        int before = tabindex;
        tabindex = index;
        for (int i = 0; i < obj_tab.Count; i++)
        {
            obj_tab[i].SetCheck(i == index);
        }

        call?.Invoke();
        return before == tabindex;
    }

    public void HideAllCheck() => obj_tab.ForEach(tab => tab.SetCheck(false));
}
