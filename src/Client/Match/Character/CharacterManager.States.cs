namespace Zanra;

/// <content>What the match tells all players.</content>
public sealed partial class CharacterManager
{
    public void OnGameStateChanged(GameState state) => throw new NotImplementedException();

    public void OnBallStateChanged(BallState state) => throw new NotImplementedException();

    public void RefreshMentorBehavs(bool forceReset) => throw new NotImplementedException();
}
