using Sideline;

/// <summary>The tab of a page with mentors, which says what the player calls it.</summary>
public sealed class MentorPageTab : Component
{
    public SceneObject On = null!;
    public SceneObject Off = null!;

    /// <summary>Shows a page, or hides a tab that has none.</summary>
    public void Show(MentorPage? page)
    {
        Object.Active = page is not null;
        bool isChosen = page?.Number == MentorDataManager.Page;
        (On.Active, Off.Active) = (isChosen, !isChosen);
        Object.Get<Button>()!.Interactable = !isChosen;
        string name = page is { Name.Length: > 0 }
            ? Markup.Plain(page.Name)
            : string.Format(Localization.Localize("COACH_PAGE"), page?.Number);
        Object.GetAllInChildren<Label>(inactiveToo: true).ForEach(label => label.Text = name);
    }
}
