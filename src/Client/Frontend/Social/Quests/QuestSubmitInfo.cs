/*
 * Shows a quest's name and fills a fixed row of cells with its rewards. Closing hides the object
 * but leaves the quest in data.
 */
using Sideline;

/// <summary>Tells what a quest gives.</summary>
public sealed class QuestSubmitInfo : Component
{
    public RewardItem[] rewardItems = [];

    /// <summary>What it asks for.</summary>
    public Label? Quest;

    public QuestData? data { get; private set; }

    public void ShowQuestInfo(QuestData quest)
    {
        (Object.Active, data) = (true, quest);
        Quest?.Text = quest.name;
        foreach ((int place, RewardItem item) in rewardItems.Index())
        {
            // With two rewards and three cells, places 0 and 1 are filled and place 2 is hidden.
            item.Object.Active = place < quest.rewardList.Count;
            if (item.Object.Active)
            {
                item.SetData(quest.rewardList[place]);
            }
        }
    }

    public void OnClose() => Object.Active = false;
}
