using Sideline;

/// <summary>Shows what a quest has given: one reward, or a row of them.</summary>
public sealed class QuestRewardWin : Component
{
    /// <summary>Shows the only reward, and is copied for each of several.</summary>
    public RewardItem rewardItem = null!;
    public SceneObject obj_parent = null!;
    public Label txt_reward = null!;

    public void SetData(RewardData reward)
    {
        Utile.DestroySlotAllChild(obj_parent);
        (Object.Active, rewardItem.Object.Active, txt_reward.Object.Active) = (true, true, false);
        rewardItem.SetData(reward);
    }

    public void SetData(List<RewardData> rewards)
    {
        (Object.Active, rewardItem.Object.Active, txt_reward.Object.Active) = (true, false, true);
        Utile.CreateAndUpdateGrid(obj_parent.Transform, rewardItem, rewards, (reward, item) => item.SetData(reward));
    }

    public void OnClickOK() => Object.Active = false;
}
