using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>Keeps its object turned to the ball, or to the player who holds, threw or passed it.</summary>
public partial class LookAtBall : Component
{
    /// <summary>It stays on the player while the ball flies.</summary>
    public bool targetBallOwner;

    public PostRimProcessInfo PostRimProcess = new();

    private Vector3 lastTarget;

    protected override void OnFrame()
    {
        if (Ball.Instance is not { } ball)
        {
            return;
        }

        bool isLoose = !targetBallOwner && ball.IsLooseBall(GameTime.local);
        bool followsBall = isLoose
            ? PostRimProcess.isTargetBall
            : !targetBallOwner && ball.state.time <= GameTime.local && ball.state.behaviour != BallBehaviour.ID.OWNED;
        Vector3 target = !followsBall && Character.GetByID(ball.state.charID) is { } holder
            ? holder.position + Vector3.UnitY
            : ball.position;
        lastTarget = isLoose && PostRimProcess.isLookAtDamping ? DampedToward(target) : target;
        Transform.Rotation = Angles.Along(lastTarget - Transform.Position);
    }

    /// <summary>One frame of a critically damped spring that starts at rest.</summary>
    private Vector3 DampedToward(Vector3 target)
    {
        float step = 2 * Time.Delta / MathF.Max(PostRimProcess.lookAtDampTime, 0.0001f);
        return Vector3.Lerp(target, lastTarget, (1 + step) * MathF.Exp(-step));
    }

    /// <summary>What is looked at while the ball is loose.</summary>
    [TemplateRecord]
    public sealed class PostRimProcessInfo
    {
        public bool isTargetBall = true;
        public bool isLookAtDamping = true;

        /// <summary>In seconds.</summary>
        public float lookAtDampTime = 0.2f;
    }
}
