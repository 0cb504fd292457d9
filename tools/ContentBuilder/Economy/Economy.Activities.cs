/*
 * Collects the rewards of guides and activities in one JSON object. Tips and wins keep an id for
 * each row through Of, while the research rows are flattened into a single list of rewards without
 * ids.
 */
namespace Sideline.ContentBuilder;

internal sealed partial class Economy
{
    public BundleItem Activities()
    {
        return Json("ch_activity.txt", new Dictionary<string, object>
        {
            ["guide_rewards"] = Of("guide_rewards", "guide", "tips"),
            ["research_rewards"] = Own("activity_rewards").Where(row => row.Text("kind") == "research")
                .SelectMany(row => Describe(row.Rewards("rewards"))),
            ["3v3win_rewards"] = Of("activity_rewards", "kind", "win"),
        });

        IEnumerable<object> Of(string table, string column, string kind) => Own(table)
            .Where(row => row.Text(column) == kind)
            .Select(row => new { id = row.Int("id"), rewards = Describe(row.Rewards("rewards")) });
    }
}
