using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Where the eye sees the ball: on its way to hands that by the rules have it at once.</content>
public sealed partial class Ball
{
    /// <summary>Metres a second that no throw reaches: a ball that is faster has been put somewhere.</summary>
    private const float FastestThrow = 27;

    /// <summary>Metres a second at which the drawn ball makes up for that.</summary>
    private const float CatchingUp = 15;
    private const float CatchingUpInFlight = 4;

    /// <summary>No pass changes its way from one frame to the next by so many metres a second.</summary>
    private const float SharpestTurn = 5;

    /// <summary>A flight is bent by so many metres at most.</summary>
    private const float LongestBend = 2.2f;

    /// <summary>
    /// The record by which somebody is about to catch the ball, since when that is known, and where the ball was drawn.
    /// </summary>
    private BallState? _catch;
    private float _catchKnownSince;
    private Vector3 _shiftBefore;

    private BallState? _seenState;
    private Vector3? _lastStep;

    /// <summary>Where the ball is drawn.</summary>
    public Vector3 SeenPosition => position + (meshRenderer?.Shift ?? Vector3.Zero);

    private void PlaceSeenBall()
    {
        if (meshRenderer == null || Time.Delta == 0)
        {
            return;
        }

        if (BendTowardHands(meshRenderer.Shift) is { } bend)
        {
            meshRenderer.Shift = bend;
        }
        else if (curControl is CharacterBallControl { wayIntoHand: > 0 and float left })
        {
            _shiftBefore = state == _seenState ? _shiftBefore : meshRenderer.Shift;
            meshRenderer.Shift = _shiftBefore * left;
        }
        else
        {
            HideJump(meshRenderer);
        }

        _seenState = state;
    }

    /// <summary>
    /// A rebounder gets every ball that he reaches with an arm to spare. Its flight bends so that it meets his hands.
    /// </summary>
    private Vector3? BendTowardHands(Vector3 shift)
    {
        BallState? next = ReplayManager.isReplayingMode ? ReplayManager.Instance?.comingBallState : nextState;
        bool isCatch = state.behaviour is BallBehaviour.ID.SHOOT or BallBehaviour.ID.PHYSICS
            && next is { behaviour: BallBehaviour.ID.OWNED };
        if (!isCatch || Character.GetByID(next!.charID) is not { positioner: { FollowsClip: true } catcher } player
            || player.state.behaviour != next.charBehaviour)
        {
            _catch = null;
            return null;
        }

        if (_catch != next)
        {
            _catch = next;
            _catchKnownSince = GameTime.local - Time.Delta;
            _shiftBefore = shift;
        }

        float time = next.time;
        Vector3 gap = catcher.PredictBallPosition(time) - curControl.GetPosition(state, time);
        float share = Sdf.SmoothStep(_catchKnownSince, time, GameTime.local);
        return Vector3.Lerp(_shiftBefore, Approach.Straight(Vector3.Zero, gap, LongestBend), share);
    }

    /// <summary>
    /// By the rules a stolen or blocked ball is at the defender's hand at once, and a pass flies on to another point when
    /// the receiver changes his mind on how to catch it. The eye sees it get there.
    /// </summary>
    private void HideJump(Figure ball)
    {
        Vector3 step = position - lastPos;
        bool isPassed = state.behaviour == BallBehaviour.ID.PASS && state == _seenState;
        bool isTurned = isPassed && _lastStep is { } last && Vector3.Distance(step, last) > SharpestTurn * Time.Delta;
        Vector3 jump = isTurned ? step - _lastStep!.Value
            : step.Length() > FastestThrow * Time.Delta ? step
            : Vector3.Zero;
        _lastStep = isTurned ? null : step;
        Vector3 behind = ball.Shift - jump;
        bool isLive = GameManager.Current.state.behaviour is GameBehaviour.ID.Playing or GameBehaviour.ID.BallClear;
        float left = behind.Length() - ((isPassed ? CatchingUpInFlight : CatchingUp) * Time.Delta);
        ball.Shift = isLive && left > 0 ? Vector3.Normalize(behind) * left : Vector3.Zero;
    }
}
