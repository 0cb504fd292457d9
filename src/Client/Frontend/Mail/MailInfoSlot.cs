using Sideline;

/// <summary>One of the rewards in a mail, with its name.</summary>
public sealed class MailInfoSlot : Component
{
    private const float TakenOpacity = 0.55f;

    public MailRewardItem item = null!;
    public Label RewardItemNumLabel = null!;
    public Label RewardItemNameLabel = null!;
    public DrawingView? Tag;

    /// <summary>Says that the reward has been taken.</summary>
    public SceneObject Taken = null!;

    public RewardData? data { get; private set; }

    public void SetData(RewardData reward)
    {
        data = reward;
        item.SetData(reward);
        RewardItemNumLabel.Text = reward.Count("x ");
        RewardItemNameLabel.Text = reward.Name;
        if (Tag is not null)
        {
            reward.SetRewardTag(Tag);
        }
    }

    /// <summary>Shows whether the reward has been taken.</summary>
    public void Mark(bool isTaken)
    {
        Taken.Active = isTaken;
        item.Get<Place>()?.Opacity = isTaken ? TakenOpacity : 1;
    }
}
