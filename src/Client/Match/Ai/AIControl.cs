using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// The mind of a player whom the AI plays. It is a simple one yet: it stays between its opponent and the basket at
/// arm's length, fetches a loose ball, clears it when it must, and then shoots after a moment.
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

    private static GameState State => GameManager.Current.state;

    /// <summary>The place in his team, which is also that of the opponent whom he guards.</summary>
    private int Number => Character.GetAllByTeam(_self.team).IndexOf(_self);

    protected override void OnCreated() => _self = Get<Character>()!;

    protected override void OnFrame()
    {
        if (_self == null || !_self.server || ReplayManager.isReplayingMode)
        {
            return;
        }

        if (!GameManager.Current.isDuringGame)
        {
            Rest();
            return;
        }

        if (Ball.Current.IsOwner(_self.charID))
        {
            Attack();
            return;
        }

        Rest();
        if (Ball.Current.IsLooseBall() && IsNearestToBall())
        {
            Go(Ball.Current.position);
        }
        else if (_self.IsAttackTeam())
        {
            Spread();
        }
        else
        {
            Guard();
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
            _self.input.move = -Stage.Current.ToRim(_self.position);
            return;
        }

        _self.input.move = Vector3.Zero;
        float held = GameTime.local - _heldSince;
        Shoot(held > TimeToAim && held % (TimeToAim + TimeToShoot) > TimeToAim);
    }

    /// <summary>Makes room for whoever has the ball.</summary>
    private void Spread()
    {
        int mode = (int)ZanraLobby2Game.Instance.gameMode;
        List<MatchSetting> settings = MatchSettings.Instance.listMatchSetting;
        List<Vector4> places = mode >= 0 && mode < settings.Count ? settings[mode].listPosition_Resume_Offence : [];
        if (places.Count > 1)
        {
            Go(places[Number % places.Count].AsVector3());
        }
    }

    private void Guard()
    {
        List<Character> opponents = Character.GetAllByTeam(_self.opponentTeam);
        if (opponents.Count > 0)
        {
            Vector3 guarded = opponents[Number % opponents.Count].position;
            Go(guarded + (VectorEx.Normalize(Stage.Current.ToRim(guarded)) * KeptDistance));
        }
    }

    private void Go(Vector3 place)
    {
        Vector3 way = (place - _self.position).YZero();
        _self.input.move = way.Length() > Define.CHARACTER_RADIUS ? way : Vector3.Zero;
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

    private bool IsNearestToBall()
    {
        Vector3 ball = Ball.Current.position;
        float own = VectorEx.DistanceYZero(_self.position, ball);
        foreach (Character mate in Character.GetAllByTeam(_self.team))
        {
            if (VectorEx.DistanceYZero(mate.position, ball) < own)
            {
                return false;
            }
        }

        return true;
    }
}
