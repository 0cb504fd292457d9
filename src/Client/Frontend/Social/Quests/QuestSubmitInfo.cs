using Sideline;

/// <summary>Tells what a quest gives.</summary>
public sealed class QuestSubmitInfo : Component
{
    public RewardItem[] rewardItems = [];

    public QuestData? data { get; private set; }

    public void ShowQuestInfo(QuestData quest)
    {
        (Object.Active, data) = (true, quest);
        foreach ((RewardItem item, RewardData reward) in rewardItems.Zip(quest.rewardList))
        {
            item.Object.Active = true;
            item.SetData(reward);
        }
    }

    public void OnClose() => Object.Active = false;
}
