using GamePosition = Zanra.Character.GamePosition;

namespace Zanra.RLFeature;

/// <summary>The match for the player with the ball.</summary>
public sealed class AttackExtractor(Character user, int playerCount) : PersonExtractor(user, playerCount)
{
    /// <summary>So many more random numbers end a duel's description, by the player's position.</summary>
    public static readonly Dictionary<GamePosition, int> STYLE_VECTOR_LENGTH = new()
    {
        [GamePosition.SG] = 10,
        [GamePosition.PG] = 5,
        [GamePosition.SF] = 10,
        [GamePosition.C] = 4,
        [GamePosition.PF] = 3,
    };

    protected override void DescribeDuel()
    {
        AddDuel(GetNearestOpponent(), width: 7.8f);
        AddProspects(SoloClock);
        for (int left = 1 + STYLE_VECTOR_LENGTH[User.gamePosition]; left > 0; left--)
        {
            AddRandom();
        }
    }

    protected override void DescribeTeams()
    {
        AddEverybody();
        foreach (Character mate in GetTeammates())
        {
            Add(mate.Known.CallsForBall);
            AddShotChance(User);
        }

        AddProspects(TeamClock);
    }

    private void AddProspects(float clock)
    {
        AddDribbleFlags(User);
        AddShotChance(User);
        Add(User.IsThreePoint());
        AddClockAndGap(clock, GetNearestOpponent());
    }
}
