using System.Globalization;
using Ko;
using Sideline;
using Calendar = Sideline.Calendar;

/// <content>Names, small conversions, experience, stars and scores.</content>
public static partial class Utile
{
    private const int LongestSecondName = 3;

    private static CharacterDataManager Catalogue => CharacterDataManager.instance;

    private static UsersDataManager Account => UsersDataManager.instance;

    /// <summary>The whole seconds since 1970 of a time in this device's zone.</summary>
    public static int DateTimeToStamp(DateTime time)
        => (int)(time - Calendar.Source.LocalTimeZone.GetUtcOffset(time) - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>So many matches, in words.</summary>
    public static string Matches(int count)
        => string.Format(Localization.Localize(count == 1 ? "ONE_MATCH" : "USERINFO15"), count);

    /// <summary>Names or things in a row.</summary>
    public static string Listed(IEnumerable<string> things) => string.Join(Localization.Localize("KIT_AND"), things);

    /// <summary>Something or somebody, and after a colon what is said of it or by him.</summary>
    public static string Told(string what, string words)
        => string.Format(Localization.Localize("KIT_COLON"), what, words);

    /// <summary>Two sentences, one behind the other.</summary>
    public static string Sentences(string first, string second)
        => string.Format(Localization.Localize("KIT_SENTENCES"), first, second);

    /// <summary>A star for each letter.</summary>
    public static string __Getstring(string text) => new('*', text.Length);

    /// <summary>Turns written tabs into two blanks.</summary>
    public static string HandleRichText(string text) => text.Replace("\\t", "  ", StringComparison.Ordinal);

    public static int EnumToInt(Enum value) => Convert.ToInt32(value, CultureInfo.InvariantCulture);

    public static PaymentType IntToPaymentType(int type) => (PaymentType)type;

    /// <summary>A character's place in a list; 0 also when he is not in it.</summary>
    public static int GetHeroIndexInCharacterList(IReadOnlyList<CharacterData?> characters, int characterID)
        => characters.Index().FirstOrDefault(each => each.Item?.characterID == characterID).Index;

    public static string GetSkillName(SkillData skill) => Localization.Localize($"SKILLNAME{skill.id}");

    /// <summary>What a look is called; a character's first goes by his nickname.</summary>
    public static string GetNickName(SkinData? skin) => skin switch
    {
        null => "",
        { skinIndex: SkinData.First } => Localization.Localize(Catalogue.GetCharacterDataByID(skin.playerID)?.characterNick),
        _ => Localization.Localize($"skinname_{skin.id}"),
    };

    public static string GetCharacterName(SkinData skin) => Localization.Localize($"playername_{skin.playerID}");

    /// <summary>A name for a new account or a made-up player, in the player's language.</summary>
    public static string GetRandomName()
    {
        CSVReadManager names = CSVReadManager.instance;
        bool isChinese = LocalUserData.language == Language.CHN;
        if ((isChinese ? names.ChineseSecondNameTable : names.userNameTable).Count == 0)
        {
            // The language has changed since the names were read.
            names.LoadData();
        }

        if (!isChinese)
        {
            return Draw(names.userFirstNameTable) + Draw(names.userNameTable);
        }

        string first = Draw(names.ChineseFirstNameTable);
        string second = Draw(names.ChineseSecondNameTable);
        return second.Length > LongestSecondName
            ? second
            : string.Format(Localization.Localize("SetNameTip"), first, second);

        static string Draw(List<string> all) => all.ElementAtOrDefault(Chance.Show.Range(0, all.Count)) ?? "";
    }

    /// <summary>How far an owned character has come towards his next level, from 0 to 1.</summary>
    public static float GetPlayExpFloat(int characterID)
        => WayToNextLevel(characterID) is (int gone, int whole) ? (float)gone / whole : 1;

    /// <summary>The same in figures.</summary>
    public static string GetPlayExpFloatNum(int characterID)
        => WayToNextLevel(characterID) is (int gone, int whole)
            ? $"{gone}/{whole}"
            : Localization.Localize("PlayerLevelMax");

    public static string GetStarConditionByType(int type) => Localization.Localize($"storyinfo_{type}");

    /// <summary>What a task for a star says.</summary>
    public static string StarCondition(int type, int value)
        => CommonData.storyStarConditionDescriptions.ElementAtOrDefault(type - 1) switch
        {
            null => "no description",
            string text when text.Contains("{0}", StringComparison.Ordinal) => string.Format(text, value),
            string text => text,
        };

    /// <summary>Whether a match fulfilled a task for a star.</summary>
    public static bool GetStoryStar(
        int type, int value, int myscore, int enemyscore, int twoPoint, int threePoint, int rebound, int block,
        int steal, int assists, int loose)
        => type switch
        {
            1 => myscore >= enemyscore + value,
            2 => rebound >= value,
            3 => block >= value,
            4 => steal >= value,
            5 => threePoint >= value,
            6 => twoPoint >= value,
            _ => false,
        };

    /// <summary>What a player's deeds in a match are worth, by the weights of his position.</summary>
    public static float GetMvpScore(GameResultHeroSlot.GameResultHeroSlotData data)
    {
        int twoPointers = (data.total_score - (data.three_score * 3)) / 2;
        return new Zanra.Deeds(
            data.assists,
            data.block,
            data.rebound,
            data.steal,
            data.dribble,
            data.three_score,
            twoPointers,
            data.loose).WorthFor(data.charID);
    }

    /// <summary>None at the highest level. Who is not owned stands at the beginning.</summary>
    private static (int Gone, int Whole)? WayToNextLevel(int characterID)
    {
        ExpDataManager levels = ExpDataManager.instance;
        CharacterData character = Account.GetPlayerById(characterID) ?? new();
        int from = levels.GetHeroExpByLevel(character.level);
        return character.level >= levels.GetPlayerMaxLevel()
            ? null
            : (character.exp - from, levels.GetHeroExpByLevel(character.level + 1) - from);
    }
}
