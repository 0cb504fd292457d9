using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// The mind of a player whom the AI plays. It is a simple one yet: it follows the ball's holder at arm's length, fetches
/// a loose ball, clears it when it must, and then shoots after a moment.
/// </summary>
[StepOrder(MatchStep.Ai)]
public partial class AIControl : Component
{
    private const float KeptDistance = 2f;
    private const float TimeToAim = 1.5f;

    /// <summary>Longer than a tap, which would take the shot back.</summary>
    private const float TimeToShoot = 0.6f;

    private Character _self = null!;
    private float _heldSince;

    private static GameState State => GameManager.Instance.state;

    protected override void OnCreated() => _self = Get<Character>()!;

    protected override void OnFrame()
    {
        if (_self == null || !_self.server || ReplayManager.isReplayingMode)
        {
            return;
        }

        if (!GameManager.Instance.isDuringGame)
        {
            Rest();
            return;
        }

        if (Ball.Instance.IsOwner(_self.charID))
        {
            Attack();
            return;
        }

        Rest();
        if (Ball.Instance.IsLooseBall())
        {
            Go(Ball.Instance.position, 0f);
        }
        else if (NearestOpponent() is { } opponent)
        {
            Go(opponent.position, KeptDistance);
        }
    }

    private void Rest()
    {
        _heldSince = GameTime.local;
        Shoot(false);
    }

    private void Attack()
    {
        if (State.behaviour == GameBehaviour.ID.BallClear)
        {
            // Straight away from the basket is the shortest way out.
            _heldSince = GameTime.local;
            _self.input.move = -Stage.Instance.ToRim(_self.position);
            return;
        }

        _self.input.move = Vector3.Zero;
        float held = GameTime.local - _heldSince;
        Shoot(held > TimeToAim && held % (TimeToAim + TimeToShoot) > TimeToAim);
    }

    /// <summary>Goes to a place, or as near as that.</summary>
    private void Go(Vector3 place, float distance)
    {
        Vector3 way = (place - _self.position).YZero();
        _self.input.move = way.Length() > distance + Define.MOVE_STOP_SCOPE ? way : Vector3.Zero;
    }

    private void Shoot(bool isPressed)
    {
        CharacterInput input = _self.input;
        if (input.circle == isPressed || (isPressed && !input.circleEnable))
        {
            return;
        }

        input.circle = isPressed;
        input.OnCircleInputChaged(isPressed);
        if (isPressed)
        {
            input.OnCircleInput();
        }
    }

    private Character? NearestOpponent()
    {
        Character? nearest = null;
        float least = float.MaxValue;
        foreach (Character opponent in Character.GetAllByTeam(_self.opponentTeam))
        {
            float distance = Vector3.DistanceSquared(opponent.position, _self.position);
            if (distance < least)
            {
                (nearest, least) = (opponent, distance);
            }
        }

        return nearest;
    }
}
