namespace Zanra;

/// <content>Who the player is, and who drives him.</content>
public sealed partial class Character
{
    /// <summary>The user's character on this client.</summary>
    public static uint userCharID = 1;

    private static readonly List<Character> s_nobody = [];

    private static Character? _user;

    /// <summary>The roster's record of this player.</summary>
    public CharacterInfo? charInfo;

    public uint charID;
    public uint uID;
    public uint uTempID;
    public string? nickName;
    public string? guildName;
    public int team;
    public CharacterType charType = CharacterType.USER_ORIGINAL;

    /// <summary>The row of the character table that the body comes from.</summary>
    public int modelIndex;

    public int characterid;
    public AIProb aiProb = new();
    public GamePosition virtualGamePosition = GamePosition.PF;

    /// <summary>Rank within the team by position, guards first.</summary>
    public int heightIndex;

    /// <summary>How often the authority has handed this player to the AI.</summary>
    public uint numberOfChanges;

    /// <summary>What the AI ranks rebounders by.</summary>
    public float m_GamePosition;

    /// <summary>What the authority expects in this player's messages; it drops those with an older one.</summary>
    public uint packetindex;

    private bool _manual;

    public GamePosition gamePosition { get; set; }

    public bool isAI => charType is CharacterType.AI_ORIGINAL or CharacterType.AI_REMOTE or CharacterType.AI_TRAINING;

    /// <summary>
    /// Whether this client simulates the player, who otherwise replays what others send. No server is meant.
    /// </summary>
    public bool server
        => !_manual
            && charType is CharacterType.USER_ORIGINAL or CharacterType.AI_ORIGINAL or CharacterType.AI_TRAINING;

    /// <summary>
    /// Whether this client's user plays him, or has the AI play him: in team control that goes for the whole team. A match server
    /// has no such player.
    /// </summary>
    public bool isUsersOwn
        => charType == CharacterType.USER_ORIGINAL
            || (charType == CharacterType.AI_ORIGINAL && user is { } me
                && (GameModeHelper.isTeamControl ? team == me.team : this == me));

    /// <summary>Whether a learned policy plays the character on this client.</summary>
    public bool IsSelfDeepLearningAI
        => charType == CharacterType.AI_ORIGINAL && deepLearningAIController is { IsDestroyed: false, Enabled: true };

    /// <summary>
    /// His deeds fill his gauge here: he is the user, on a match server any user, or a learned player.
    /// </summary>
    public bool earnsGauge => this == user || (GameModeHelper.isMatchServer && !server) || IsSelfDeepLearningAI;

    public int opponentTeam => OpponentTeam(team);
}
