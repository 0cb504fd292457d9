using Config;

namespace Sideline.ContentBuilder;

internal sealed partial class Economy
{
    /// <summary>What the steps of the tutorial give, in the form of a reply, which scripts can read.</summary>
    public BundleItem TutorialGifts()
    {
        Dictionary<string, IEnumerable<object>> detail = [];
        foreach (Sheet row in Own("guide_rewards").Where(row => row.Text("guide") == "tutorial"))
        {
            if (!detail.TryAdd(row.Text("id"), Describe(row.Rewards("rewards"))))
            {
                throw row.Error($"An earlier row of the tutorial has \"{row.Text("id")}\" too.");
            }
        }

        return Json("in_game_rewards.txt", new object[] { new { detail } });
    }
}
