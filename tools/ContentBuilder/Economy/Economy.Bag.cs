/*
 * Writes the potions, the bag's items and the reward boxes, each from its own table.
 */
using Config;

namespace Sideline.ContentBuilder;

internal sealed partial class Economy
{
    /// <summary>
    /// The text keys are built from the id, and the first counts from one less: potion 1 has
    /// SHOPINFO20 and RewardType131.
    /// </summary>
    public BundleItem Potions() => Records(Own("potions").Select(row => new Config.ExpPotion(
        row.Int("id"), row.Text("name"), $"SHOPINFO2{row.Int("id") - 1}", row.Int("exp"), row.Int("level"),
        $"RewardType13{row.Int("id")}")));

    /// <summary>
    /// The value column is 0 for each item, and the id also serves as its text.
    /// </summary>
    public BundleItem Items() => Lines("ch_items.csv",
    [
        "what can lie in the bag",
        "id,type,key,param,value,text,icon,sell",
        .. Own("items").Select(row => string.Join(
            ',', row.Text("id"), row.Text("type"), row.Text("key"), row.Text("param"), 0, row.Text("id"), IconOf(row),
            row.Text("sell"))),
    ]);

    public BundleItem Boxes() => Json("ch_RewardBox.txt", Own("reward_boxes").Select(
        row => new { id = row.Int("id"), rewards = Describe(row.Rewards("rewards")) }));

    /// <summary>The picture of an item.</summary>
    internal static string IconOf(Sheet item) => $"Assets/ZanraLobby/Res/Images/Common/{item.Text("icon")}";
}
