using Sideline;

/// <summary>The playable characters and their looks. Every lookup takes the first that fits.</summary>
public sealed partial class CharacterDataManager
{
    private const string DefaultPosition = "PF";

    public static readonly List<CharacterData> characterList = [];
    public static readonly List<SkinData> skinList = [];

    /// <summary>What counts towards being the best player of a match, by position.</summary>
    public static readonly Dictionary<string, MvpRuleData> dicMvpRule = [];

    public static CharacterDataManager instance { get; } = new();

    private static int FirstSkinId => UsersDataManager.instance.characterCount;

    public CharacterData? GetCharacterDataByID(int id) => characterList.Find(character => character.characterID == id);

    public string GetCharacterNameByID(int id) => GetCharacterDataByID(id)?.characterName ?? "";

    public string GetCharacterPositionByID(int id) => GetCharacterDataByID(id)?.position ?? DefaultPosition;

    /// <summary>What a character is called in the player's language.</summary>
    public string GetLocalName(int id)
        => Ko.LocalizationManager.GetStringByID($"playername_{id}", Ko.LocalUserData.language)
            ?? GetCharacterNameByID(id);

    /// <summary>The name of somebody whom the computer plays; in the guide's match of six that of a made-up player.</summary>
    /// <param name="id">The character.</param>
    /// <param name="index">His place among the five around the user, his team-mates first.</param>
    public string GetTrainingMachineName(int id, int index)
        => CommonData.guideMode == GuideFightMode.GuideMulty3V3
            && PublicGameData.guide_robots.ElementAtOrDefault(index) is { } robot
            ? robot.name
            : GetLocalName(id);

    /// <summary>The name of a character or of a skin, whichever the number belongs to.</summary>
    public string GetNameByID(int id) => id > FirstSkinId ? GetCharacterSkinNameByID(id) : GetCharacterNameByID(id);

    public string GetCharacterSkinNameByID(int id) => GetSkinDataByID(id)?.skinName ?? "null";

    /// <summary>The name of a character, or else of the skin with a model of that number.</summary>
    public string GetName(int id)
    {
        Log.Info($"{id}");
        return GetCharacterDataByID(id)?.characterName ?? GetSkinByMode(id)?.skinName ?? "";
    }

    public SkinData? GetSkinDataByID(int id) => skinList.Find(skin => skin.id == id);

    public SkinData? GetSkinByMode(int model) => skinList.Find(skin => skin.model == model);

    public SkinData? GetSkinDatabyModel(int model) => GetSkinByMode(model);

    public int GetPlayerIdByModelId(int model) => GetSkinByMode(model)?.playerID ?? 0;

    public CharacterData? GetPlayerDataByModelId(int model) => GetCharacterDataByID(GetPlayerIdByModelId(model));

    public int GetCharacterIDBySkinID(int id) => GetSkinDataByID(id)?.playerID ?? 0;

    public int GetIndexBySkinID(int id) => GetSkinDataByID(id)?.skinIndex ?? 0;

    /// <summary>The number of one of a character's skins, or 0.</summary>
    public int GetIDByIDAndIndex(int id, int skinIndex) => GetSkinDataByCharacterIDAndPlayID(id, skinIndex)?.id ?? 0;

    public SkinData? GetSkinDataByCharacterIDAndPlayID(int id, int skinIndex)
        => skinList.Find(skin => skin.playerID == id && skin.skinIndex == skinIndex);

    /// <summary>The number of one of a character's skins, or 0. To ask before the skins are read is an error.</summary>
    public int GetSkinIdByCharacterId(int id, int skinIndex = SkinData.First) => skinList.Count > 0
        ? GetIDByIDAndIndex(id, skinIndex)
        : throw new InvalidOperationException("Character data has some errors .");

    /// <summary>The model of a character's first skin.</summary>
    public int GetModelId(int id) => GetIDByIDAndIndex(id, SkinData.First) % SkinData.ModelSpan;

    /// <summary>The number of a skin, for that of a character or of a skin.</summary>
    public int GetIDByID(int id) => id < FirstSkinId ? GetIDByIDAndIndex(id, SkinData.First) : id;

    /// <summary>The number of the first skin that ends in these three digits, or 0.</summary>
    public int GetIDByLastID(int id) => skinList.Find(skin => skin.id % SkinData.ModelSpan == id)?.id ?? 0;

    public List<SkinData> GetSkinDataListByPlayerID(int id) => skinList.FindAll(skin => skin.playerID == id);

    /// <summary>The look that a character comes with, or none.</summary>
    public SkinData? GetFirstSkinData(int id) => GetSkinDataByCharacterIDAndPlayID(id, SkinData.First);

    /// <summary>How many looks the account owns beyond those that its characters came with.</summary>
    public int GetSkinCount()
        => UsersDataManager.instance.skinList.Count(id => GetSkinDataByID(id) is { skinIndex: not SkinData.First });

    /// <summary>Whether the account owns the character whom a skin dresses.</summary>
    public bool IsHaveHeroBySkinID(int id)
        => GetSkinDataByID(id) is { } skin && UsersDataManager.instance.GetPlayerById(skin.playerID) is not null;

    /// <summary>Puts an object and two generations below it on the layer of another.</summary>
    public void ChangeObjLayer(SceneObject parent, SceneObject obj)
    {
        obj.Layer = parent.Layer;
        foreach (SceneObject below in obj.Children)
        {
            below.Layer = parent.Layer;
            foreach (SceneObject lowest in below.Children)
            {
                lowest.Layer = parent.Layer;
            }
        }
    }
}
