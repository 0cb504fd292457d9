namespace BackEnd;

/// <summary>
/// Where accounts are given things and pay for them; nothing else changes what they own. Both answer with their part of
/// the reply. A claim is what keeps something from being given twice.
/// </summary>
public sealed class Bank(World world)
{
    private static readonly Table s_accountLevels = Table.Of("account_levels");

    private Database Database => world.Database;

    /// <summary>Gives an account a list of rewards, such as "coin:100|character:5:3d".</summary>
    public Receipt Grant(int uid, string rewards) => Grant(uid, Reward.List(rewards));

    /// <summary>
    /// Takes one of several prices, such as those of "coin:1500|cash:60", and refuses who cannot pay it.
    /// </summary>
    /// <param name="uid">Who pays.</param>
    /// <param name="prices">What can be chosen from.</param>
    /// <param name="payment">The currency that he has chosen, as the client counts them; 0 for the only one.</param>
    /// <param name="count">How many he buys.</param>
    public Receipt Charge(int uid, string prices, int payment = 0, int count = 1)
    {
        Reward price = Reward.List(prices).Find(price => payment == 0 || price.Payment == payment);
        return price.Value > 0 && count > 0
            ? Charge(uid, price, (long)price.Value * count)
            : throw Refusal.Toast("It is not sold for that.", "不能用这种货币购买。");
    }

    /// <summary>Notes that an account gets something, and says whether it is for the first time.</summary>
    /// <param name="uid">Who gets it.</param>
    /// <param name="what">The table, then its keys, such as "story/1/6".</param>
    public bool Claim(int uid, string what)
        => Database.Execute($"INSERT OR IGNORE INTO claims VALUES ({uid}, {what})") == 1;

    public bool HasClaimed(int uid, string what)
        => Database.Number($"SELECT count(*) FROM claims WHERE uid = {uid} AND what = {what}") > 0;

    /// <summary>How many of an item an account has.</summary>
    public int Count(int uid, int item)
        => (int)Database.Number($"SELECT count FROM items WHERE uid = {uid} AND id = {item}");

    /// <summary>For how many matches, and until which second, an account gets twice the coins or experience.</summary>
    public (int Matches, long Until) DoublingOf(int uid, bool isExperience)
    {
        RewardKind kind = isExperience ? RewardKind.DoubleExp : RewardKind.DoubleCoin;
        return Database.Find(
            $"SELECT matches, until FROM doublings WHERE uid = {uid} AND kind = {(int)kind}",
            row => (row.GetInt32(0), row.GetInt64(1)));
    }

    /// <summary>
    /// Whether an account's next match pays twice the coins or experience. A match is used up unless a time runs.
    /// </summary>
    internal bool TakeDoubling(int uid, RewardKind kind) => Database.Execute($"""
        UPDATE doublings SET matches = matches - (until <= {world.Now})
        WHERE uid = {uid} AND kind = {(int)kind} AND (until > {world.Now} OR matches > 0)
        """) == 1;

    /// <summary>How long matches go on to pay double, as the client reads it.</summary>
    internal object DescribeDoublings(int uid)
    {
        (int coinMatches, long coinUntil) = DoublingOf(uid, isExperience: false);
        (int expMatches, long expUntil) = DoublingOf(uid, isExperience: true);
        (long begin, long end) = DoubleHours.Of(world.Today);
        return new
        {
            double_coin_count = coinMatches,
            double_coin_dt = coinUntil,
            double_exp_count = expMatches,
            double_exp_dt = expUntil,
            double_hours_begin = begin,
            double_hours_end = end,
        };
    }

    /// <summary>Gifts as they come to an account that has every mentor, or not yet.</summary>
    internal IEnumerable<Reward> Exchange(int uid, IEnumerable<Reward> gifts)
        => gifts.Select(gift => MentorRequests.Exchange(Database, uid, gift));

    /// <summary>Lists what an account can win, as it would get it.</summary>
    internal object[] Describe(int uid, IEnumerable<Reward> gifts) => Receipt.Describe(Exchange(uid, gifts));

    internal Receipt Grant(int uid, IEnumerable<Reward> rewards)
    {
        List<Reward> given = [.. rewards.Where(reward => reward.Value > 0)];

        // Levels that are reached on the way pay too.
        for (int i = 0; i < given.Count; i++)
        {
            given[i] = MentorRequests.Exchange(Database, uid, given[i]);
            given.AddRange(Give(uid, given[i]));
        }

        return new Receipt(world, uid, given);
    }

    private Receipt Charge(int uid, Reward price, long amount)
    {
        (int changed, string english, string chinese) = price.Kind switch
        {
            RewardKind.Coin => (
                Database.Execute(
                    $"UPDATE accounts SET coin = coin - {amount} WHERE uid = {uid} AND coin >= {amount}"),
                "You do not have enough coins.", "金币不足。"),
            RewardKind.Cash => (
                Database.Execute(
                    $"UPDATE accounts SET cash = cash - {amount} WHERE uid = {uid} AND cash >= {amount}"),
                "You do not have enough gems.", "钻石不足。"),
            RewardKind.Item => (
                Database.Execute($"""
                    UPDATE items SET count = count - {amount}
                    WHERE uid = {uid} AND id = {price.Key} AND count >= {amount}
                    """),
                "You do not have enough of them.", "数量不足。"),
            _ => throw new InvalidOperationException($"Nobody can pay with \"{price}\"."),
        };
        return changed == 1 ? new Receipt(world, uid, []) : throw Refusal.Toast(english, chinese);
    }

    /// <summary>Books one reward, and says what else it brings.</summary>
    private IEnumerable<Reward> Give(int uid, Reward reward)
    {
        int value = reward.Value;
        switch (reward.Kind)
        {
            case RewardKind.Coin:
                Database.Execute($"UPDATE accounts SET coin = coin + {value} WHERE uid = {uid}");
                break;
            case RewardKind.Cash:
                Database.Execute($"UPDATE accounts SET cash = cash + {value} WHERE uid = {uid}");
                break;
            case RewardKind.Item:
                Database.Execute($"""
                    INSERT INTO items VALUES ({uid}, {reward.Key}, {value})
                    ON CONFLICT DO UPDATE SET count = count + excluded.count
                    """);
                break;
            case RewardKind.CharacterExp:
                Database.Execute(
                    $"UPDATE characters SET exp = exp + {value} WHERE uid = {uid} AND id = {reward.Key}");
                break;
            case RewardKind.Character:
                long until = Prolong(reward, Database.Find<long?>(
                    $"SELECT until FROM characters WHERE uid = {uid} AND id = {reward.Key}", row => row.GetInt64(0)));
                Database.Execute($"""
                    INSERT INTO characters (uid, id, until) VALUES ({uid}, {reward.Key}, {until})
                    ON CONFLICT DO UPDATE SET until = excluded.until
                    """);
                break;
            case RewardKind.Skin:
                until = Prolong(reward, Database.Find<long?>(
                    $"SELECT until FROM skins WHERE uid = {uid} AND id = {reward.Key}", row => row.GetInt64(0)));
                Database.Execute($"""
                    INSERT INTO skins (uid, id, until) VALUES ({uid}, {reward.Key}, {until})
                    ON CONFLICT DO UPDATE SET until = excluded.until
                    """);
                break;
            case RewardKind.Title:
                Database.Execute($"INSERT OR IGNORE INTO titles (uid, id) VALUES ({uid}, {reward.Key})");
                break;
            case RewardKind.Coach or RewardKind.Assistant:
                // Five spare assistants make another, but nobody needs a coach twice.
                Database.Execute($"""
                    INSERT INTO mentors (uid, id) SELECT {uid}, {reward.Key} WHERE {reward.Kind == RewardKind.Assistant}
                        OR NOT EXISTS (SELECT 1 FROM mentors WHERE uid = {uid} AND id = {reward.Key})
                    """);
                break;
            case RewardKind.Crest:
                Database.Execute($"INSERT OR IGNORE INTO crests VALUES ({uid}, {reward.Key})");
                break;
            case RewardKind.DoubleCoin or RewardKind.DoubleExp:
                Double(uid, reward);
                break;
            case RewardKind.UserExp:
                int before = world.Accounts.Get(uid).Level;
                Database.Execute($"UPDATE accounts SET exp = exp + {value} WHERE uid = {uid}");
                int after = world.Accounts.Get(uid).Level;
                return s_accountLevels.Rows
                    .Where(row => row.Number("level") > before && row.Number("level") <= after)
                    .SelectMany(row => row.Rewards("rewards"));
            default:
                throw new InvalidOperationException($"Nobody can be given \"{reward}\".");
        }

        return [];
    }

    private void Double(int uid, Reward reward)
    {
        bool isByTime = reward.Key == Reward.ByTime;
        (int matches, int seconds) = isByTime ? (0, reward.Param * reward.Value) : (reward.Param * reward.Value, 0);
        long until = isByTime ? world.Now + seconds : 0;
        Database.Execute($"""
            INSERT INTO doublings VALUES ({uid}, {(int)reward.Kind}, {matches}, {until})
            ON CONFLICT DO UPDATE SET matches = matches + {matches}, until = max(until + {seconds}, {until})
            """);
    }

    /// <summary>The new end of what is held until a second, for good (0) or not at all.</summary>
    private long Prolong(Reward reward, long? until)
        => reward.Param == 0 || until == 0 ? 0 : Math.Max(until ?? 0, world.Now) + reward.Param;
}
