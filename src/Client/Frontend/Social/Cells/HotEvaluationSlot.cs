/*
 * Shows a comment with its author and likes, and passes a click on the like button to the
 * surrounding MyPlayerInfo. Labels and button are optional, so a template may leave any of them
 * out.
 */
using Sideline;

/// <summary>A comment on a character that many like.</summary>
public sealed class HotEvaluationSlot : Component
{
    private const float LongestLine = 220;

    public Label? userNameLabel;
    public Label? userNameOutLabel;
    public Label? evaluationContentLabel;

    /// <summary>Says how many like it. Nobody likes his own.</summary>
    public Button? Praise;

    public EvaluationInfo? data { get; private set; }

    public void SetData(EvaluationInfo comment)
    {
        data = comment;
        string name = Markup.Plain(comment.playerName);
        userNameLabel?.Text = name;
        userNameOutLabel?.Text = name;
        if (evaluationContentLabel is { } words)
        {
            words.Text = Markup.Plain(comment.content);
            // The full text is put into the label first, because the shortening works from the
            // label and its result then replaces that text.
            words.Text = CommonFunc.StringEllipsis(words, LongestLine, "...");
        }

        if (Praise is { } praise)
        {
            praise.Text = $"{comment.pariseNum}";
            praise.Style = comment.isParise ? "yes" : "button";
            CommonFunc.SetGrey(praise.Object, comment.uid == UsersDataManager.instance.playUserData.uid);
        }
    }

    public void OnPraise()
    {
        if (data is { } comment && Praise is { } praise)
        {
            // Hands over the button too; without a MyPlayerInfo among the parents the click does
            // nothing.
            Object.GetInParents<MyPlayerInfo>()?.Praise(comment, praise);
        }
    }
}
