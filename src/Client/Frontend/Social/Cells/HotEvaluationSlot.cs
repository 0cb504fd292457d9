using Sideline;

/// <summary>A comment on a character that many like.</summary>
public sealed class HotEvaluationSlot : Component
{
    private const float LongestLine = 220;

    public Label? userNameLabel;
    public Label? userNameOutLabel;
    public Label? evaluationContentLabel;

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
            words.Text = CommonFunc.StringEllipsis(words, LongestLine, "...");
        }
    }
}
