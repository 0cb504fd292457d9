using Config;

namespace Sideline.ContentBuilder;

internal sealed partial class Economy
{
    public BundleItem Potions() => Records(Own("potions").Select(row => new Config.ExpPotion(
        row.Int("id"), row.Text("name"), $"SHOPINFO2{row.Int("id") - 1}", row.Int("exp"), row.Int("level"),
        $"RewardType13{row.Int("id")}")));

    public BundleItem Boxes() => Json("ch_RewardBox.txt", Own("reward_boxes").Select(
        row => new { id = row.Int("id"), rewards = Purse(row.Int("coin"), row.Int("cash")) }));
}
