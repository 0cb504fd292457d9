using System.Numerics;
using Sideline;
using Zanra.RLActionHandler;
using GamePosition = Zanra.Character.GamePosition;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra.RLFeature;

/// <summary>
/// Describes the match in numbers, for the network of one situation. The networks have learnt exactly these numbers in
/// exactly this order: who changes either has to train them again.
/// </summary>
public abstract class IExtractor(int playerCount)
{
    // What lengths and times are divided by, to bring them near 1.
    protected const float Width = 7.5f;
    protected const float Depth = 13.78f;
    protected const float Apart = 18;
    protected const float TeamClock = 24;
    protected const float SoloClock = 20;

    private static readonly GamePosition[] s_positions =
        [GamePosition.PG, GamePosition.SG, GamePosition.SF, GamePosition.PF, GamePosition.C];

    private static readonly GameBehaviour.ID[] s_gameStates =
    [
        GameBehaviour.ID.AttackReady, GameBehaviour.ID.BallClear, GameBehaviour.ID.Playing, GameBehaviour.ID.GoalIn,
        GameBehaviour.ID.ShotclockViolation,
    ];

    private readonly List<float> _features = [];

    /// <summary>-1 while the court is described as a mirror shows it, else 1.</summary>
    private int _right = 1;

    public int PlayerCount => playerCount;

    /// <summary>By so many metres the player is wrong about where he stands, on average.</summary>
    public float GaussianMean { get; set; }

    /// <summary>The spread of that error; without one there is no error.</summary>
    public float GaussianError { get; set; }

    protected static GameState game => GameManager.Current.state;

    /// <summary>The smaller player first.</summary>
    public static int compare(Character x, Character y)
        => (x.heightIndex, x.charID).CompareTo((y.heightIndex, y.charID));

    /// <summary>A list of a team's players of the caller's own, the smallest first.</summary>
    public static List<Character> InOrder(int team) => Fill([], team);

    /// <summary>The opponent who is as tall in his team as the player in his own.</summary>
    public static Character? GetMatchOpponent(Character user)
    {
        int place = PlaceByHeight(user);
        foreach (Character opponent in Character.GetAllByTeam(user.opponentTeam))
        {
            if (PlaceByHeight(opponent) == place)
            {
                return opponent;
            }
        }

        return null;
    }

    /// <summary>The player holds the ball and has used up his dribble.</summary>
    public static bool GetCannotDribble(Character character)
        => character.state.behaviour == ID.Keep && character.skill.CanZanraBehaviour(ID.Dribble)
            && AIControlUtil.HasDribbled(character)
            && character.skill.GetZanraBehaviour<Keep>() is { m_receiveAndShootcancel: false };

    /// <summary>Seconds until one of the clocks ends the attack.</summary>
    public static float GetAttackRemainTime() => MathF.Min(game.attackRemainTime, game.matchRemainTime + 0.5f);

    public static float GetBaseketDistance(Character person) => AIControlUtil.GetRimCharacterDistance(person);

    /// <summary>A steal would touch the ball.</summary>
    public static bool GetCanSteal(Character character, bool movingForward = false)
    {
        Vector3 ballVelocity = Vector3.Zero;
        return AIControlUtil.PredictGrab(character) is (Vector3 root, Vector3 hand, Vector3 ballPos)
            && Steal.Determine(
                character, movingForward, root, hand, ballPos, ref ballVelocity, character.stat.stealArmLength, 5);
    }

    /// <summary>Of a hundred jump shots from where the player stands, so many would go in.</summary>
    public static float JumpShotPercent(Character character) => character.stat.ForeseeShootPercent();

    public static float getNumberInNormalDistribution(float mean, float std_dev)
        => mean + (std_dev * randomNormalDistribution());

    /// <summary>
    /// The numbers of this moment. The list is the extractor's own, and stands until it is asked again.
    /// </summary>
    public List<float> GetFeature(IRLActionHandler? actionHandler)
    {
        _features.Clear();
        _right = actionHandler is { IsMirrored: true } ? -1 : 1;
        Describe(actionHandler?.energy ?? 1);
        return _features;
    }

    protected abstract void Describe(float energy);

    /// <summary>Fills a list of the extractor's own, since a decision is to leave no garbage.</summary>
    protected static List<Character> Fill(List<Character> players, int team, bool isInOrder = true)
    {
        players.Clear();
        players.AddRange(Character.GetAllByTeam(team));
        if (isInOrder)
        {
            players.Sort(compare);
        }

        return players;
    }

    protected void Add(float value) => _features.Add(value);

    protected void Add(bool flag) => _features.Add(flag ? 1 : 0);

    protected void AddShotChance(Character character) => Add(JumpShotPercent(character) / 100);

    protected void AddRandom() => Add(Chance.Play.NextUnit());

    /// <summary>Where a player stands and where he looks, in five numbers.</summary>
    protected void AddBody(Character character, Vector2 error = default, float width = Width)
    {
        Add(_right * (character.position.X + error.X) / width);
        Add((character.position.Z + error.Y) / Depth);
        Add(GetBaseketDistance(character) / 12);
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(character.yaw));
        Add(_right * sin);
        Add(cos);
    }

    protected void AddBall()
    {
        Vector3 ball = Ball.Current.position;
        Add(_right * ball.X / Width);
        Add(ball.Y / 3.8f);
        Add(ball.Z / Depth);
    }

    protected void AddPosition(Character character)
    {
        foreach (GamePosition position in s_positions)
        {
            Add(character.gamePosition == position);
        }
    }

    protected void AddGameState()
    {
        foreach (GameBehaviour.ID state in s_gameStates)
        {
            Add(game.behaviour == state);
        }
    }

    /// <summary>A player's index in <see cref="InOrder"/>, found without making the list.</summary>
    private static int PlaceByHeight(Character player)
    {
        int smaller = 0;
        foreach (Character mate in Character.GetAllByTeam(player.team))
        {
            smaller += compare(mate, player) < 0 ? 1 : 0;
        }

        return smaller;
    }

    private static float randomNormalDistribution()
    {
        while (true)
        {
            Vector2 point = new(Chance.Play.Range(-1f, 1f), Chance.Play.Range(-1f, 1f));
            if (point.LengthSquared() is > 0 and < 1 and float square)
            {
                return point.X * MathF.Sqrt(-2 * MathF.Log(square) / square);
            }
        }
    }
}
