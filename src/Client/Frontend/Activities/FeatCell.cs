using Sideline;

/// <summary>A feat: its present grade with what that gives, and a ball for each grade.</summary>
public sealed class FeatCell : ScrollableCell<Feat>
{
    public Label Name = null!;
    public Label Figures = null!;
    public Bar Progress = null!;
    public Transform Balls = null!;

    /// <summary>The resting ball that is copied for each grade. A click on one tells what the grade gives.</summary>
    public QuestFinishedBall Ball = null!;
    public Touchable ClaimButton = null!;

    private static ZanraGameQuest? Screen => ZanraGameQuest.instance;

    public void Claim()
    {
        if (DataObject is Feat feat)
        {
            Screen?.TakeFeat(feat.Present, ClaimButton);
        }
    }

    protected override void Show(Feat feat)
    {
        AchieveServerInfo present = feat.Present;
        string words = Localization.Localize($"FEAT_{feat.Number}");
        Name.Text = string.Format(words, present.cond_value);
        Figures.Text = $"{present.schedule}/{present.cond_value}";
        Progress.Value = (float)present.schedule / present.cond_value;
        ClaimButton.Object.Active = present.IsDue;
        Utile.AddChild(Balls, Ball, feat.Grades, (AchieveServerInfo grade, QuestFinishedBall ball) =>
        {
            QuestData told = new()
            {
                questID = grade.id,
                name = string.Format(words, grade.cond_value),
                complete = grade.complete,
                getreward = grade.get_reward,
                rewardList = grade.rewards,
            };
            ball.SetData(told);
            ball.Pressed = () => Screen?.Info.ShowQuestInfo(told);
        });
    }
}
