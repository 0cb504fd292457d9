/// <summary>
/// A character, in one of two roles: as the catalogue describes him, with names, ratings and prices, or as the account
/// owns him, with level, skin and skills. The properties join the two.
/// </summary>
public sealed class CharacterData : PagesData, ICloneable
{
    public int uid;
    public int characterID;
    public string characterName = "";
    public string englishName = "";
    public string chName = "";
    public string characterNick = "";
    public string feature = "";
    public string prefab = "";
    public string animatorPath = "";

    /// <summary>"C", "PF", "SF", "PG" or "SG".</summary>
    public string position = "";

    /// <summary>In centimetres.</summary>
    public int height;
    public float layup;
    public float dunk;
    public float layInShot;
    public float perimeterShot;
    public float threepointShot;
    public float steal;
    public float block;
    public float rebound;
    public float body;
    public float dribble;
    public float pass;
    public float jump;
    public float spirit;
    public float speed;
    public float time_limited;
    public int coin;
    public int cash;
    public int owned;
    public int level = 1;

    /// <summary>The second of the server's clock at which the account loses him; 0 for never.</summary>
    public long end_time;
    public int exp;

    /// <summary>The skin that he wears; 0 for his first.</summary>
    public int skin;
    public int hard = 1;

    /// <summary>How easy he is to play, from 1 to 4.</summary>
    public int control;

    /// <summary>The number of his role in a team.</summary>
    public int location;

    /// <summary>The name of his special move.</summary>
    public string burstSkill = "";
    public int burstID;
    public int stayTrain;
    public int stayTrainNum;
    public int activityType;
    public int sortIndex;
    public Dictionary<int, PlayerTrainData> trainList = [];
    public List<uint> equipSkills = [];
    public List<uint> equipFancySkills = [];

    /// <summary>His mentor.</summary>
    public int montoid;
    public int rune_page;
    public int sex;
    public List<int> skillLearnedList = [];
    public List<int> fancyLearnedList = [];
    public List<SkillSlotData> skillSlotsList = [];
    public List<SkillSlotData> skillFancySlotsList = [];
    public List<int> ornamentList = [];
    public int mark;
    public bool potential_mark;
    public CharacterSortData sortData = new();

    public bool InStory { get; set; }

    /// <summary>Whether the account owns him, for good or on a trial that is not over.</summary>
    public bool IsOwnerCharacter => UsersDataManager.instance.playerList.Exists(
        own => own.characterID == characterID && (own.end_time == 0 || own.end_time >= UsersDataManager.now_dt));

    /// <summary>The level at which the account has him.</summary>
    public int Level => UsersDataManager.instance.GetPlayerLevelById(characterID);

    public int Sex => Listed?.sex ?? -1;

    /// <summary>His position, also where this record is the account's.</summary>
    public string POS => position.Length > 0 ? position : Listed?.position ?? "C";

    /// <summary>Whether the stage of the story that is being played puts him in the player's team.</summary>
    public bool IsStoryCharacter => CommonData.story_stage is { } stage
        && stage.self_team.playerID.Exists(
            id => CharacterDataManager.instance.GetSkinDataByID(id)?.playerID == characterID);

    private CharacterData? Listed => CharacterDataManager.instance.GetCharacterDataByID(characterID);

    public void SetLevel(int value) => level = value;

    public string GetCharNameWithLevel() => $"{characterName}Lv{level}";

    /// <summary>A copy that shares its lists with this record.</summary>
    public CharacterData Clone() => (CharacterData)MemberwiseClone();

    public override string ToString() => $"ID:{characterID} name: {characterName}";

    object ICloneable.Clone() => Clone();
}
