using System.Numerics;
using Sideline;
using Zanra;

namespace Coach;

/// <summary>
/// A player of the policy who tries things out: he draws his actions by their values, and notes what came of them.
/// </summary>
/// <param name="player">Whom he steers.</param>
/// <param name="networks">What he has learned so far.</param>
/// <param name="taste">Applauds what is rare.</param>
/// <param name="calls">By team: the command that its holder has drawn last, which his team-mates follow.</param>
internal sealed class Trainee(Character player, NetworkSet networks, Taste taste, int[] calls)
{
    private const float LostBallCost = 0.15f;
    private const float HeaveCost = 0.4f;
    private const float ReversalCost = 0.01f;

    /// <summary>A value above every chance.</summary>
    private const float Chosen = 2;

    /// <summary>What a second costs in which the ball waits for him: to be picked up, or to be cleared.</summary>
    private const float DawdlingCost = 0.12f;

    private Decision? _last;
    private float _lastTime;
    private int _lead;
    private bool _isAnswerable;
    private Vector3 _heading;
    private bool _hadBall;
    private bool _hadScreen;
    private bool _wasPosting;

    public List<Decision> Notes { get; } = [];

    /// <inheritdoc cref="PolicyQuery"/>
    public ReadOnlySpan<float> Query(string key, List<float> features, int actionCount)
    {
        float[] chances = [.. networks.Query(key, features, actionCount)];
        bool isCall = key == RLStrategyActionCharacter.ModelKey;
        Eagerness.ToChances(chances, networks[NetworkSet.PlaceOf(key)].Actions);
        if (isCall && Ball.Current.owner != player)
        {
            chances[calls[player.team]] = Chosen;
            return chances;
        }

        _last?.Seconds = GameTime.local - _lastTime;
        (_last, _lastTime) = (Decision.Of(NetworkSet.PlaceOf(key), features), GameTime.local);
        _last.Action = Math.Min(RandomEx.FixedRange(chances), actionCount - 1);
        _last.Chance = chances[_last.Action];
        _last.Lesson = Tutor.Advise(player, PolicyShape.All[_last.Network].State) is { } advice
            ? Array.IndexOf(networks[_last.Network].Actions, advice)
            : -1;
        Notes.Add(_last);
        chances[_last.Action] = Chosen;
        calls[player.team] = isCall ? _last.Action : calls[player.team];
        return chances;
    }

    /// <summary>Looks at the frame that has just been played.</summary>
    public void Watch()
    {
        GameState game = GameManager.Current.state;
        int lead = game.scores[player.team] - game.scores[player.opponentTeam];
        bool losesBall = _isAnswerable
            && (Ball.Current.owner?.team == player.opponentTeam
                || game.behaviour == GameBehaviour.ID.ShotclockViolation);
        bool reverses = player.input.isMoving && Vector3.Dot(player.input.move, _heading) < 0;
        _last?.Reward += lead - _lead - (losesBall ? LostBallCost : 0) - (reverses ? ReversalCost : 0);
        _last?.Reward += Applause() - (KeepsBallWaiting() ? DawdlingCost * Time.Delta : 0);
        bool hasScreen = Character.GetAllByTeam(player.team)
            .Exists(mate => mate.state.behaviour == CharacterBehaviour.ID.OffenceScreen);
        _last?.Reward += hasScreen && !_hadScreen && _hadBall ? taste.OfScreen() : 0;
        bool isPosting = player.state.behaviour == CharacterBehaviour.ID.Postup;
        _last?.Reward += isPosting && !_wasPosting ? taste.OfPostUp() : 0;
        (_lead, _hadScreen, _wasPosting) = (lead, hasScreen, isPosting);
        _hadBall = Ball.Current.owner == player;
        _heading = player.input.isMoving ? player.input.move : _heading;
        _isAnswerable = !losesBall && game.behaviour is GameBehaviour.ID.Playing or GameBehaviour.ID.BallClear
            && (Ball.Current.owner is { } holder
                ? holder == player
                : _isAnswerable && Ball.Current.state.behaviour != BallBehaviour.ID.SHOOT);
        if (game.behaviour is GameBehaviour.ID.GoalIn or GameBehaviour.ID.ShotclockViolation)
        {
            _last = null;
        }
    }

    private float Applause() => !_hadBall || Ball.Current.owner == player ? 0 : Ball.Current.state.behaviour switch
    {
        BallBehaviour.ID.SHOOT when Scorekeeper.IsTooFar(player) => -HeaveCost,
        BallBehaviour.ID.SHOOT => taste.OfShot(Scorekeeper.ZoneOf(player, Ball.Current.state)),
        BallBehaviour.ID.PASS => taste.OfPass(),
        _ => 0,
    };

    private bool KeepsBallWaiting()
    {
        Ball ball = Ball.Current;
        return ball.owner == player
            ? GameManager.Current.state.behaviour == GameBehaviour.ID.BallClear
            : ball.IsLooseBall() && player == Character.GetAllByTeam(player.team)
                .MinBy(member => VectorEx.DistanceYZero(member.position, ball.position));
    }
}
