namespace Zanra;

/// <summary>
/// The match's statistician. He only watches: what a new score means, what each player did, who leads.
/// </summary>
public sealed partial class GameAnalyzer
{
    /// <summary>No dunk was tried yet.</summary>
    public bool isfirstDunk = true;

    /// <summary>The best player, as the match server sent him.</summary>
    public uint mvpCharID;

    public int currentOurTeamScore => throw new NotImplementedException();

    public int currentOtherTeamScore => throw new NotImplementedException();

    public bool isWin => currentOurTeamScore >= currentOtherTeamScore;

    public int LeadTeam() => throw new NotImplementedException();

    public void OnGameStateChanged(GameState state) => throw new NotImplementedException();

    public void OnBallStateChanged(BallState ballState) => throw new NotImplementedException();

    public void UpdatePlayerResult(ScoreboardPacket scoreboardPacket) => throw new NotImplementedException();

    public ZanraLobby2Game.PlayerResult? GetCharacterResult(Character character) => throw new NotImplementedException();

    public LeadPlayerData? EvaluatePoint(PointType pointType) => throw new NotImplementedException();

    public uint GetHighlightPlayer() => throw new NotImplementedException();
}
