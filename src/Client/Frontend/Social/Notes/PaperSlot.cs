/*
 * Draws one row of the notes and passes a click to FriendPaper.Read, which sets ifread to 1 after
 * the back end's answer and calls UpdateUI again to switch the read mark.
 */
using Sideline;

/// <summary>A note in the list.</summary>
public sealed class PaperSlot : Component
{
    private const float LongestLine = 270;

    public Label titleLabel = null!;

    /// <summary>Who has written it, and how it begins.</summary>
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
            titleLabel.Text = Markup.Plain(note.title);
            contentLabel.Text = Markup.Plain(Utile.Told(note.name, note.content));
            // The label gets its whole text first, since StringEllipsis is given the label and not
            // the text, and its result then replaces that.
            contentLabel.Text = CommonFunc.StringEllipsis(contentLabel, LongestLine, "...");
            (noReadObj.Active, readedObj.Active) = (note.ifread == 0, note.ifread != 0);
        }
    }

    public void OnClick() => List.Read(this);
}
