namespace Zanra.RLFeature;

/// <summary>The match for the player who must bring the ball out.</summary>
public sealed class BallclearExtractor(Character user, int playerCount) : PersonExtractor(user, playerCount)
{
    protected override void DescribeDuel()
    {
        AddDuel(GetNearestOpponent());
        AddDribbleFlags(User);
        AddPressure(SoloClock);
        AddRandom();
    }

    protected override void DescribeTeams()
    {
        AddEverybody();
        AddDribbleFlags(User);
        foreach (Character mate in GetTeammates())
        {
            Add(mate.Known.CallsForBall);
        }

        AddPressure(TeamClock);
    }

    private void AddPressure(float clock)
    {
        AddClockAndGap(clock, GetNearestOpponent());
        Add(GetCanSteal(GetNearestOpponent()));
    }
}
