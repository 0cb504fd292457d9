using System.Numerics;
using GamePosition = Zanra.Character.GamePosition;

namespace Zanra.RLFeature;

/// <summary>Describes the match as one player sees it: one way for a duel, another for teams.</summary>
public abstract class PersonExtractor(Character user, int playerCount) : IExtractor(playerCount)
{
    public static readonly Dictionary<GamePosition, int> REBOUNDER_VALUE =
        Ranked(GamePosition.PG, GamePosition.SG, GamePosition.SF, GamePosition.PF, GamePosition.C);
    public static readonly Dictionary<GamePosition, int> SHOOTER_VALUE =
        Ranked(GamePosition.C, GamePosition.PF, GamePosition.PG, GamePosition.SF, GamePosition.SG);

    private readonly List<Character> _opponents = [];
    private readonly List<Character> _teammates = [];

    public Character User => user;

    private static bool isStrategic => RLAIConfig.instance.StrategyMode == 1;

    /// <summary>Who has the ball; the nearest opponent while nobody has.</summary>
    public Character GetBallOwner() => Ball.Current.owner ?? GetNearestOpponent();

    /// <summary>The nearest opponent; the player himself on an empty court.</summary>
    public Character GetNearestOpponent()
    {
        Character nearest = user;
        foreach (Character opponent in Character.GetAllByTeam(user.opponentTeam))
        {
            nearest = nearest == user || DistanceTo(opponent) < DistanceTo(nearest) ? opponent : nearest;
        }

        return nearest;
    }

    /// <summary>A list that stands until the next question.</summary>
    public List<Character> GetOpponents() => Fill(_opponents, user.opponentTeam);

    /// <inheritdoc cref="GetOpponents"/>
    public List<Character> GetTeammates()
    {
        Fill(_teammates, user.team, isStrategic).Remove(user);
        return _teammates;
    }

    protected sealed override void Describe(float energy)
    {
        if (PlayerCount == 1)
        {
            DescribeDuel();
            return;
        }

        DescribeTeams();
        AddGameState();
        Add(energy);
    }

    protected abstract void DescribeDuel();

    /// <summary>All of a match of teams but its last numbers, which are the game state and the energy.</summary>
    protected abstract void DescribeTeams();

    /// <summary>The player's role, and then everybody: himself, the opponents, his team-mates.</summary>
    protected void AddEverybody()
    {
        List<Character> team = Fill(_teammates, user.team);
        Character? rebounder = team.Count > 1 ? BestOf(team, REBOUNDER_VALUE, null) : null;
        Character? shooter = team.Count > 2 ? BestOf(team, SHOOTER_VALUE, rebounder) : null;
        Add(user == rebounder);
        Add(user == shooter);
        Add(user != rebounder && user != shooter);
        AddPlayer(user);
        foreach (Character opponent in GetOpponents())
        {
            AddPlayer(opponent);
        }

        foreach (Character mate in GetTeammates())
        {
            AddPlayer(mate);
        }
    }

    protected void AddPlayer(Character character)
    {
        AddAsSeen(character, Width);
        if (!isStrategic)
        {
            AddPosition(character);
        }
    }

    /// <summary>The player, then his opponent with that one's position.</summary>
    protected void AddDuel(Character opponent, float width = Width)
    {
        AddAsSeen(user, width);
        AddBody(opponent, width: width);
        AddPosition(opponent);
    }

    protected void AddClockAndGap(float clock, Character opponent)
    {
        Add(GetAttackRemainTime() / clock);
        Add(DistanceTo(opponent) / Apart);
    }

    protected void AddDribbleFlags(Character character)
    {
        Add(GetCannotDribble(character));
        Add(character.m_drivein_coolTime);
    }

    private static Character? BestOf(List<Character> team, Dictionary<GamePosition, int> values, Character? except)
    {
        Character? best = null;
        foreach (Character member in team)
        {
            if (member != except && (best is null || values[member.gamePosition] > values[best.gamePosition]))
            {
                best = member;
            }
        }

        return best;
    }

    private static Dictionary<GamePosition, int> Ranked(params GamePosition[] worstFirst)
        => worstFirst.Index().ToDictionary(entry => entry.Item, entry => entry.Index + 1);

    private float DistanceTo(Character other) => Vector3.Distance(user.position, other.position);

    private void AddAsSeen(Character character, float width)
    {
        if (character == user && GaussianError > 0)
        {
            AddBody(user,
                new Vector2(getNumberInNormalDistribution(GaussianMean, GaussianError),
                    getNumberInNormalDistribution(GaussianMean, GaussianError)));
        }
        else
        {
            AddBody(character, width: width);
        }
    }
}
