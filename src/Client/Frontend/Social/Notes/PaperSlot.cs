using Sideline;

/// <summary>A note in the list.</summary>
public sealed class PaperSlot : Component
{
    public Label titleLabel = null!;
    public Label contentLabel = null!;
    public SceneObject selectObj = null!;
    public SceneObject noReadObj = null!;
    public SceneObject readedObj = null!;
    public FriendPaper List = null!;

    public PaperData? data { get; private set; }

    public void SetData(PaperData note)
    {
        data = note;
        UpdateUI();
    }

    public void UpdateUI()
    {
        if (data is { } note)
        {
            (titleLabel.Text, contentLabel.Text) = (Markup.Plain(note.title), Markup.Plain(note.name));
            (noReadObj.Active, readedObj.Active) = (note.ifread == 0, note.ifread != 0);
        }
    }

    public void OnClick() => List.Read(this);
}
