using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <content>Whom and what the account owns, and for how long. A character lasts as long as his first skin.</content>
public sealed partial class UsersDataManager
{
    private const long SecondsOfLastWarning = 12 * 3600;

    private static readonly Comparer<CharacterData> s_order
        = Comparer<CharacterData>.Create(GlobalConfigureManager.PLAYER_SORT_FUNC);

    /// <summary>Whether a skin's time is over, or ends in this very second.</summary>
    public static bool IsSkinOutDate(int skinId) => instance.SecondsLeft(skinId) < 1;

    /// <summary>Who can play now: not those whose trial is over.</summary>
    public List<CharacterData> HeldCharacters => playerList.FindAll(character => character.IsOwnerCharacter);

    public CharacterData? GetPlayerById(int id) => playerList.Find(character => character.characterID == id);

    public int GetPlayerLevelById(int id) => GetPlayerById(id)?.level ?? 1;

    /// <summary>Whether a character is owned, for good or on a trial that still runs.</summary>
    public bool IfHasThisHero(int id) => IsListed(id) && SecondsLeftWith(id) is not < 1;

    /// <summary>Whether a character is owned for good.</summary>
    public bool IfHasThisHeroCompletely(int id) => IsListed(id) && SecondsLeftWith(id) is null;

    /// <summary>Against its name: whether a character's trial still runs.</summary>
    public bool IfExperiencePlayerIsTimeOut(int id) => SecondsLeftWith(id) > 0;

    public bool CheckSkinIsOutTime(int skinId) => SecondsLeft(skinId) < 0;

    /// <summary>Whether a skin is on a trial that still runs.</summary>
    public bool IsTestSkin(int skinId) => SecondsLeft(skinId) > 0;

    public List<int> GetSkinListOutTime() => skinList.FindAll(CheckSkinIsOutTime);

    /// <summary>The first skin whose time is over, or 0.</summary>
    public int CheckSkinOutTime() => GetSkinListOutTime().FirstOrDefault();

    /// <summary>The skins with less than half a day left, or none at all.</summary>
    public List<int> GetSkinListNearEndTime()
        => skinList.FindAll(
            id => skinDateDictionary.GetValueOrDefault(id) > 0 && SecondsLeft(id) < SecondsOfLastWarning);

    /// <summary>The first skin with less than half a day left, or 0.</summary>
    public int CheckSkinNearTime() => GetSkinListNearEndTime().FirstOrDefault();

    /// <summary>Whether a skin is the account's, even if its time is over.</summary>
    public bool IsHasSkin(int skinId) => skinList.Contains(skinId);

    /// <summary>Whether a skin can be worn: it is owned for good or on a trial that still runs.</summary>
    public bool HoldsSkin(int skinId) => IsHasSkin(skinId) && !CheckSkinIsOutTime(skinId);

    public bool IsCurrentUseSkin(int skinId) => Catalogue.GetSkinDataByID(skinId) is { } skin
        && (GetPlayerById(skin.playerID)?.skin is { } worn and not 0
            ? worn == skinId
            : skin.skinIndex == SkinData.First);

    /// <summary>The skin that a character wears: his first again when the time of another is over.</summary>
    public SkinData? GetSkinData(CharacterData character) => character.skin == 0 || CheckSkinIsOutTime(character.skin)
        ? Catalogue.GetFirstSkinData(character.characterID)
        : Catalogue.GetSkinDataByID(character.skin);

    /// <summary>A character's place among those marked as often used, or -1.</summary>
    public int MarkedPlayerIndex(int id) => id > 0 ? oftenUseList.IndexOf(id) : -1;

    public bool IsSettedOftenUse(int id) => oftenUseList.Contains(id);

    /// <summary>Whether an owned character has learned nothing yet.</summary>
    public bool skillIsNull(int id) => GetPlayerById(id) is { skillLearnedList: [], fancyLearnedList: [] };

    /// <summary>Gathers what decides a character's place in a list.</summary>
    public void PrepareCharSortData(CharacterData character)
    {
        int id = character.characterID;
        character.sortData.hasThisHero = IfHasThisHero(id);
        character.sortData.markIndex = MarkedPlayerIndex(id);
        character.sortData.lpd = playerBattleInfoList.Find(record => record.PlayerId == id);
        character.sortData.cd = Catalogue.GetCharacterDataByID(id);
    }

    /// <summary>
    /// Characters as every list shows them from which the user picks: his own first, and among them his favourites.
    /// </summary>
    public IEnumerable<CharacterData> InOrder(List<CharacterData> characters)
    {
        characters.ForEach(PrepareCharSortData);
        return characters.Order(s_order);
    }

    /// <summary>What training has added to a rating: nothing.</summary>
    public int GetTrainDatByID(int charaID, int id) => 0;

    /// <summary>How far training can raise a rating at a level.</summary>
    public int AttributeMaxValue(int level) => level switch
    {
        >= 11 and < 21 => 50,
        >= 21 and < 31 => 60,
        _ => 40,
    };

    /// <summary>A character's ratings as a JSON object of texts.</summary>
    public string? CharacterPropertyToString(PlayerAttributeData? ratings, int characterID)
    {
        if (ratings is null || characterID < 0)
        {
            return null;
        }

        (string Name, float Value)[] all =
        [
            ("dunk", ratings.dunk), ("layInShot", ratings.layInShot), ("perimeterShot", ratings.perimeterShot),
            ("threepointShot", ratings.threepointShot), ("steal", ratings.steal), ("block", ratings.block),
            ("dribble", ratings.dribble), ("rebound", ratings.rebound), ("body", ratings.body), ("pass", ratings.pass),
            ("jump", ratings.jump), ("spirit", ratings.spirit), ("speed", ratings.speed), ("consume", ratings.consume),
        ];
        return new JObject(
            all.Select(each => new JProperty(each.Name, each.Value.ToString("G7", CultureInfo.InvariantCulture))))
            .ToString(Formatting.None);
    }

    /// <summary>Notes that the account owns a skin until a second; 0 for good.</summary>
    internal void OwnSkin(int skinId, long until)
    {
        if (!skinList.Contains(skinId))
        {
            skinList.Add(skinId);
        }

        skinDateDictionary[skinId] = until;
    }

    /// <summary>Every account owns somebody: an empty list means that it was asked too early.</summary>
    private bool IsListed(int id) => playerList.Count > 0
        ? GetPlayerById(id) is not null
        : throw new InvalidOperationException("playerList is null or count is 0. please check!");

    /// <summary>None for a skin without an end.</summary>
    private long? SecondsLeft(int skinId) => skinDateDictionary.GetValueOrDefault(skinId) is not 0 and long until
        ? until - now_dt
        : null;

    private long? SecondsLeftWith(int characterId)
        => Catalogue.GetFirstSkinData(characterId) is { } skin ? SecondsLeft(skin.id) : null;
}
