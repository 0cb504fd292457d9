using System.Numerics;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

namespace Coach;

/// <summary>Watches a match from the side line and fills in a box score for each side.</summary>
internal sealed class Scorekeeper
{
    private readonly BoxScore[] _sides = [new(), new()];
    private readonly Dictionary<Character, Notes> _players = Character.GetAll()
        .ToDictionary(player => player, _ => new Notes());
    private GameBehaviour.ID _state;
    private int _inPossession = -1;
    private bool _hasShot;
    private float _clearingFor;
    private float _looseFor;
    private float _nextWhistle = GameTime.matchDuration - GameTime.MATCH_DURATION;
    private int[] _pointsAtWhistle = [0, 0];

    public Scorekeeper() => Ball.Current.stateChangedDelegate += OnBall;

    /// <summary>From which of the three zones a shot has just been taken.</summary>
    public static Tally ZoneOf(Character shooter, BallState shot)
        => shot.threePoint ? Tally.FromArc
            : AIControlUtil.GetRimCharacterDistance(shooter) < 3.5f ? Tally.AtRim
            : Tally.MidRange;

    /// <summary>From there a shot has next to no chance.</summary>
    public static bool IsTooFar(Character shooter) => AIControlUtil.GetRimCharacterDistance(shooter) > 8.5f;

    /// <summary>Looks at the frame that has just been played.</summary>
    public void Watch()
    {
        GameState game = GameManager.Current.state;
        if (game.behaviour != _state)
        {
            OnGameState(game);
        }

        _clearingFor += Ball.Current.owner != null ? Time.Delta : 0;
        foreach (BoxScore side in game.behaviour == GameBehaviour.ID.Opening ? [] : _sides)
        {
            side[Tally.Seconds] += Time.Delta;
            side[Tally.Played] += GameManager.Current.isDuringGame ? Time.Delta : 0;
        }

        if (!GameManager.Current.isDuringGame)
        {
            _looseFor = 0;
            return;
        }

        if (_nextWhistle > 0 && game.matchRemainTime < _nextWhistle)
        {
            CountMatch();
            _nextWhistle -= GameTime.MATCH_DURATION;
        }

        float before = _looseFor;
        _looseFor = Ball.Current.IsLooseBall() ? _looseFor + Time.Delta : 0;
        foreach (BoxScore side in before < 3 && _looseFor >= 3 ? _sides : [])
        {
            side[Tally.BallsLeftLying]++;
        }

        foreach ((Character player, Notes notes) in _players)
        {
            Watch(player, notes, _sides[player.team]);
        }

        if (Ball.Current.owner is { } holder)
        {
            _sides[holder.team][Tally.Held] += Time.Delta;
            WatchDefence(Character.GetAllByTeam(holder.opponentTeam), _sides[holder.opponentTeam]);
        }
    }

    public BoxScore[] Close()
    {
        CountMatch();
        for (int team = 0; team < 2; team++)
        {
            _sides[team][Tally.OfBusiestShooter] = Character.GetAllByTeam(team).Max(player => _players[player].Shots);
        }

        UIStoryQuest? board = GameModeHelper.isStoryMode ? GameManager.Current.ui.plays.storyQuest : null;
        board?.UpdateDisplayAll();
        foreach ((int task, UIStoryQuestSlot slot) in (board?.questSlots ?? []).Index())
        {
            _sides[0][Tally.FirstTask + task] += slot.questState == UIStoryQuestSlot.QuestState.Completed ? 1 : 0;
        }

        return _sides;
    }

    /// <summary>Every three minutes count as a match, because loading one takes longer than playing it.</summary>
    private void CountMatch()
    {
        int[] points = [.. GameManager.Current.state.scores];
        for (int team = 0; team < 2; team++)
        {
            int won = points[team] - _pointsAtWhistle[team];
            int lost = points[1 - team] - _pointsAtWhistle[1 - team];
            _sides[team][Tally.Matches]++;
            _sides[team][Tally.Points] += won;
            _sides[team][Tally.Wins] += (Math.Sign(won - lost) + 1) / 2.0;
        }

        _pointsAtWhistle = points;
    }

    private static void Watch(Character player, Notes notes, BoxScore side)
    {
        side[Tally.PlayerSeconds] += Time.Delta;
        if (player.input.isMoving)
        {
            side[Tally.Reversals] += Vector3.Dot(player.input.move, notes.Heading) < 0 ? 1 : 0;
            notes.Heading = player.input.move;
        }

        ID action = player.state.behaviour;
        Tally? begun = action == notes.Action ? null : action switch
        {
            _ when player.skill.IsVimorSkill(action) => Tally.SpecialMoves,
            ID.Drivein => Tally.Drives,
            ID.Postup => Tally.PostUps,
            ID.OffenceScreen => Tally.Screens,
            _ => null,
        };
        side[Tally.VainScreens] += begun is Tally.Screens && !IsInGuardsWay(player) ? 1 : 0;
        side[Tally.VainDives] += action == ID.Divingcatch && action != notes.Action && !player.state.success ? 1 : 0;
        notes.Action = action;
        if (begun is { } what)
        {
            side[what]++;
        }

        bool isDawdling = player.isAI && AIControlUtil.IsDawdling(player);
        side[Tally.Dawdles] += isDawdling && !notes.IsDawdling ? 1 : 0;
        notes.IsDawdling = isDawdling;
    }

    private static bool IsInGuardsWay(Character screen)
        => AIControlUtil.GetBallGuard() is { } guard && AIControlUtil.GetDistance(screen, guard) < 1.7f;

    private static void WatchDefence(List<Character> defenders, BoxScore side)
    {
        side[Tally.Defended] += Time.Delta;
        side[Tally.Bunched] += defenders.Exists(one => AIControlUtil.HasMateNear(one, one.position, 1.3f))
            ? Time.Delta
            : 0;
        foreach (Character defender in defenders)
        {
            Character? man = Character.GetAllByTeam(defender.opponentTeam)
                .Find(opponent => opponent.heightIndex == defender.heightIndex);
            if (man is not null && AIControlUtil.GetDistance(defender, man) < 3)
            {
                side[Tally.Guarded] += Time.Delta;
                side[Tally.Blind] += AIControlUtil.HasBehindHim(defender, man.position) ? Time.Delta : 0;
            }
        }
    }

    private void OnGameState(GameState game)
    {
        if (_inPossession >= 0 && _state == GameBehaviour.ID.BallClear && game.behaviour == GameBehaviour.ID.Playing)
        {
            _sides[_inPossession][Tally.Clears]++;
            _sides[_inPossession][Tally.QuickClears] += _clearingFor <= 4 ? 1 : 0;
        }

        if (_inPossession >= 0 && game.behaviour == GameBehaviour.ID.ShotclockViolation)
        {
            _sides[_inPossession][Tally.Violations]++;
        }

        _inPossession = game.behaviour is GameBehaviour.ID.Playing or GameBehaviour.ID.BallClear
            or GameBehaviour.ID.AttackReady
            ? _inPossession
            : -1;
        _state = game.behaviour;
        _clearingFor = 0;
    }

    private void OnBall(BallState ball)
    {
        if (Character.GetByID(ball.charID) is not { } player)
        {
            return;
        }

        BoxScore side = _sides[player.team];
        switch (ball.behaviour)
        {
            case BallBehaviour.ID.OWNED when _state is GameBehaviour.ID.Playing or GameBehaviour.ID.BallClear
                or GameBehaviour.ID.AttackReady:
                side[Tally.Rebounds] += ball.charBehaviour == ID.Rebound ? 1 : 0;
                Gain(player.team);
                break;
            case BallBehaviour.ID.PASS:
                side[Tally.Passes]++;
                break;
            case BallBehaviour.ID.SHOOT when ball.type != BallBehaviour.Type.PASS_ALLEYOOP:
                OnShot(player, ball, side);
                break;
            case BallBehaviour.ID.PHYSICS when _inPossession >= 0:
                bool isBlock = CharacterBehaviourEx.GetActionType(ball.charBehaviour)
                    == CharacterState.ActionType.Block;
                _sides[1 - _inPossession][Tally.Blocks] += isBlock ? 1 : 0;
                _sides[1 - _inPossession][Tally.Steals] += ball.charBehaviour is ID.Steal or ID.MoveSteal ? 1 : 0;
                _hasShot |= isBlock;
                break;
        }
    }

    private void Gain(int team)
    {
        if (team != _inPossession)
        {
            if (_inPossession >= 0 && !_hasShot)
            {
                _sides[_inPossession][Tally.LostBalls]++;
            }

            _sides[team][Tally.Possessions]++;
            (_inPossession, _clearingFor) = (team, 0);
        }
        else if (_hasShot)
        {
            _sides[team][Tally.Regained]++;
        }

        _hasShot = false;
    }

    private void OnShot(Character shooter, BallState ball, BoxScore side)
    {
        _hasShot = true;
        _players[shooter].Shots++;
        side[Tally.Shots]++;
        side[Tally.Clock] += GameTime.attackPlayed;
        side[Tally.Hasty] += GameTime.attackPlayed < 3 ? 1 : 0;
        side[Tally.Made] += ball.goalIn ? 1 : 0;
        side[ZoneOf(shooter, ball)]++;
        side[Tally.TooFar] += IsTooFar(shooter) ? 1 : 0;
        side[Tally.Marked] += Ball.Current.nomark_shoot ? 0 : 1;
    }

    private sealed class Notes
    {
        public ID Action { get; set; }

        public Vector3 Heading { get; set; }

        public int Shots { get; set; }

        public bool IsDawdling { get; set; }
    }
}
