using System.Text.Json.Serialization;

namespace BackEnd;

/// <summary>
/// What an account was given and what it has now, as a reply tells it. The gifts stand before the totals: a client that
/// adds the one and takes over the other ends with the totals.
/// </summary>
public sealed class Receipt
{
    private readonly World _world;
    private readonly int _uid;
    private object? _more;

    internal Receipt(World world, int uid, IReadOnlyList<Reward> rewards)
        => (_world, _uid, Rewards) = (world, uid, rewards);

    /// <summary>The reply's members, as they are when it is written.</summary>
    [JsonExtensionData]
    public IDictionary<string, object?> Members
    {
        get
        {
            Account account = _world.Accounts.Get(_uid);
            bool concernsCharacters
                = Rewards.Any(reward => reward.Kind is RewardKind.Character or RewardKind.CharacterExp);
            return Replies.Join(
                Rewards.Count > 0 ? new { rewards = Describe(Rewards) } : null,
                new
                {
                    coin = account.Coin,
                    cash = account.Cash,
                    player_frag = _world.Bank.Count(_uid, Reward.CharacterFragment),
                    skin_frag = _world.Bank.Count(_uid, Reward.SkinFragment),
                },
                _more,
                concernsCharacters ? new { player_list = CharacterRequests.Owned(_world, _uid) } : null);
        }
    }

    internal IReadOnlyList<Reward> Rewards { get; }

    /// <summary>Has the reply tell more: <c>With(new { section })</c>.</summary>
    public Receipt With(object more)
    {
        _more = more;
        return this;
    }

    /// <summary>Rewards as every reply lists them.</summary>
    internal static object[] Describe(IEnumerable<Reward> rewards) =>
    [
        .. rewards.Select(reward => new
        {
            type = (int)reward.Kind,
            key = reward.Key,
            value = reward.Value,
            param = reward.Param,
        }),
    ];
}
