/// <summary>A reward of a quest.</summary>
public sealed class QuestRewardItem : RewardItem;
