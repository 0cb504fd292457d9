using System.Collections;
using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>The body of somebody who does not play: it acts, walks, and follows the ball with its head.</summary>
public partial class CharacterSystem : Component
{
    /// <summary>The animator's parameter that says what he is about: 1 while he walks.</summary>
    public const string Errand = "index";

    private const int Walking = 1;
    private const float NearEnough = 0.1f;
    private const float Fade = 0.15f;

    public Animator animator = null!;

    /// <summary>The point of his hand that holds the ball.</summary>
    public Transform handPoisition = null!;

    /// <summary>How fast he walks, in metres a second.</summary>
    public float speed = 1;

    /// <summary>Whether his head follows the play.</summary>
    public bool ikActive;

    // How he turns to what he follows: see GazeWeights.
    public float globalWeight = 1;
    public float bodyWeight = 0.7f;
    public float headWeight = 1;
    public float clampWeight = 0.5f;

    private Transform? lookObj;
    private Vector3 startPosition;
    private Vector3 endPosition;

    /// <summary>The kinds of an animator's parameters.</summary>
    public enum Type
    {
        Trigger = 0,
        Bool = 1,
        Float = 2,
        Integer = 3,
    }

    public void Play(string stateName) => animator.CrossFadeInFixedTime(stateName, Fade);

    /// <summary>Plays any of the states that end in "_1" up to a number.</summary>
    public void Play(string stateName, int range) => Play($"{stateName}_{Chance.Show.Range(1, range + 1)}");

    /// <summary>Sets a trigger, or turns a bool over.</summary>
    public void Play(Type type, string parameter)
    {
        if (type == Type.Bool)
        {
            animator.SetBool(parameter, !animator.GetBool(parameter));
        }
        else if (type == Type.Trigger)
        {
            animator.SetTrigger(parameter);
        }
    }

    /// <summary>Sets a number.</summary>
    public void Play(Type type, string parameter, float value)
    {
        if (type is Type.Float or Type.Integer)
        {
            animator.SetFloat(parameter, type == Type.Float ? value : (int)value);
        }
    }

    public Routine MoveTo(Vector3 target, bool isLookAt) => Run(MoveToCoroutine(target, isLookAt));

    /// <summary>The pace of the walk: 0 at both of its ends, 0.5 half way.</summary>
    public float GetLinearValue()
    {
        float whole = Vector3.Distance(startPosition, endPosition);
        float left = whole > 0 ? Vector3.Distance(Transform.Position, endPosition) / whole : 0;
        return MathF.Min(left, 1 - left);
    }

    /// <summary>Moves him some metres toward a point.</summary>
    /// <returns>Whether he has arrived.</returns>
    internal bool StepToward(Vector3 target, float metres)
    {
        Transform.Position = Approach.Straight(Transform.Position, target, metres);
        return IsAt(target);
    }

    protected override void OnFrame()
    {
        if (animator.GetInteger(Errand) == Walking)
        {
            animator.SetFloat("speed", GetLinearValue());
        }

        if (Ball.Instance is { } ball)
        {
            lookObj = ball.state.behaviour != BallBehaviour.ID.OWNED
                ? ball.Transform
                : ball.owner.OrNull()?.headBone ?? lookObj;
        }

        animator.LooksAt = ikActive ? lookObj : null;
        animator.LookWeights = new GazeWeights(globalWeight, bodyWeight, headWeight, clampWeight);
    }

    private bool IsAt(Vector3 place) => Vector3.Distance(Transform.Position, place) < NearEnough;

    private IEnumerator MoveToCoroutine(Vector3 target, bool isLookAt)
    {
        (startPosition, endPosition) = (Transform.Position, target);
        if (isLookAt)
        {
            Transform.Rotation = Angles.Along(target - startPosition);
        }

        // By frames, not by fixed steps: his stride follows his speed, and would stumble in each frame without one.
        animator.SetInteger(Errand, Walking);
        while (!IsAt(target))
        {
            StepToward(target, speed * Time.Delta);
            yield return null;
        }

        animator.SetInteger(Errand, 0);
    }
}
