using Sideline;

namespace Zanra;

/// <summary>
/// The match's statistician. He only watches: what a new score means, what each player did, who leads.
/// </summary>
public sealed partial class GameAnalyzer
{
    private const int MAX_RECORD_NUMBER = 3;
    private const int FirstScoreLimit = 3;

    /// <summary>No dunk was tried yet.</summary>
    public bool isfirstDunk = true;

    /// <summary>The best player, as the match server sent him.</summary>
    public uint mvpCharID;

    private readonly int[] myTeamScores = new int[MAX_RECORD_NUMBER];
    private readonly int[] otherTeamScores = new int[MAX_RECORD_NUMBER];
    private UILeadingPlayer? uiLeadingPlayer;

    public int currentOurTeamScore => myTeamScores[(int)Turn.Current];

    public int currentOtherTeamScore => otherTeamScores[(int)Turn.Current];

    /// <summary>A tie counts as won here.</summary>
    public bool isWin => currentOurTeamScore >= currentOtherTeamScore;

    /// <summary>The team of the user, or of the player whom he mainly observes.</summary>
    private static int OurTeam => Viewer.HomeTeam ?? 0;

    private static bool IsObserving => GameManager.Current.m_bMyObserverMode;

    /// <summary>Begins the statistics of a match.</summary>
    public bool Initialize(List<Character>? characters)
    {
        uiLeadingPlayer = GameManager.Current.ui.plays.leadingPlayer;
        isfirstDunk = true;
        return SetDefaultLeadPlayer()
            && SetDefaultScore()
            && SetDefaultPlayerResults(characters)
            && (uiLeadingPlayer.OrNull()?.Initialize(characters!) ?? true);
    }

    public bool SetDefaultScore()
    {
        ResetScore();
        List<int> scores = GameManager.Current.state.scores;
        for (int team = 0; team < scores.Count; team++)
        {
            scores[team] = 0;
        }

        return true;
    }

    public void ResetScore()
    {
        Array.Clear(myTeamScores);
        Array.Clear(otherTeamScores);
    }

    public void SetTeamScore(int myTeamScore, int otherTeamScore, Turn turn)
    {
        myTeamScores[(int)turn] = myTeamScore;
        otherTeamScores[(int)turn] = otherTeamScore;
    }

    /// <summary>The user's team's score in a state, and the other's.</summary>
    public (int Our, int Other) ScoresOf(GameState gameState)
    {
        int our = OurTeam;
        return (ScoreOf(gameState, our), ScoreOf(gameState, Character.OpponentTeam(our)));
    }

    /// <summary>Judges a new score.</summary>
    /// <returns>Whether the user's team scored.</returns>
    public bool AnalyzeScore(GameState gameState, out ScoreState scoreState, out int scoreDiff, out int myTeamScoreDiff)
    {
        scoreState = ScoreState.None;
        scoreDiff = 0;
        myTeamScoreDiff = 0;
        BallState shot = Ball.Current.state;
        if (Character.GetByID(shot.charID).OrNull() is not { } shooter || (Character.user == null && !IsObserving))
        {
            return false;
        }

        (int our, int other) = ScoresOf(gameState);
        MoveOn(myTeamScores, our);
        MoveOn(otherTeamScores, other);
        int lastOur = myTeamScores[(int)Turn.Last];
        int lastOther = otherTeamScores[(int)Turn.Last];
        myTeamScoreDiff = our - other;
        scoreDiff = Math.Abs(myTeamScoreDiff);

        // Below 0 when the lead has changed sides.
        int lead = myTeamScoreDiff * (lastOur - lastOther);
        scoreState = gameState.matchRemainTime <= 0f && lead <= 0 && scoreDiff >= 1
            ? ScoreState.BuzzerBeater
            : StateOf(
                ScoreOf(gameState, shooter.team),
                ScoreOf(gameState, shooter.opponentTeam),
                lead,
                our + other - lastOur - lastOther);
        if (!IsObserving
            && CharacterBehaviourEx.IsAction(shot.charBehaviour, CharacterState.ActionType.Dunk)
            && GetCharacterResult(shooter) is { } result)
        {
            result.dunk++;
        }

        UpdateStoryQuests();
        return shooter.team == OurTeam;
    }

    /// <summary>The team that leads now; on a tie the other one.</summary>
    public int LeadTeam()
    {
        int our = OurTeam;
        (int ourScore, int otherScore) = ScoresOf(GameManager.Current.state);
        return ourScore > otherScore ? our : Character.OpponentTeam(our);
    }

    /// <summary>Reports nothing: scripts may.</summary>
    public void UploadAnalyticsEvents()
    {
    }

    private static int ScoreOf(GameState gameState, int team)
        => (uint)team < (uint)gameState.scores.Count ? gameState.scores[team] : 0;

    private static ScoreState StateOf(int shooters, int others, int lead, int points)
    {
        if (shooters + others <= FirstScoreLimit)
        {
            return ScoreState.FirstScore;
        }

        if (lead < 0)
        {
            return ScoreState.Reversal;
        }

        if (shooters == others)
        {
            return ScoreState.Tie;
        }

        return points == 3 ? ScoreState.ThreePoint : shooters > others ? ScoreState.Leading : ScoreState.Chasing;
    }

    private static void MoveOn(int[] scores, int current)
    {
        scores[(int)Turn.LastBefore] = scores[(int)Turn.Last];
        scores[(int)Turn.Last] = scores[(int)Turn.Current];
        scores[(int)Turn.Current] = current;
    }

    private static void UpdateStoryQuests()
    {
        if (GameModeHelper.isStoryMode)
        {
            GameManager.Current.ui.plays.storyQuest?.UpdateDisplayAll();
        }
    }
}
