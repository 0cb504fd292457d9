using Tables;

/// <summary>Marks on the ground that show where a special move can be used.</summary>
[Table("assets/zanragame/res/tables/skillindicator.csv")]
public static partial class SkillIndicatorTable
{
    public sealed class Row
    {
        public int characterID;
        public string currentVimorCharBehavID = "";
        public string parent = "";
        public string target = "";
        public string ballBehaviourID = "";
        public string ballOwner = "";
        public string gameBehaviourID = "";
        public string causedBy = "";
        public string actionCharacter = "";
        public string actionFunction = "";
        public string meshFileName = "";
        public string materialFileName = "";
        public int teamCharacterID;
        public int opposingTeamCharacterID;
    }
}
