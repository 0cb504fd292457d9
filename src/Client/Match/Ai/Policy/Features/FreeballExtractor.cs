using System.Numerics;

namespace Zanra.RLFeature;

/// <summary>The match for a player while nobody has the ball.</summary>
public sealed class FreeballExtractor(Character user, int playerCount) : PersonExtractor(user, playerCount)
{
    protected override void DescribeDuel()
    {
        AddDuel(GetNearestOpponent());
        AddRace(SoloClock);
        AddRandom();
    }

    protected override void DescribeTeams()
    {
        AddEverybody();
        AddRace(TeamClock);
    }

    private void AddRace(float clock)
    {
        AddClockAndGap(clock, GetNearestOpponent());
        Add(Vector3.Distance(Ball.Current.position, User.position) / Apart);
        Add(User.IsAttackTeam());
        AddBall();
    }
}
