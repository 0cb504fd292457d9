namespace Zanra;

/// <summary>
/// A recorded match: every state of the game, the ball and the players. Once saved it holds only the slices that its
/// highlight needs. The fields are stored by name and in this order (<see cref="ReplayFormat"/>).
/// </summary>
public sealed partial class ReplayFile
{
    /// <summary>What is saved has this version. In the first one two looks had other models.</summary>
    internal const uint SavedVersion = 2;

    public uint version = 1;

    /// <summary>The court.</summary>
    public uint stageNum;

    /// <summary>The character whom the user played.</summary>
    public string? charName;

    public string? nickName;

    /// <summary>When it was saved, in local time.</summary>
    public DateTime date;

    public bool isMvp;
    public int myTeam_score;
    public int opTeam_score;
    public List<List<GameState>> gameStatesSections = [];
    public List<GameState> gameStates = [];

    /// <summary>The next game state to re-enact.</summary>
    public int currentGameStateIndex;

    public List<List<BallState>> ballStatesSections = [];
    public List<BallState> ballStates = [];

    /// <summary>The next ball state to re-enact.</summary>
    public int currentBallStateIndex;

    public List<CharacterEntry> charEntryList = [];
    public List<ReplayManager.HighlightData.Section> highlightSections = [];

    /// <summary>The game states to re-enact: of a saved highlight, those of the running clip.</summary>
    public List<GameState>? GetGameStates() => InUse(gameStates, gameStatesSections);

    /// <summary>The ball states to re-enact: of a saved highlight, those of the running clip.</summary>
    public List<BallState>? GetBallStates() => InUse(ballStates, ballStatesSections);

    /// <summary>A copy that shares nothing with this record.</summary>
    public ReplayFile Clone() => ReplayFormat.Read(ReplayFormat.Write(this));

    /// <summary>What a model of the first version is called now.</summary>
    internal static int ModelOf(int first) => first switch
    {
        44 => 128,
        45 => 102,
        _ => first,
    };

    /// <summary>Has the match load this record's court and bodies, instead of those of the last match.</summary>
    public void Stage(ZanraLobby2Game match)
    {
        match.stage = (int)stageNum;
        match.characters.Clear();
        match.characters.AddRange(charEntryList.Select(entry => new ZanraLobby2Game.CharacterInfo
        {
            model = (uint)entry.modelIndex,
            nickName = entry.nickName ?? "",
            team = entry.team,
            team_trophy = (uint)entry.cheerLeaderID,
        }));
    }

    private static List<T>? InUse<T>(List<T> whole, List<List<T>> slices)
    {
        if (!ReplayManager.IsHighlightReplaying)
        {
            return whole;
        }

        int index = ReplayManager.Instance?.GetHighlightCurSectionIndex() ?? 0;
        return index >= 0 && index < slices.Count ? slices[index] : null;
    }

    /// <summary>One recorded player.</summary>
    public sealed partial class CharacterEntry
    {
        public uint charID;
        public int modelIndex;
        public string? nickName;
        public uint team;
        public int cheerLeaderID;
        public List<SkillInfo> equippedSkills = [];
        public List<VimorStyle> equippedVimorSytles = [];
        public List<List<CharacterState>> statesSections = [];
        public List<CharacterState> states = [];

        /// <summary>The next of his states to re-enact.</summary>
        public int currentCharStateIndex;

        /// <summary>His states to re-enact: of a saved highlight, those of the running clip.</summary>
        public List<CharacterState>? GetStates() => InUse(states, statesSections);
    }
}
