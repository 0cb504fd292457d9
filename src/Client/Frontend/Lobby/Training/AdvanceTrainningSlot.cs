using Sideline;

/// <summary>The card of one section of the course.</summary>
public sealed class AdvanceTrainningSlot : Component
{
    public Label txt_lable = null!;
    public SceneObject obj_Lock = null!;

    /// <summary>Says on the lock what opens it.</summary>
    public Label Reason = null!;
    public SceneObject obj_Finished = null!;
    public SceneObject obj_RewardTip = null!;

    /// <summary>A star for each stage, full where it is passed.</summary>
    public Label Stages = null!;

    /// <summary>The first of the section's rewards.</summary>
    public RewardItem Reward = null!;

    public AdvanceTrainingData? data { get; private set; }

    public void SetData(AdvanceTrainingData section)
    {
        data = section;
        UpdateUI();
    }

    public void UpdateUI()
    {
        if (data is null)
        {
            return;
        }

        txt_lable.Text = data.Name;
        obj_Lock.Active = !data.IsFinished && !data.IsOpen;
        Reason.Text = data.Reason;
        obj_Finished.Active = data.IsFinished;
        obj_RewardTip.Active = data.IsOpen && !data.IsGetReward;
        Stages.Text = string.Concat(data.ToAdvanceTrain().Select(isPassed => isPassed ? "[:star]" : "[:star-empty]"));
        if (data.rewardList is [{ } reward, ..])
        {
            Reward.SetData(reward);
        }
    }

    /// <summary>Nothing: the screen claims a reward by itself.</summary>
    public void OnClickGetAdvanceReward()
    {
    }
}
