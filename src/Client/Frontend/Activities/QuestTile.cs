using Sideline;

/// <summary>A quest, or a box that the points of quests open: how far it has come, and what it gives.</summary>
public sealed class QuestTile : Component
{
    public Label Name = null!;
    public Label Figures = null!;
    public Bar Progress = null!;
    public Transform Gifts = null!;

    /// <summary>The resting cell that is copied for each reward.</summary>
    public NewRewardItem Gift = null!;
    public Touchable ClaimButton = null!;
    public SceneObject Taken = null!;

    private Action<Component>? _claim;

    /// <summary>Shows one; the last argument is called with the button that was pressed.</summary>
    public void Show(string name, int done, int target, List<RewardData> rewards, bool isTaken, Action<Component> claim)
    {
        (Name.Text, Figures.Text, _claim) = (name, $"{done}/{target}", claim);
        Progress.Value = (float)done / Math.Max(target, 1);
        (ClaimButton.Object.Active, Taken.Active) = (done >= target && !isTaken, isTaken);
        Utile.AddChild(Gifts, Gift, rewards, (reward, cell) => cell.SetData(reward));
    }

    public void Claim() => _claim?.Invoke(ClaimButton);
}
