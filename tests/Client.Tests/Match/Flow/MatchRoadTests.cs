using Zanra;

/// <summary>A match on its way from the opening to the result.</summary>
public sealed class MatchRoadTests
{
    [Fact]
    public void The_match_opens_and_the_ball_goes_up_between_the_players()
    {
        using HeadlessMatch match = new();
        Assert.Equal(2, Character.GetAll().Count);
        match.PlayUntil(GameBehaviour.ID.Jumpball, 4);
        Assert.Equal(-1, match.Manager.state.attackTeam);
        match.PlayUntil(GameBehaviour.ID.Playing, 4);
    }
}
