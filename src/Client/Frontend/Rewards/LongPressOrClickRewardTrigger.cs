using System.Numerics;

/// <summary>Says what a reward is good for while a finger stays on it.</summary>
public sealed class LongPressOrClickRewardTrigger : LongPressTip
{
    public RewardItem? item;

    /// <summary>The reward, where no item shows it.</summary>
    public RewardData? m_rewardData { get; set; }

    public override void ShowRewardInfo(Vector2 eventData)
    {
        if ((item is null ? m_rewardData : item.data) is { } reward)
        {
            Utile.ShowRewardTip(Transform, reward, eventData);
        }
    }
}
