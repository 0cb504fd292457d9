using Tables;
using Zanra;

/// <summary>Marks on the ground that show where a special move can be used.</summary>
[Table("assets/zanragame/res/tables/skillindicator.csv")]
public static partial class SkillIndicatorTable
{
    public sealed class Row
    {
        [RowOf(typeof(CharSetTable))] public int characterID;

        // The special move that must be ready; empty for any.
        [MemberOf<CharacterBehaviour.ID>] public string currentVimorCharBehavID = "";

        public string parent = ""; // rim
        public string target = ""; // who it points from: myself or couple
        [List, MemberOf<BallBehaviour.ID>] public string ballBehaviourID = ""; // while the ball does one of these
        public string ballOwner = ""; // who must hold the ball: myself or couple
        [List, MemberOf<GameBehaviour.ID>] public string gameBehaviourID = ""; // while the match is in one of these
        [MemberOf<SkillIndicator.Enum>] public string causedBy = ""; // what switches it
        public string actionCharacter = ""; // whose special move: myself or couple
        public string actionFunction = ""; // which event of that move
        [Asset("Assets/ZanraGame/Res/UIResources/Indicators/Mesh/{0}.fbx")] public string meshFileName = "";
        [Asset("Assets/ZanraGame/Res/UIResources/Indicators/Material/{0}.mat")] public string materialFileName = "";
        [RowOf(typeof(CharSetTable))] public int teamCharacterID; // who must be in the team; 0 for nobody
        [RowOf(typeof(CharSetTable))] public int opposingTeamCharacterID; // who must be in the other team
    }
}
