using Tables;
using Zanra;

/// <summary>The drills in which a player learns an action.</summary>
[Table("assets/zanragame/res/tables/skilltraining.csv")]
public static partial class SkillTrainingTable
{
    public sealed class Row
    {
        [Cell(1), Key] public int charBehavID; // an action or a style

        // The name; the buttons, up to a "*"; the pages of the lesson, each in braces.
        [TextKey] public string nameKey = "";
        [TextKey] public string descriptionKey = "";
        [TextKey] public string dialogueKey = "";

        public int zoneIndex; // its own number for the part of the floor where it can start; -1 if it can everywhere
        public string aiTeam = ""; // None, or {Home} and {Away} for up to two other players
        public string aiCharBehavID = ""; // what each of them does; 9000 more: he asks for the ball
        public string aiPosition = ""; // where each of them stands: {x,z}
        [Clip] public string aiCharacterAnimation = ""; // the clip of one who dunks
        [Flight] public string aiBallAnimation = ""; // the flight of a shot that misses
        public int successCondition; // seconds until success is shown
        public string characterPosition = ""; // {x,z}
        public string ballPosition = ""; // {x,z}
        public int physicsPresetID; // the place of a row in the physics presets
    }
}
