using System.Globalization;

/// <summary>
/// Something that an account is given or pays. Tables write "coin:100", "cash:5" and "exp:50"; with an id
/// "item:450:10", "character_exp:2:50", "character:2" and "skin:1128"; on trial "character:2:3d"; and "double_coin:10"
/// for matches, "double_coin:12h" for a time; "title:3"; "coach:1" and "assistant:8"; "crest:7". A list has "|" between.
/// </summary>
/// <param name="Kind">What it is.</param>
/// <param name="Key">Which one of its kind.</param>
/// <param name="Value">How many.</param>
/// <param name="Param">The seconds, or matches, for which it lasts; 0 for good.</param>
internal readonly record struct Reward(RewardKind Kind, int Key, int Value, int Param = 0)
{
    /// <summary>The item that changes a name.</summary>
    public const int NameCard = 2;

    /// <summary>The item with which a line of the chat runs through everybody's banner.</summary>
    public const int Horn = 9;

    /// <summary>The item that duels of one position bring, and that pays for their wares.</summary>
    public const int DuelMedal = 10;

    /// <summary>The items that exchange characters and looks.</summary>
    public const int CharacterFragment = 450;
    public const int SkinFragment = 550;

    /// <summary>The item that hires mentors.</summary>
    public const int MentorPiece = 650;

    /// <summary>The key of a doubling that lasts for a time; under any other it lasts for matches.</summary>
    public const int ByTime = 1;

    private static readonly Dictionary<string, RewardKind> s_kinds = new()
    {
        ["coin"] = RewardKind.Coin,
        ["cash"] = RewardKind.Cash,
        ["exp"] = RewardKind.UserExp,
        ["character_exp"] = RewardKind.CharacterExp,
        ["item"] = RewardKind.Item,
        ["character"] = RewardKind.Character,
        ["skin"] = RewardKind.Skin,
        ["title"] = RewardKind.Title,
        ["coach"] = RewardKind.Coach,
        ["assistant"] = RewardKind.Assistant,
        ["crest"] = RewardKind.Crest,
        ["double_coin"] = RewardKind.DoubleCoin,
        ["double_exp"] = RewardKind.DoubleExp,
    };

    /// <summary>The currency of a price, by the number with which a purchase names it; 0 for what is none.</summary>
    public int Payment => (Kind, Key) switch
    {
        (RewardKind.Coin, _) => 1,
        (RewardKind.Cash, _) => 2,
        (RewardKind.Item, CharacterFragment) => 5,
        (RewardKind.Item, SkinFragment) => 6,
        (RewardKind.Item, MentorPiece) => 7,
        _ => 0,
    };

    /// <summary>Reads a list; an empty text is an empty one.</summary>
    /// <exception cref="FormatException">It says so in the words of whoever wrote the table.</exception>
    public static List<Reward> List(string text)
        => [.. text.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(Read)];

    /// <summary>Writes a list as <see cref="List"/> reads it.</summary>
    public static string Write(IEnumerable<Reward> rewards) => string.Join('|', rewards);

    public static Reward Read(string text)
    {
        string[] parts = text.Split(':');
        RewardKind kind = s_kinds.GetValueOrDefault(parts[0]);
        return (kind, parts.Length) switch
        {
            (RewardKind.Coin or RewardKind.Cash or RewardKind.UserExp, 2) => new(kind, 0, Number(parts[1])),
            (RewardKind.Item or RewardKind.CharacterExp, 3) => new(kind, Number(parts[1]), Number(parts[2])),
            (RewardKind.Character or RewardKind.Skin or RewardKind.Title, 2) => new(kind, Number(parts[1]), 1),
            (RewardKind.Coach or RewardKind.Assistant or RewardKind.Crest, 2) => new(kind, Number(parts[1]), 1),
            (RewardKind.Character or RewardKind.Skin, 3) => new(kind, Number(parts[1]), 1, Seconds(parts[2])),
            (RewardKind.DoubleCoin or RewardKind.DoubleExp, 2) => char.IsDigit(parts[1].LastOrDefault())
                ? new(kind, 0, 1, Number(parts[1]))
                : new(kind, ByTime, 1, Seconds(parts[1])),
            _ => throw new FormatException(
                $"\"{text}\" is no reward and no price. They look like coin:100, item:450:10 or character:2:3d, "
                + $"and their kinds are {string.Join(", ", s_kinds.Keys)}."),
        };
    }

    public override string ToString()
    {
        RewardKind kind = Kind;
        string name = s_kinds.First(each => each.Value == kind).Key;
        return kind switch
        {
            RewardKind.Item or RewardKind.CharacterExp => $"{name}:{Key}:{Value}",
            RewardKind.Character or RewardKind.Skin or RewardKind.Title => Param == 0 ? $"{name}:{Key}" : $"{name}:{Key}:{Param}s",
            RewardKind.Coach or RewardKind.Assistant or RewardKind.Crest => $"{name}:{Key}",
            RewardKind.DoubleCoin or RewardKind.DoubleExp => Key == ByTime ? $"{name}:{Param}s" : $"{name}:{Param}",
            _ => $"{name}:{Value}",
        };
    }

    private static int Seconds(string text) => text switch
    {
        [.. var days, 'd'] => Number(days) * 24 * 3600,
        [.. var hours, 'h'] => Number(hours) * 3600,
        [.. var seconds, 's'] => Number(seconds),
        _ => throw new FormatException($"\"{text}\" is no time, such as 3d or 12h."),
    };

    private static int Number(string text)
        => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int number) && number > 0
            ? number
            : throw new FormatException($"\"{text}\" is no number above 0.");
}
