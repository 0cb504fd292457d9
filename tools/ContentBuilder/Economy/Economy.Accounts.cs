/*
 * Makes the tables for account levels, mentors, head pictures and quick messages. AccountLevels
 * does the most: for each level it gathers what other tables unlock at that same level, so a new
 * mentor, ornament or rune slot shows up there without a change to the level table.
 */
using Config;

namespace Sideline.ContentBuilder;

internal sealed partial class Economy
{
    public BundleItem AccountLevels() => Records(Levels("account_levels").Select(row =>
    {
        int level = row.Int("level");
        bool opensLadder = level == Rule("rank_open_level");
        // A level without a reward gets zero coins rather than null, and more than one is an
        // error.
        Config.RewardItem reward = row.Rewards("rewards") switch
        {
            [] => new(RewardType.Coin, 0, 0, 0),
            [Reward only] => new((RewardType)only.Kind, only.Key, only.Param, only.Value),
            _ => throw row.Error("A level has one reward."),
        };
        string mentors = string.Join('|', Own("mentors").Where(mentor => mentor.Int("level") == level)
            .Select(mentor => Find(Mentors, "rune_id", mentor.Int("id"), mentor).Text("name_string")));
        // Names are joined with a bar: ornaments 3 and 5 give "ORNAMENT_3|ORNAMENT_5", and the
        // ladder comes last.
        string features = string.Join('|', Own("ornaments").Where(ornament => ornament.Int("level") == level)
            .Select(ornament => $"ORNAMENT_{ornament.Int("id")}")
            .Concat(opensLadder ? ["UnlockedLadder"] : []));
        int runeSlots = Own("rune_slots").Count(slot => slot.Int("level") == level);
        // The last argument is true when the level unlocks anything at all.
        return new UserExp(
            level, $"l{level}", "", row.Int("exp"), reward, features, runeSlots, 0, mentors,
            features.Length + mentors.Length + runeSlots > 0);
    }));

    public BundleItem Hiring() => Same("mentors.csv");

    public BundleItem Heads() => Lines("ch_headframe.csv",
    [
        "heads and frames",
        "1 a head; 2 a frame",
        "type,id",
        .. Own("heads").Select(row => $"{row.Int("type")},{row.Int("id")}"),
    ]);

    public BundleItem QuickMessages() => Records(Own("quick_messages").Select(
        row => new QuickMessage(
            row.Int("id"), $"msg{row.Int("id")}", row.Text("text"), $"QuickMessage_{row.Int("id")}")));
}
