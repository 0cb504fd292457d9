using Sideline;
using PlayerResult = ZanraLobby2Game.PlayerResult;

namespace Zanra;

/// <summary>
/// What a player has done in a match, and how that makes him its most valuable one. Of two whose deeds are worth the same, the
/// one who has done more for others comes first: the figures are compared in this order.
/// </summary>
internal readonly record struct Deeds(
    int Assists, int Blocks, int Rebounds, int Steals, int Dribbles, int ThreePointers, int TwoPointers, int LooseBalls)
    : IComparable<Deeds>
{
    /// <summary>What taking part is worth.</summary>
    private const float ForTakingPart = 5;

    public static Deeds Of(PlayerResult box) => new(
        (int)box.assist,
        (int)box.block,
        (int)box.rebound,
        (int)box.steal,
        (int)box.dribble,
        (int)box.threepoints,
        (int)box.points,
        (int)box.loose);

    /// <summary>What the deeds are worth by the weights of a body's court position.</summary>
    public float WorthFor(int model)
    {
        string position = CharacterDataManager.instance.GetPlayerDataByModelId(model)?.position ?? "";
        if (!CharacterDataManager.dicMvpRule.TryGetValue(position, out MvpRuleData? rule))
        {
            Log.Error($"Mvp table has no{position}data!");
            return ForTakingPart;
        }

        return (TwoPointers * rule.score) + (ThreePointers * rule.three_score) + (Steals * rule.steal)
            + (Blocks * rule.block) + (Rebounds * rule.rebound) + (Assists * rule.assists)
            + (LooseBalls * rule.dribble) + ForTakingPart;
    }

    public int CompareTo(Deeds other) => Order.CompareTo(other.Order);

    private (int, int, int, int, int, int, int) Order
        => (Assists, Blocks, Rebounds, Steals, Dribbles, ThreePointers, TwoPointers);
}
