using Xunit.Sdk;
using Zanra;

/// <content>
/// A row on one machine of an <see cref="Arena"/>. Every machine takes every step, as far as it is its own to take;
/// time passes only where the row's subject is played, and there for all.
/// </content>
public sealed partial class Rehearsal
{
    private readonly bool _isServed;
    private readonly List<string> _ballWay = [];

    /// <summary>Plays a frame on all machines; only the one that leads has it.</summary>
    private readonly Action? _stepAll;

    private bool _isWayOver;

    /// <summary>This machine's player, when the row has taken the ball from him and he has yet to notice.</summary>
    private Character? _lettingGo;

    internal Rehearsal(Row row, Action? stepAll)
    {
        (_row, _stepAll, _isServed, _rulings) = (row, stepAll, true, new Rulings());
        Match = HeadlessMatch.Running();
        IsOnline = !GameModeHelper.isMatchServer;
        FindPlayers();
    }

    /// <summary>What the ball has done since the first step, until it was loose, and the score.</summary>
    internal string BallWay => $"{string.Join(", ", _ballWay)}; {Match.Manager.state.scores.Sum()} points";

    /// <summary>The row's action has begun here, if it is one that runs.</summary>
    internal bool HasBegun => HasStarted || !_row.Runs;

    internal string Story => _story.ToString();

    /// <summary>Somebody else lets the time pass.</summary>
    private bool Follows => _isServed && _stepAll is null;

    /// <summary>Plays the row alone with everybody's chances forced.</summary>
    internal void PlayForced(CharacterStatuesEffect.DefaultMode luck, double aftermath)
    {
        SetUp();
        Force(luck);
        _row.Script.ForEach(step => step(this));
        AwaitAction(aftermath);
    }

    internal void AwaitAction(double aftermath)
    {
        PassUntil(() => HasStarted || !_row.Runs, 4, "the action to start");
        Pass(aftermath);
    }

    internal void HandOut()
    {
        PlaceAll();
        if (!IsOnline)
        {
            Character holder = this[_row.Holder];
            Match.Host.ResetBallPosition(holder.position);
            Ball.SendOwnBallRequest(holder.charID, GameTime.local, CharacterBehaviour.ID.Keep);
        }
    }

    internal void TakePlaces()
    {
        PlaceAll();
        HoldBall();
    }

    internal void Begin(CharacterStatuesEffect.DefaultMode luck)
    {
        FillGauges();
        Force(luck);
        Begin();
    }

    internal void TakeStep(int index)
    {
        try
        {
            _row.Script[index](this);
        }
        catch (XunitException failure) when (!failure.Message.StartsWith("Waited", StringComparison.Ordinal))
        {
            // What a step asserts on its way is meant for single play and the played server.
        }
    }

    internal void EndFrame()
    {
        ReleaseButtons();
        NoteBall();
        WatchClip();
        if (_lettingGo is { } holder && !Ball.IsOwner(holder.charID))
        {
            _lettingGo = null;
            holder.skill.ProcessZanraTransition(CharacterBehaviour.ID.CharacterMove, true);
        }
    }

    /// <summary>Lets go of the stick, so that whoever is free stands still.</summary>
    internal void LetGoOfStick() => Match.Tilt(0, 0);

    private void Force(CharacterStatuesEffect.DefaultMode luck)
        => Character.GetAll().ForEach(player => player.stat.statuesEffect.mode = luck);

    private void NoteWay(BallState ball)
    {
        string way = ball.behaviour switch
        {
            BallBehaviour.ID.OWNED => $"with {Ball.owner?.nickName}",
            BallBehaviour.ID.SHOOT => $"{(ball.goalIn ? "hit" : "miss")} of {Ball.lastOwner?.nickName}",
            _ => $"{ball.behaviour}",
        };
        if (!_isWayOver && way != _ballWay.LastOrDefault() && Match.Manager.isDuringGame)
        {
            // A frame decides whether a blocked ball had left the hands.
            if (ball.behaviour == BallBehaviour.ID.PHYSICS && _ballWay.LastOrDefault()?.Contains(" of ") == true)
            {
                _ballWay.RemoveAt(_ballWay.Count - 1);
            }

            _ballWay.Add(way);
        }

        // Where a loose ball rolls, and so who gets it, is left to chance.
        _isWayOver |= HasStarted && ball.behaviour == BallBehaviour.ID.PHYSICS;
    }
}
