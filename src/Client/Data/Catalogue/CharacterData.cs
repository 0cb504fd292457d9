/// <summary>A character as the lobby knows him.</summary>
public sealed class CharacterData
{
    public int characterID;
    public string characterName = "";

    /// <summary>"C", "PF", "SF", "PG" or "SG".</summary>
    public string position = "";
    public int height;
    public int level = 1;
}
