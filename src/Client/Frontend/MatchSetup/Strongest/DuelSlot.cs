using Sideline;

/// <summary>A row of the contest's ranking, or of the user's duels.</summary>
public sealed class DuelSlot : ScrollableCell<DuelLine>
{
    public Label Before = null!;
    public PersonView Person = null!;
    public Label After = null!;

    /// <summary>Marks the user's own row.</summary>
    public SceneObject Own = null!;

    protected override void Show(DuelLine line)
    {
        (Before.Text, After.Text) = (line.Before, line.After);
        Person.Show(
            line.Person.Text("name"), line.Person.Int("icon"), line.Person.Int("frame"), line.Person.Int("level"), stage: null);
        Own.Active = line.Uid == UsersDataManager.instance.playUserData.uid;
    }
}
