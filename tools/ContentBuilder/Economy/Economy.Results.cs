/*
 * Gives the weights by which deeds count toward the MVP, once as records and once as JSON. Both
 * come from ReadMvpRules, so they cannot differ in their numbers.
 */
using Config;

namespace Sideline.ContentBuilder;

internal sealed partial class Economy
{
    public BundleItem MvpRules() => Records(ReadMvpRules());

    public BundleItem MvpWeights() => Json("ch_MvpRule.txt", ReadMvpRules().Select(rule => new
    {
        rule.id,
        position = rule.position.ToString(),
        rule.rebound,
        rule.score,
        three_score = rule.threeScore,
        rule.assists,
        rule.block,
        rule.dribble,
        rule.steal,
    }));

    /// <summary>Deeds count the same with two a side as with three.</summary>
    private IEnumerable<MvpRule> ReadMvpRules() => _tables[Deeds].Select((row, i) =>
    {
        // The order of these names fixes what each w[i] means, so it must match the order of the
        // constructor's arguments below.
        float[] w = [.. "doublepoint threepoint steal block rebound assist looseball".Split(' ').Select(row.Float)];
        CharacterPosition position = Enum.TryParse(row.Text("chartype"), out CharacterPosition read)
            ? read
            : throw row.Error("This is no position.");
        // Ids follow the row's place from 1. The seven weights are passed twice, once for each
        // size of team.
        return new MvpRule(
            i + 1, $"c{i + 1}", "", position,
            w[0], w[1], w[2], w[3], w[4], w[5], w[6],
            w[0], w[1], w[2], w[3], w[4], w[5], w[6]);
    });
}
