namespace Zanra.RLFeature;

/// <summary>The match for a player whose team-mate has the ball.</summary>
public sealed class AssistExtractor(Character user, int playerCount) : PersonExtractor(user, playerCount)
{
    /// <summary>Nobody assists in a duel; who is asked all the same describes it as he would any match.</summary>
    protected override void DescribeDuel() => DescribeTeams();

    protected override void DescribeTeams()
    {
        AddEverybody();
        Add(GetCannotDribble(GetBallOwner()));
        AddShotChance(GetBallOwner());
        AddShotChance(User);
        Add(User.IsThreePoint());
        AddClockAndGap(TeamClock, GetNearestOpponent());
        AddBall();
    }
}
