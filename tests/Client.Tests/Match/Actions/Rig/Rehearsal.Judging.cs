using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <content>What holds for every action, and what the row adds.</content>
public sealed partial class Rehearsal
{
    /// <summary>Seconds that an action may outlast its clip, or a stance its button.</summary>
    private const float Grace = 0.5f;

    private readonly Dictionary<Who, (ID Action, string Clip)> _doing = [];
    private readonly List<(Who Who, ID Action)> _started = [];

    /// <summary>The clips that the action has named, and whether the body was seen to play each.</summary>
    private readonly Dictionary<string, bool> _clips = [];

    private ID? _successor;
    private float _clipEnd;
    private bool _isOutcomeMet;
    private bool _hasWonBall;

    private Character Subject => this[_row.Subject];

    private bool HasStarted => Did(_row.Subject, _row.Action);

    private (string Text, Func<Rehearsal, bool> IsMet) Outcome => _row.Outcome ?? _row.Action switch
    {
        _ when _row.Successor is { } next && !IsRest(next) => ("is anywhere", _ => true),
        ID id when CharacterBehaviourEx.IsShootAction(id)
            => ("flies", _ => Ball.state.behaviour == BallBehaviour.ID.SHOOT && Ball.lastOwner == Subject),
        ID id when id.ToString().EndsWith("Pass", StringComparison.Ordinal)
            => ("reaches a team-mate", _ => Ball.owner is { } mate && mate != Subject && mate.team == Subject.team),
        _ => ("is anywhere", _ => true),
    };

    /// <summary>Whether a player has begun an action since the row's first step.</summary>
    public bool Did(Who who, ID action) => _started.Contains((who, action));

    private static bool IsRest(ID id) => id is ID.Keep or ID.CharacterMove or ID.Dribble;

    private void NoteState(Who who, CharacterState state)
    {
        (ID Action, string Clip) before = _doing.GetValueOrDefault(who);
        _doing[who] = (state.behaviour, state.motionstate);
        if (before != _doing[who])
        {
            Tell($"{who} {state.behaviour} \"{state.motionstate}\" at {this[who].position:0.0}");
        }

        if (before.Action != state.behaviour)
        {
            _started.Add((who, state.behaviour));
            if (!IsOnline && _row.Told.Contains((who, state.behaviour)))
            {
                _rulings.NoteStart(this[who]);
            }
        }

        if (who != _row.Subject || _successor is not null || !HasStarted)
        {
            return;
        }

        if (state.behaviour != _row.Action)
        {
            _successor = state.behaviour;
        }
        else if (!string.IsNullOrEmpty(state.motionstate))
        {
            _clips.TryAdd(state.motionstate, false);
            WatchClip();
        }
    }

    private void WatchClip()
    {
        _isOutcomeMet |= HasStarted && Outcome.IsMet(this);
        Animator body = Subject.animator.animator;
        AnimatorState playing = body.IsInTransition() ? body.NextState() : body.CurrentState();
        if (_successor is null && playing.Clip is not null && _clips.ContainsKey(playing.Name))
        {
            if (!_clips[playing.Name] && !playing.Loops)
            {
                _clipEnd = Now + playing.Length;
            }

            _clips[playing.Name] = true;
        }
    }

    private void Judge()
    {
        if (!_row.Runs)
        {
            Assert.NotNull(Subject.GetZanraBehaviour(_row.Action));
            Assert.False(HasStarted, "The skill runs as an action.");
            Assert.NotEmpty(_row.Checks);
            _row.Checks.ForEach(check => check(this));
            return;
        }

        PassUntil(() => HasStarted, 4, "the action to start");
        PassUntil(() => _heldUntil.Count == 0, 10, "the buttons to be let go");
        JudgeEnd();
        JudgeClips();
        PassUntil(() => _isOutcomeMet, 4, $"a ball that {Outcome.Text}");
        PassUntil(
            () => !_players.Values.Any(each => each.state.behaviour is ID.Keep or ID.Dribble && Ball.owner != each),
            Grace,
            "everybody without the ball to stop holding it");
        JudgeSending();
        JudgeCredit();
        _row.Checks.ForEach(check => check(this));
    }

    private void JudgeEnd()
    {
        if (IsRest(_row.Action) && _row.Successor is null)
        {
            Pass(0.2);
            return;
        }

        float letGo = Now;
        while (_successor is null)
        {
            Assert.True(Now <= MathF.Max(letGo, _clipEnd) + Grace, "The action does not end.");
            Step();
        }

        // A goal is celebrated on the way back to running.
        ID next = _successor == ID.Ceremony && _row.Successor != ID.Ceremony ? ID.CharacterMove : _successor.Value;
        Assert.True(_row.Successor is { } named ? next == named : IsRest(next), $"The action ends in {_successor}.");
    }

    private void JudgeClips()
    {
        if (_row.Clip is not { } expected)
        {
            return;
        }

        Assert.True(
            _clips.Keys.Any(clip => clip.StartsWith(expected, StringComparison.Ordinal)),
            $"No clip of the action is \"{expected}\".");
        foreach ((string clip, bool wasPlayed) in _clips)
        {
            Assert.True(wasPlayed, $"The body does not play \"{clip}\".");
        }
    }

    /// <summary>
    /// The subject has got the ball, or knocked it loose, that was the other team's, nobody's, or a mate's shot. Whoever only
    /// tips it on has not won it.
    /// </summary>
    private bool WinsBall(BallState before, BallState now)
        => now.behaviour is BallBehaviour.ID.OWNED or BallBehaviour.ID.PHYSICS && now.charID == Subject.charID
            && (Character.GetByID(before.charID)?.team != Subject.team
                || (before.IsShootBall() && !before.IsLob() && before.charID != Subject.charID))
            && !CharacterBehaviourEx.IsAction(now.charBehaviour, CharacterState.ActionType.ChipOut);

    /// <summary>Every way to win the ball counts for something.</summary>
    private void JudgeCredit()
    {
        ZanraLobby2Game.PlayerResult figures = Match.Manager.analyzer.GetCharacterResult(Subject)!;
        Assert.True(
            IsOnline || !_hasWonBall || figures.block + figures.steal + figures.rebound + figures.loose > 0,
            "He has won the ball, and no figure of his has risen.");
    }

    /// <summary>
    /// What an action sends itself as it begins, the player's own sending leaves out. Whom the server refuses an action gets his
    /// stick back, and may tell of a frame's two courses.
    /// </summary>
    /// <param name="before">How much the match server had heard before this frame.</param>
    private void JudgeRepeats(int before)
    {
        if (_server is { HasRefused: false })
        {
            var told = _server.Heard.Skip(before).Where(heard => heard.Message is CharacterState)
                .Select(heard => (heard.Channel, State: (CharacterState)heard.Message))
                .Select(each => (each.Channel, each.State.behaviour, each.State.motionstate, each.State.actionmode)).ToArray();
            Assert.True(told.Length == told.Distinct().Count(), $"The server hears twice of {string.Join(", ", told)}.");
        }
    }

    private void JudgeSending()
    {
        if (_server is null)
        {
            return;
        }

        Assert.DoesNotContain(Sent, message => message is OwnBallReq or ShootReq or PhysicsBallReq);
        IEnumerable<string> kinds = Sent.Select(each => each.GetType().Name).Distinct();
        uint channel = Message.Channel.CHARACTER_CLIENT(Subject.charID);
        Assert.True(
            !_row.IsSent || _server.Heard.Exists(heard => heard.Channel == channel && Names(heard.Message)),
            $"The server hears nothing of it, only {string.Join(", ", kinds)}.");

        bool Names(Message message)
            => message.GetType().GetProperty(nameof(CharacterState.behaviour))?.GetValue(message) as ID? == _row.Action;
    }
}
