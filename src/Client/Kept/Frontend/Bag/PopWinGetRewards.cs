using Sideline;

/// <summary>A list of rewards on a panel of another screen.</summary>
public sealed class PopWinGetRewards : Component
{
    public Action? ShowBeforeAction;
    public Action? ShowAfterAction;

    /// <summary>What the cells are copies of.</summary>
    public RewardItem rewardItem = null!;
    public Transform parrent = null!;

    private List<RewardData> rewards = [];

    public void Show(List<RewardData> list)
    {
        ShowBeforeAction?.Invoke();
        rewards = list;
        Object.Active = true;
        UpdateUI();
    }

    public void UpdateUI() => Utile.AddChild(parrent, rewardItem, rewards, (reward, cell) => cell.SetData(reward));

    public void OnClickClose()
    {
        ShowAfterAction?.Invoke();
        Object.Active = false;
    }

    public void ClearAction() => ShowBeforeAction = ShowAfterAction = null;
}
