using Tables;

/// <summary>The drills in which a player learns an action.</summary>
[Table("assets/zanragame/res/tables/skilltraining.csv")]
public static partial class SkillTrainingTable
{
    public sealed class Row
    {
        [Cell(1)] public int charBehavID;
        public string nameKey = "";
        public string descriptionKey = "";
        public string dialogueKey = "";
        public int zoneIndex;
        public string aiTeam = "";
        public string aiCharBehavID = "";
        public string aiPosition = "";
        public string aiCharacterAnimation = "";
        public string aiBallAnimation = "";
        public int successCondition;
        public string characterPosition = "";
        public string ballPosition = "";
        public int physicsPresetID;
    }
}
