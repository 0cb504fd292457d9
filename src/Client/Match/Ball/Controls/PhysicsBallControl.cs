/*
 * Hands the ball to the physics body while nobody holds it. Enabling sets drag and stage
 * colliders, places the ball by the way it came loose, then frees the body, pushes it with the
 * state's velocity and plays the matching sounds and effects. Each frame afterwards only pulls the
 * ball back inside the court and lets the net react to it, and the first touch of the ground is
 * noted once per release. Disabling restores the drag and makes the body kinematic again, so that
 * other controls can place the ball themselves.
 */
using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>The ball is free: it flies, bounces and rolls by itself until the authority gives it to somebody.</summary>
public sealed class PhysicsBallControl : BallBehaviour, IContactListener
{
    private const string GroundTag = "Ground";

    /// <summary>How much the air brakes the ball, as the ball's template says.</summary>
    public float _defaultBallDrag;

    public override ID ballBehavID => ID.PHYSICS;

    /// <summary>Notes when the ball became free or ceased to be: for a moment nobody may pick it up.</summary>
    public void Initialize(bool value) => CharacterManager.Current.m_fStartPhysicBallTime = GameTime.local;

    /// <summary>Catches up with a flight that began so long ago.</summary>
    public override void ManualUpdate(float deltaTime)
    {
        // The skipped time comes first, so that the court's bounds are applied to the place the
        // ball has reached by then.
        rigidbody.Skip(deltaTime);
        OnFrame();
    }

    /// <summary>Keeps the ball within the court's walls.</summary>
    protected override void OnFrame()
    {
        Vector3 position = Transform.Position;
        Vector3 bounded = OnCourt(position);
        // Written only when the bounds moved the ball; inside the court the body's own motion is
        // left alone.
        if (bounded != position)
        {
            Transform.Position = bounded;
        }

        if (Stage.Current.basketballNet is { IsDestroyed: false } net && Stage.Current.netFunnel is { } funnel)
        {
            net.Feel(bounded, funnel.ForceOn(bounded));
        }
    }

    /// <summary>Straight on from here, as if there were neither a pull nor anything in the way.</summary>
    public override Vector3 GetPosition(BallState state, float time)
        => OnCourt(ball.position + (rigidbody.Velocity.YZero() * (time - GameTime.local)));

    /// <summary>
    /// The given intensity is not used: the behaviour of the character named in the state decides.
    /// A steal or interception gives 0, a block 1, anything else nothing, and only if the viewer
    /// watches that character.
    /// </summary>
    public override void Vibrate(int intensity)
    {
        if (Character.GetByID(state.charID) is not { } character || !Viewer.Watches(character))
        {
            return;
        }

        switch (CharacterBehaviourEx.GetActionType(character.state.behaviour))
        {
            case CharacterState.ActionType.Intercept or CharacterState.ActionType.Steal:
                base.Vibrate(0);
                break;
            case CharacterState.ActionType.Block:
                base.Vibrate(1);
                break;
        }
    }

    void IContactListener.OnContactBegun(Contact contact)
    {
        // Only the first ground contact after a release counts, since OnEnabled resets the flag;
        // contacts reported while another control is active are ignored.
        if (Enabled && !ball.isCollidedWithTheGround && contact.Collider.Object.Tag == GroundTag)
        {
            ball.isCollidedWithTheGround = true;
            UIInMatchIndicator.Instance?.HideVimorManualChipoutballPosition();
        }
    }

    /// <summary>
    /// Read at creation, before OnEnabled can set the drag to 0, so that there is a value to return
    /// to.
    /// </summary>
    protected override void OnCreated() => _defaultBallDrag = rigidbody.Drag;

    protected override void OnEnabled()
    {
        // A manual chipout flies without drag and with the stage's colliders off; every other
        // loose ball gets both.
        bool fliesThrough = state.charBehaviour == CharacterBehaviour.ID.VimorManualChipout;
        rigidbody.Drag = fliesThrough ? 0 : _defaultBallDrag;
        Stage.Current.SetActiveColliders(!fliesThrough);
        ball.isCollidedWithTheGround = false;
        ball.SetLastPass(null);
        Initialize(true);
        ball.InterceptCooldownTime();
        ball.m_ballTrail?.OnPhysicsBallControlEnable(state);
        // Has to precede the push: it sets where the flight begins, and a dropped catch may fill
        // in the velocity that the push reads.
        PlaceBall();
        rigidbody.IsKinematic = false;
        rigidbody.Push(state.velocity ?? Vector3.Zero);
        PresentLoss();
        ball.FlashEffect();
        Vibrate(0);
        TrainingEvents.Tell(
            BasicTrainingBehaviour.BasicTrainingEvents.OnPhysics, TutorialBehaviour.TutorialEvent.OnPhysics);
    }

    protected override void OnDisabled()
    {
        // While the game quits or the stage is already gone, its colliders are not touched.
        if (Stage.Instance != null && GameManager.Instance is { onQuitGame: false })
        {
            Stage.Current.SetActiveColliders(false);
        }

        rigidbody.Drag = _defaultBallDrag;
        Initialize(false);
        if (Object.ActiveInScene)
        {
            rigidbody.IsKinematic = true;
        }
    }

    /// <summary>Where a ball that somebody has knocked loose begins: an interceptor's hand says so itself.</summary>
    internal static Vector3? BeginningOf(BallState loose)
        => loose.charBehaviour == CharacterBehaviour.ID.Intercept && !ReplayManager.isReplayingMode
            ? Character.GetByID(loose.passintercepter)?.skill.GetZanraBehaviour<Intercept>()?.GetBallInPosition()
            : loose.position is { } place ? (Vector3)place : null;

    /// <summary>
    /// The bounds are asked for with the character named in the shared state, also when a predicted
    /// place is checked.
    /// </summary>
    private static Vector3 OnCourt(Vector3 position)
        => Stage.Current.ZBoundStageInBall(Character.GetByID(state.charID), position, false, false);

    private void PlaceBall()
    {
        // A failed catch starts at the receiver's hands, everything else where BeginningOf says.
        // If that gives null, or the receiver is unknown, the ball stays where it is.
        if (state.charBehaviour != CharacterBehaviour.ID.Receive)
        {
            Transform.Position = BeginningOf(state) ?? Transform.Position;
        }
        else if (Character.GetByID(state.passReceiver) is { } receiver)
        {
            DropCatch(receiver);
        }
    }

    /// <summary>The ball slips out of a receiver's hands.</summary>
    private void DropCatch(Character receiver)
    {
        // An overhead pass skips the shock and the change of action, but its ball is still placed
        // below.
        if (state.passType != PassType.OVERHEAD)
        {
            Sound.Play("crash", receiver);
            receiver.effect.Play("uiState_shock");
            CharacterManager.Current.m_fStartReceiveFailTime = GameTime.local;
            receiver.skill.ProcessZanraTransition(CharacterBehaviour.ID.CharacterMove, false);
        }

        // A recorded drop knows where the ball slipped away: the receiver has caught nothing in a clip that begins later.
        if (!ReplayManager.isReplayingMode && receiver.skill.GetZanraBehaviour<Receive>() is { } receive)
        {
            state.position = receive.GetPhysicBallInPosition();
        }

        Transform.Position = state.position ?? Transform.Position;

        // Only a velocity of exactly zero is replaced by the receiver's; a missing one does not
        // match and becomes a push of zero.
        if (GameModeHelper.singlePlay && state.velocity is { x: 0, y: 0, z: 0 })
        {
            state.velocity = receiver.state.ballVelocity;
        }
    }

    private void PresentLoss()
    {
        Character? character = Character.GetByID(state.charID);
        switch (CharacterBehaviourEx.GetActionType(state.charBehaviour))
        {
            case CharacterState.ActionType.Steal or CharacterState.ActionType.Intercept:
                PresentSteal(character);
                AnnounceAction();
                break;
            case CharacterState.ActionType.Block:
                Sound.Play("block", ball.audioSource);
                AnnounceAction();
                break;
            // A pass is commented on only if the character failed to receive; action types not
            // listed here stay silent.
            case CharacterState.ActionType.Pass when character is { m_bReceiveFail: true }:
                gameManager.npcController.mcu.PlaySound("LongpassFail", MCU.Voice.Type.Null);
                Sound.Play("longpass_fail", ball.audioSource);
                break;
        }
    }

    private static void PresentSteal(Character? character)
    {
        if (character == null)
        {
            return;
        }

        Sound.Play("steal", character);
        // Behaviours of these action types without an effect of their own still get the steal
        // sound, just no picture.
        string? effect = state.charBehaviour switch
        {
            CharacterBehaviour.ID.Steal or CharacterBehaviour.ID.VimorDashSteal => "uiState_still",
            CharacterBehaviour.ID.Intercept => "uiState_intercept",
            _ => null,
        };
        if (effect != null)
        {
            character.effect.OrNull()?.Play(effect);
        }
    }

    private static void AnnounceAction()
    {
        if (gameManager.isDuringGame)
        {
            // The behaviour's enum name is the sound's name, so renaming a member changes which
            // sound is asked for.
            gameManager.npcController.mcu.PlaySound(state.charBehaviour.ToString(), MCU.Voice.Type.Null);
        }
    }
}
