using Sideline;

/// <summary>One of the rewards in a mail, with its name.</summary>
public sealed class MailInfoSlot : Component
{
    public MailRewardItem item = null!;
    public Label RewardItemNumLabel = null!;
    public Label RewardItemNameLabel = null!;
    public DrawingView? Tag;

    public RewardData? data { get; private set; }

    public void SetData(RewardData reward)
    {
        data = reward;
        item.SetData(reward);
        RewardItemNumLabel.Text = $"x {reward.RewardValue:N0}";
        RewardItemNameLabel.Text = reward.Name;
        if (Tag is not null)
        {
            reward.SetRewardTag(Tag);
        }
    }
}
