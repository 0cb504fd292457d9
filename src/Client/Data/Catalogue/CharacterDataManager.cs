/// <summary>The playable characters and their looks.</summary>
public sealed class CharacterDataManager
{
    /// <summary>
    /// Stands in only when no character has the number; a listed character with an empty position
    /// gives that empty text.
    /// </summary>
    private const string DefaultPosition = "PF";

    public readonly List<CharacterData> characterList = [];
    public readonly List<SkinData> skinList = [];

    public static CharacterDataManager instance { get; } = new();

    /// <summary>Fills the catalogue from the character table.</summary>
    public void LoadData()
    {
        // The loop below only appends, so without this a second load would list each skin and
        // character twice.
        ClearAll();
        foreach (CharacterTable.Row row in CharacterTable.GetRowList())
        {
            skinList.Add(new()
            {
                model = row.id,
                playerID = row.characterid,
                skinIndex = row.skin_index,
                id = row.skinID,
                name = row.name,
                skinName = row.skinName,
            });
            // The table has a row for each skin, so a character's number can recur. Rows with
            // skin_index 1, 2 and 3 for one characterid give three skins but one character, named
            // after the skinName of the first. A character without a row of index 1 gets no entry
            // here.
            if (row.skin_index == 1)
            {
                characterList.Add(new()
                {
                    characterID = row.characterid,
                    characterName = row.skinName,
                    position = row.positionStr,
                    height = (int)row.height,
                });
            }
        }
    }

    public void ClearAll()
    {
        characterList.Clear();
        skinList.Clear();
    }

    /// <summary>
    /// Gives the first match, or null, which the two lookups below turn into an empty name and the
    /// default position.
    /// </summary>
    public CharacterData? GetCharacterDataByID(int id) => characterList.Find(character => character.characterID == id);

    public string GetCharacterNameByID(int id) => GetCharacterDataByID(id)?.characterName ?? "";

    public string GetCharacterPositionByID(int id) => GetCharacterDataByID(id)?.position ?? DefaultPosition;

    /// <summary>The name of a team-mate whom the computer plays.</summary>
    public string GetTrainingMachineName(int id, int index) => GetCharacterNameByID(id);

    /// <summary>The look that a character comes with, or none.</summary>
    public SkinData? GetFirstSkinData(int id) => skinList.Find(skin => skin.playerID == id && skin.skinIndex == 1);
}
