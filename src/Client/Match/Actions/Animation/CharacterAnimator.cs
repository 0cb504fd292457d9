using System.Collections;
using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// Plays a character's state on his body: fades to the animation that the state names, lets the body know how it moves,
/// and tells the character when the animation has ended.
/// </summary>
[StepOrder(MatchStep.Animation)]
public sealed partial class CharacterAnimator : Component
{
    /// <summary>Seconds of an ordinary fade.</summary>
    private const float FadeSeconds = 0.1f;

    /// <summary>The share of its length over which a quick move fades in.</summary>
    private const float QuickMoveFade = 0.25f;

    [SetByCode] public Animator animator = null!;

    /// <summary>The animation that was applied last.</summary>
    public string curAnimStateName = "";

    [SetByCode] public Character character = null!;
    [SetByCode] public CharacterPosition positioner = null!;

    /// <summary>The last place that the eyes were turned to.</summary>
    public Vector3 target;

    private bool _animEnd;

    /// <summary>The applied animation has played its length.</summary>
    public bool animEnd => _animEnd;

    /// <summary>Whether the present animation begins again at its end.</summary>
    public bool loop => animator.CurrentState().Loops;

    public float normalizedTime => animator.CurrentState().NormalizedTime;

    /// <summary>The present animation's length as it is played.</summary>
    public float scaledLength => animator.CurrentState().Length;

    /// <summary>Takes over the body that the character has been given.</summary>
    public bool Initialize(SceneObject model)
    {
        character = Get<Character>()!;
        positioner = Get<CharacterPosition>()!;
        animator = model.Get<Animator>()!;
        animator.RootMotion = true;
        if (model.Get<AnimEventHandler>() == null)
        {
            model.Add<AnimEventHandler>();
        }

        return true;
    }

    public void OnCharacterStateChanged(CharacterState state) => UpdateAnimation(state);

    /// <summary>Plays the animation that a state names, unless it plays already.</summary>
    public void UpdateAnimation(CharacterState state)
    {
        character.downToGround = false;
        if ((!state.forceAnimPlay && curAnimStateName == state.motionstate)
            || string.IsNullOrEmpty(state.motionstate) || character.m_bIsFreeze)
        {
            return;
        }

        PlacePivot(state);
        if (CheckTraceBehavior() && !TraceShot(state))
        {
            return;
        }

        character.m_StrOldAnim = curAnimStateName;
        curAnimStateName = state.motionstate;
        character.m_fOldStartAniTime = character.m_fStartAniTime;
        character.m_fStartAniTime = GameTime.local;
        Fade(state);
        _animEnd = false;
        UpdateBlendingParameters(Time.Delta);
    }

    /// <summary>One frame of work; replays call it to catch up.</summary>
    public void ManualUpdate(float deltaTime)
    {
        if (animator == null)
        {
            return;
        }

        UpdateBlendingParameters(deltaTime);
        AnimatorState playing = animator.CurrentState();
        if (_animEnd || playing.Name != curAnimStateName || playing.Length > GameTime.local - character.state.time)
        {
            return;
        }

        _animEnd = true;
        character.downToGround = true;
        character.m_fStartAniTime = 0;
        if (GameModeHelper.isBasicTraining)
        {
            GameManager.Current.basicTrainingManager.OrNull()?.currentTrainingBehaviour.OrNull()?.OnAnimEnd(
                curAnimStateName);
        }

        character.OnAnimEnd(curAnimStateName);
    }

    /// <summary>
    /// Whether the character takes one of the shots that everybody must see released at the same moment.
    /// </summary>
    public bool CheckTraceBehavior()
        => character.state.behaviour is CharacterBehaviour.ID.Shoot
            or CharacterBehaviour.ID.Layup
            or CharacterBehaviour.ID.Dunk
            or CharacterBehaviour.ID.ThreePointFreeThrow
            or CharacterBehaviour.ID.ThreePointFadeaway
            or CharacterBehaviour.ID.BackstepFastFadeaway
            or CharacterBehaviour.ID.VimorManualThreepointshot
            or CharacterBehaviour.ID.FocusThreepointShot;

    /// <summary>Begins the state's animation again at a share of its length.</summary>
    public void SetNormalizedTime(float normalizedTime)
        => animator.CrossFade(character.state.motionstate, FadeSeconds, 0, normalizedTime);

    /// <summary>Shows the running animation as it is so many seconds after its start, without a fade.</summary>
    public void SkipTo(float seconds)
    {
        if (!string.IsNullOrEmpty(curAnimStateName))
        {
            animator.CrossFadeInFixedTime(curAnimStateName, 0, 0, seconds);
        }
    }

    /// <summary>Whether the body is walking or running forward.</summary>
    public bool IsMove() => animator.GetFloat("MoveForward") > 0;

    public bool IsName(string name) => animator.CurrentState().IsName(name);

    public bool IsInTransition() => animator.IsInTransition();

    public bool IsEqualCurrentStateMotionstate(string motionstate, bool isContains = false)
        => isContains
            ? curAnimStateName.Contains(motionstate, StringComparison.Ordinal)
            : curAnimStateName == motionstate;

    /// <summary>The length of an animation that is playing or coming; 0 for any other.</summary>
    public float GetClipLength(string animName) => FindState(animName).Clip?.Length ?? 0;

    /// <summary>How many seconds of an animation have been played; 0 unless it is playing or coming.</summary>
    public float GetElapsedTime(string animName) => FindState(animName).Time;

    /// <inheritdoc/>
    protected override void OnFrame() => ManualUpdate(Time.Delta);

    /// <inheritdoc/>
    protected override void OnFixedStep()
    {
        if (DebugUI.isOn)
        {
            DebugUI.Text(character.Transform, "anim : ", character.state.motionstate);
        }
    }

    /// <summary>Who shoots right after a fake has the same clip twice: what still fades out no longer counts.</summary>
    private AnimatorState FindState(string name)
    {
        AnimatorState current = animator.CurrentState();
        AnimatorState next = animator.NextState();
        return next.IsName(name) ? next : current.IsName(name) ? current : default;
    }

    /// <summary>
    /// The clip's own movement starts where the character is now, on the floor unless he is already in the air.
    /// </summary>
    private void PlacePivot(CharacterState state)
    {
        bool isInAir = state.behaviour is CharacterBehaviour.ID.TabDunk or CharacterBehaviour.ID.TipIn;
        Vector3 pivot = isInAir ? character.Transform.Position : character.Transform.Position.YZero();
        state.position = pivot;
        positioner.pivotForAnim = pivot;
    }

    /// <summary>
    /// Lets a replica's ball go when its own animation does. False when the character has no such animation.
    /// </summary>
    private bool TraceShot(CharacterState state)
    {
        if (CharacterAnimation.Find(character.table!.bodyShape, state.motionstate) is not { } animation)
        {
            return false;
        }

        if (!character.server && character.m_bShotMove && animation.FindEvent(CharAnimEvents.ballOut) is { } release)
        {
            character.m_bShotMove = false;
            character.m_fBallOutTime = release.time;
            Ball ball = Ball.Current;
            if (ball.nextState is { } shot)
            {
                shot.time = release.time + GameTime.local;
                ball.InsertBallState(shot);
            }
        }

        return true;
    }

    private void Fade(CharacterState state)
    {
        if (state.forceAnimPlay)
        {
            // A clip that plays already begins again at once; from another, limbs need a moment to get where it starts.
            // So do they for a pivot, which holds the ball at the hip and often follows a fake that has it overhead.
            bool isOther = character.m_StrOldAnim != state.motionstate && !ReplayManager.isReplayingMode;
            bool fades = isOther || state.behaviour == CharacterBehaviour.ID.Keep;
            animator.CrossFadeInFixedTime(state.motionstate, fades ? FadeSeconds : 0);
        }
        else if (state.behaviour is CharacterBehaviour.ID.DoubleClutch
            or CharacterBehaviour.ID.Crossover
            or CharacterBehaviour.ID.DriveinLayup
            or CharacterBehaviour.ID.TabDunk
            or CharacterBehaviour.ID.TipIn
            or CharacterBehaviour.ID.JumpShotFakePass)
        {
            animator.CrossFade(state.motionstate, QuickMoveFade);
        }
        else
        {
            animator.CrossFadeInFixedTime(state.motionstate, FadeSeconds, 0, GameTime.local - state.time);
        }
    }
}
