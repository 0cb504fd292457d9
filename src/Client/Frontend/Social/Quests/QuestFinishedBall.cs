using Sideline;

/// <summary>A sign for a quest, which is covered until its reward was taken.</summary>
public sealed class QuestFinishedBall : Component
{
    public SceneObject obj_mask = null!;
    public int Id;

    internal Action? Pressed { get; set; }

    private QuestData? questData;

    public void SetData(QuestData quest)
    {
        (questData, Id) = (quest, quest.questID);
        UpdateUI();
    }

    public void Press() => Pressed?.Invoke();

    public void UpdateUI() => SetMask(questData is not { complete: 1, getreward: 1 });

    public QuestData? GetDate() => questData;

    public void SetMask(bool isCovered) => obj_mask.Active = isCovered;
}
