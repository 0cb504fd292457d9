/*
 * Shows the score of a lesson's first objective and one mark for each attempt of all its
 * objectives. GenerateTask sets the title and fills taskItems, CompleteCurrentTask then moves
 * index along that list and refreshes the score, and RemoveItem destroys the marks. GenerateTask
 * adds to the list without emptying it, so RemoveItem belongs between two lessons.
 */
using Sideline;

namespace Zanra;

/// <summary>What has to be done, and a mark for each attempt.</summary>
public sealed partial class UIBasicTrainingTask : Component
{
    /// <summary>
    /// Filled by ShowScore: 2 successes towards a goal of 3 give the title followed by (2/3), with
    /// only the 2 in colour.
    /// </summary>
    private const string FORMAT = "{0} (<color={1}>{2}</color>/{3})";

    public Label title = null!;

    /// <summary>Copied for each attempt.</summary>
    public UIBasicTrainingTaskItem Item = null!;
    public SceneObject uiRoot = null!;
    public Button toListbutton = null!;
    public Color attemptColor = Color.White;
    public Color successColor = Color.White;

    private readonly List<UIBasicTrainingTaskItem> taskItems = [];
    private BasicTrainingObjective? currentObjective;
    private string titleText = "";
    private int index;

    public void GenerateTask(BasicTrainingBehaviour lesson)
    {
        Object.Active = lesson.objectives.Count > 0;
        if (!Object.Active)
        {
            return;
        }

        currentObjective = lesson.objectives[0];
        index = 0;
        titleText = Localization.Localize(lesson.menuItemKey);
        ShowScore(attemptColor);
        Item.Object.Active = false;
        // Objectives of 3 and 2 attempts give 5 marks, although the score in the title counts for
        // the first objective alone.
        for (int left = lesson.objectives.Sum(objective => objective.attemptCount); left > 0; left--)
        {
            UIBasicTrainingTaskItem mark = Item.Object.Copy(uiRoot).Get<UIBasicTrainingTaskItem>()!;
            mark.Object.Active = true;
            mark.UpdateProgress(UIBasicTrainingTaskItem.Achievement.None);
            taskItems.Add(mark);
        }
    }

    /// <summary>Marks an attempt. Those beyond the last mark change that one.</summary>
    public void CompleteCurrentTask(bool isFailed)
    {
        if (taskItems.Count == 0)
        {
            return;
        }

        // With 3 marks, a fourth attempt arrives with index 3, is drawn back to 2 and repaints the
        // last mark.
        index = Math.Min(index, taskItems.Count - 1);
        taskItems[index].UpdateProgress(
            isFailed ? UIBasicTrainingTaskItem.Achievement.Fail : UIBasicTrainingTaskItem.Achievement.Success);
        index++;
        ShowScore(currentObjective is { isCompleted: true, isReached: true } ? successColor : attemptColor);
    }

    public void RemoveItem()
    {
        // The template Item is not in this list, so it survives for the next lesson.
        foreach (UIBasicTrainingTaskItem mark in taskItems)
        {
            mark.Object.Destroy();
        }

        taskItems.Clear();
    }

    /// <summary>Ends the lesson, and goes back to the menu.</summary>
    public void OnToListButtonClick()
    {
        BasicTrainingManager.Invoke(BasicTrainingBehaviour.BasicTrainingEvents.OnFinished);
        GameManager.Current.basicTrainingManager?.UpdateToContrastBehaviour();
    }

    private void ShowScore(Color color)
        => title.Text = string.Format(
            FORMAT, titleText, color.ToHex(), currentObjective!.successCount, currentObjective.goalCount);
}
