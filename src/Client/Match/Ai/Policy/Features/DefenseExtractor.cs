namespace Zanra.RLFeature;

/// <summary>The match for a defender, who sees only his own man and the ball.</summary>
public sealed class DefenseExtractor(Character user, int playerCount) : PersonExtractor(user, playerCount)
{
    protected override void DescribeDuel()
    {
        Character man = GetMatchOpponent(User) ?? User;
        AddDuel(man);
        AddDribbleFlags(man);
        AddShotChance(man);
        AddClockAndGap(SoloClock, man);
        Add(GetCanSteal(User));
        Add(game.behaviour == GameBehaviour.ID.BallClear);
        AddRandom();
    }

    protected override void DescribeTeams()
    {
        Character man = GetMatchOpponent(User) ?? User;
        AddPlayer(User);
        AddPlayer(man);
        Add(GetCannotDribble(man));
        AddShotChance(man);
        Add(man == GetBallOwner());
        AddClockAndGap(TeamClock, man);
        Add(GetCanSteal(User));
        AddBall();
    }
}
