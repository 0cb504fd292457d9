using Sideline;
using QuestType = Zanra.UIStoryQuest.QuestType;

namespace Zanra;

/// <summary>One task of a story match: what it asks, how far it has come and whether it is done.</summary>
public partial class UIStoryQuestSlot : Component
{
    /// <summary>Shown once the task is done, and until then.</summary>
    public SceneObject icon_on = null!;
    public SceneObject icon_off = null!;

    public Label questName = null!;
    public Label questScore = null!;
    public UIStoryQuest? storyQuest;

    public enum QuestState
    {
        Failed = 0,
        Progress = 1,
        Completed = 2,
    }

    public QuestType questType { get; set; }

    public int curScore { get; set; }

    /// <summary>What the task asks for.</summary>
    public int maxScore { get; set; }

    public QuestState questState { get; set; }

    public void SetDisplayElements(QuestType type, string description, int current, int target, QuestState state)
    {
        questType = type;
        SetIcon(state == QuestState.Completed);
        questName.Text = description;
        SetScore(current, target);
        questState = state;
    }

    /// <summary>Judges the task by the match, whatever value is given. What is done stays done.</summary>
    public void UpdateStates(int value)
    {
        if (questState == QuestState.Completed)
        {
            return;
        }

        SetState(ref value);
        SetIcon(questState == QuestState.Completed);
        SetScore(value, maxScore);
        if (storyQuest != null)
        {
            SetTextColor(questState switch
            {
                QuestState.Completed => storyQuest.completedColor,
                QuestState.Progress => storyQuest.progressingColor,
                _ => storyQuest.defaultColor,
            });
        }
    }

    /// <summary>Works out how far the task has come, and its state.</summary>
    public void SetState(ref int value)
    {
        GameManager match = GameManager.Current;
        bool isOver = match.state.behaviour == GameBehaviour.ID.MatchResult;
        (int own, int other) = match.analyzer.ScoresOf(match.state);
        int rank = isOver && questType == QuestType.UserRank
            ? match.analyzer.GetUserScoreRank(Character.userCharID)
            : 0;
        (value, bool isMet, questScore.Object.Active) = questType switch
        {
            QuestType.Win or QuestType.WinOnDurudud or QuestType.WinOnRido => (0, isOver && own > other, false),
            QuestType.WinNpointHigherThanOppo => (own - other, isOver && own - other >= maxScore, false),
            QuestType.OppoScoreLessThanNpoint => (other, isOver && other < maxScore, false),
            QuestType.UserRank => (rank, isOver && rank <= maxScore, true),
            QuestType.TeamScore => (own, own >= maxScore, true),
            _ when CountOf(match.analyzer.GetCharacterResult(Character.user) ?? new()) is uint count
                => ((int)count, count >= maxScore, true),
            _ => (0, false, true),
        };
        questState = isMet ? QuestState.Completed : isOver ? QuestState.Failed : QuestState.Progress;
    }

    public void SetIcon(bool completed) => (icon_on.Active, icon_off.Active) = (completed, !completed);

    public void SetScore(int current, int target)
    {
        curScore = questType == QuestType.UserRank ? current : Math.Min(current, target);
        maxScore = target;
        questScore.Text = $"{curScore}/{maxScore}";
    }

    public void SetTextColor(Color colour) => questName.Tint = questScore.Tint = colour;

    protected override void OnCreated()
    {
        storyQuest = Object.GetInParents<UIStoryQuest>();
        SetDisplayElements(QuestType.None, "", 0, 0, QuestState.Progress);
    }

    private uint? CountOf(ZanraLobby2Game.PlayerResult result) => questType switch
    {
        QuestType.Rebound => result.rebound,
        QuestType.Blocking => result.block,
        QuestType.Steal => result.steal,
        QuestType.ThreePoint => result.threepoints,
        QuestType.TwoPoint => result.points,
        QuestType.Assist => result.assist,
        QuestType.LooseBall => result.loose,
        QuestType.UserScore => result.score,
        QuestType.Dunk => result.dunk,
        _ => null,
    };
}
