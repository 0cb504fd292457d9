/*
 * Fills a row of reward slots with the gifts of the first tutorial step not yet received.
 * LoadGuideRewardData passes the gift list to the scripts, which fill PublicGameData.guideReward;
 * UpdateUI reads that table each time the component is enabled. While the table is empty, every
 * slot stays hidden.
 */
using Quorra;
using Sideline;

/// <summary>Shows what the tutorial gives next.</summary>
public sealed partial class KoFirstSelectGuide : Component
{
    public RewardItem[] items = [];

    private const string Gifts = "assets/zanralobby/text/text/in_game_rewards.txt";

    /// <summary>Hands the scripts the list of all gifts, from which they fill the table.</summary>
    public static void LoadGuideRewardData()
        => AssetBundleLoader.LoadTextAsset("text", Gifts, assets =>
        {
            if (assets is [TextAsset text, ..])
            {
                Util.CallMethod("Game", "EventSendMessage", "InGameReward", text.Text);
            }
        });

    public static void ClearAll() => PublicGameData.guideReward.Clear();

    public void UpdateUI()
    {
        // Sorting by key makes "first" mean the lowest step. When all steps are received, the
        // default pair has a null Value, which becomes an empty list.
        List<RewardData> rewards = PublicGameData.guideReward.OrderBy(step => step.Key)
            .FirstOrDefault(step => !InGameGuideRewardInterface.IfReceiveRewardByStep(step.Key)).Value ?? [];

        for (int i = 0; i < items.Length; i++)
        {
            // With three slots and two rewards the third slot is hidden; rewards beyond the last
            // slot are not shown.
            items[i].Object.Active = i < rewards.Count;
            if (i < rewards.Count)
            {
                items[i].SetData(rewards[i]);
            }
        }
    }

    protected override void OnEnabled() => UpdateUI();
}
