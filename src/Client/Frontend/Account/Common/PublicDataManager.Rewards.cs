/*
 * Builds the tip from three lines, in the order name, use and source, and sets them into one
 * localized format. GetRewardInfo picks the lines by the kind of reward; for an item it finds the
 * bag's entry and lets TellOf pick by that entry's own kind. Both fall back on TellOfPlain, whose
 * null means that there is no tip. Many localized texts hold several parts between underscores,
 * from which Piece takes one.
 */
using System.Globalization;

/// <content>What the tip over a reward says.</content>
public sealed partial class PublicDataManager
{
    /// <summary>The parts of a text between underscores; an empty part is absent.</summary>
    public static string?[] GetStrs(string text) => CommonFunc.GetStrs('_', text);

    /// <summary>
    /// A reward's name, what it is good for and where it comes from; empty for a kind that has no tip.
    /// </summary>
    public static string GetRewardInfo(RewardData reward, bool showCharacter)
    {
        // A character with showCharacter false falls through to TellOfPlain and so gets no tip, as
        // does an item whose id is not in the bag's list. An EXPBOOK with RewardKey 2 takes its
        // name from SHOPINFO21 and its other lines from RewardType132.
        string[]? lines = reward.RewardType switch
        {
            REWARDTYPE.CHARACTER when showCharacter
                => [Text("SHOPINFO9"), Piece("RewardType11", 1), Text("BattlePlayer")],
            REWARDTYPE.SKIN => [Text("SHOPINFO10"), Piece("RewardType11", 1), Text("SHOPINFO10")],
            REWARDTYPE.COIN => Told(Text("SHOPINFO3"), 1),
            REWARDTYPE.CHALLENGECOIN => Told(Text("GameResult_ChallengeMetal"), 10),
            REWARDTYPE.Active => [Text("SHOPINFO25"), Text("QuestActiveDes01"), Text("QuestActiveRes01")],
            REWARDTYPE.EXPBOOK => Told(Text($"SHOPINFO2{reward.RewardKey - 1}"), $"13{reward.RewardKey}"),
            REWARDTYPE.DOUBLE_EXP => Told(Lasting(reward, "DoubleExp"), 14),
            REWARDTYPE.DOUBLE_COIN => Told(Lasting(reward, "DoubleCoin"), 15),
            REWARDTYPE.USEREXP => [Text("SHOPINFO26"), Text("UsersEXPDes01"), Text("UsersEXPRes01")],
            REWARDTYPE.GameCoin => [Text("SHOPINFO34"), Piece("RewardType31", 0), Piece("RewardType6", 1)],
            REWARDTYPE.RechargeCard => Told(Text("ChargeCard"), 99),
            REWARDTYPE.ITEM => PublicGameData.GetBackpackDataByID(reward.RewardKey) is { } item ? TellOf(item) : null,
            _ => TellOfPlain(reward.RewardType),
        };
        // The string array is passed on as the params array itself, so its three entries fill {0},
        // {1} and {2}.
        return lines is null ? "" : Format(CommonFunc.ReadStringHandle(Text("ActivityRewardInfo")), lines);
    }

    /// <summary>For how long a character or a look is given.</summary>
    internal static string Validity(RewardData reward) => reward.param < 1
        ? Text("RewardType_Special6")
        : Format(Text("RewardType_Special7"), TimeManager.GetSingleTime(reward.param));

    /// <summary>
    /// Here id names the thing in the bag, while RewardKey names the character or look that it
    /// gives.
    /// </summary>
    private static string[]? TellOf(BackPackData item) => item.RewardType switch
    {
        REWARDTYPE.COIN => Told(Text($"toolsName_{item.id}"), 1),
        REWARDTYPE.CHARACTER => [Text($"playername_{item.RewardKey}"), Validity(item), Text("RewardType_Special1")],
        REWARDTYPE.SKIN => [Text($"skinname_{item.RewardKey}"), Validity(item), Text("RewardType_Special1")],
        REWARDTYPE.DOUBLE_EXP
            => [Lasting(item, "DoubleExp"), Text("RewardType_Special4"), Text("RewardType_Special2")],
        REWARDTYPE.DOUBLE_COIN
            => [Lasting(item, "DoubleCoin"), Text("RewardType_Special5"), Text("RewardType_Special2")],
        REWARDTYPE.ExperienceCard
            => [Text($"toolsName_{item.id}"), Text("GameResult_Exp"), Text("RewardType_Special1")],
        REWARDTYPE.Horn => [Text($"toolsName_{item.id}"), Text($"toolsDes_{item.id}"), Text($"toolsUse_{item.id}")],
        REWARDTYPE.GIFT => [Text("toolsName_200"), Text("toolsDes_200"), Piece("RewardType5", 1)],
        _ => TellOfPlain(item.RewardType),
    };

    /// <summary>The kinds that read the same in the bag and out of it.</summary>
    private static string[]? TellOfPlain(REWARDTYPE type) => type switch
    {
        REWARDTYPE.BOX => Told(Text("RewardBox"), 5),
        REWARDTYPE.CASH => Told(Text("SHOPINFO4"), 6),
        REWARDTYPE.NAMECARD => Told(Text("toolsName_2"), 11),
        _ => null,
    };

    /// <summary>
    /// Without a duration the text stands alone.
    /// </summary>
    private static string Lasting(RewardData reward, string key)
        => Duration(reward) is { Length: > 0 } duration ? Utile.Told(duration, Text(key)) : Text(key);

    /// <summary>
    /// The key decides how param is read: as a time when it equals ByTime, else as a number of
    /// matches. Only a time of 0 gives an empty text.
    /// </summary>
    private static string Duration(RewardData reward) => reward.RewardKey != RewardData.ByTime
        ? Utile.Matches(reward.param)
        : reward.param == 0 ? "" : TimeManager.GetSingleTime(reward.param);

    /// <summary>
    /// The kind may be a number or text, as it only completes the key: 10 reads RewardType10, whose
    /// part 0 becomes the use and part 1 the source.
    /// </summary>
    private static string[] Told(string name, object kind)
        => [name, Piece($"RewardType{kind}", 0), Piece($"RewardType{kind}", 1)];

    private static string Text(string key) => Localization.Localize(key);

    private static string Piece(string key, int index) => CommonFunc.GetStrs(Text(key), '_', index);

    /// <summary>
    /// A format that asks for more values than it is given throws a FormatException, so
    /// translations must keep to the placeholders that the callers fill.
    /// </summary>
    private static string Format(string format, params object[] values)
        => string.Format(CultureInfo.InvariantCulture, format, values);
}
