using System.Reflection;

namespace BackEnd;

/// <summary>A new account while it is filled for a developer who looks at screens.</summary>
/// <param name="World">Where it lives.</param>
/// <param name="Uid">The account.</param>
/// <param name="Lines">How long each of its lists is to be: 0 for somebody who has nothing yet.</param>
/// <param name="Others">As many other accounts, for whoever is to have friends, rivals or letters.</param>
public sealed record Sample(World World, int Uid, int Lines, IReadOnlyList<int> Others)
{
    private static readonly MethodInfo[] s_features = [.. typeof(Sample).Assembly.GetTypes()
        .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public))
        .Where(method => method.IsDefined(typeof(SampleAttribute)))];

    public Database Database => World.Database;

    /// <summary>Gives a new account a name, a first player, and some of everything.</summary>
    public static void Fill(World world, int uid, int lines)
    {
        // The account itself is one of them. What others were called before is taken.
        int count = (int)world.Database.Number($"SELECT count(*) FROM accounts");
        int[] others = [.. Enumerable.Range(1, lines).Select(
            number => Begin(world, NewAccount(world, count + number - 1), $"Bob {count + number - 1}", number))];
        Begin(world, uid, count == 1 ? "Ann" : $"Ann {count}", 0);
        Sample sample = new(world, uid, lines, others);
        foreach (MethodInfo feature in s_features)
        {
            feature.Invoke(null, [sample]);
        }
    }

    /// <summary>Nobody can log in with it: no password has an empty hash.</summary>
    private static int NewAccount(World world, int number)
        => world.Accounts.Create($"Sample {number}", passwordHash: "", world.Now);

    private static int Begin(World world, int uid, string name, int number)
    {
        int starter = Economy.Rules("starter_choices")[number % Economy.Rules("starter_choices").Length];
        world.Bank.Grant(uid, $"character:{starter}");
        world.Database.Execute($"""
            UPDATE accounts SET name = {name}, starter = {starter},
                icon = {(number % 4) + 1}, exp = {number * 60}
            WHERE uid = {uid}
            """);
        return uid;
    }
}
