using System.Numerics;
using Button = Zanra.UIControlButton.ID;

namespace Zanra;

/// <content>
/// What an action can be asked and told. The base answers for an action that has nothing special to say; input,
/// contacts and animation events reach the current action only.
/// </content>
public abstract partial class CharacterBehaviour
{
    /// <summary>The chance, in percent, that the shot of this action goes in.</summary>
    public virtual float CalculateProbability()
        => deferredShot?.Modifiers is { } pair
            ? ShootPercentWith(pair.Prb, pair.Abs)
            : stat.GetShootPercent(charBehavID, 0, 0);

    /// <summary>Whether this character collides with another one in that one's present action.</summary>
    public virtual bool CheckColliderState(Character collider)
        => collider.state.behaviour
            is not (ID.Rebound or ID.ShotBlock or ID.Ceremony or ID.BlockedJumpshot or ID.UnderBasketDunk);

    public virtual bool CheckSkipMovePacket(ref MovePacket packet) => false;

    public virtual bool CheckSkipStepBackPacket() => false;

    /// <summary>
    /// Answers how this action moves on when it meets another character; false leaves the move as it was.
    /// </summary>
    public virtual bool GetCollisionMove(
        CharacterPosition positioner, Vector3 targetPos, Character collider, bool predictOnly, ref Vector3 move)
        => false;

    /// <summary>
    /// Whether a received state is to be handled again after a delay, and whether its handling ends for now.
    /// </summary>
    public virtual bool NeedReceivePacketAgain(CharacterState state, out float delay, out bool haveReturn)
    {
        delay = 0;
        haveReturn = false;
        return false;
    }

    /// <summary>Corrects a received state before it is applied.</summary>
    public virtual CharacterState ReconstructState(CharacterState state) => state;

    /// <summary>The weight of this action when one of several is drawn.</summary>
    public virtual float GetInvokePercent() => 100;

    public virtual float GetTime() => GameTime.local;

    /// <summary>How far the animation's own movement is stretched; none for as it was made.</summary>
    public virtual Vec3? GetRootAnimScale() => null;

    public virtual bool OnCharacterPushed(Character other, Vector3 offset) => true;

    /// <summary>For analysed sequences of buttons, which nobody hands on.</summary>
    public virtual void OnActionEvent(ZanraAction action)
    {
    }

    public virtual void OnAnimEvent(string evt)
    {
    }

    public virtual void OnAnimSound(string evt)
    {
    }

    public virtual void OnAttackInputChanged(bool attackInput)
    {
    }

    /// <summary>The ball has a new state. Every action is told, current or not.</summary>
    public virtual void OnBallStateChanged(BallState ballState)
    {
    }

    /// <summary>Another action cuts this one short.</summary>
    public virtual void OnCancelation()
    {
    }

    public virtual void OnCharacterCollision(Character other)
    {
    }

    public virtual void OnCircleInput()
    {
    }

    public virtual void OnCircleInputChanged(bool _shootInput) => KeepPress(Button.CIRCLE, _shootInput);

    public virtual void OnCrossInput()
    {
    }

    public virtual void OnCrossInputChanged(bool _passInput) => KeepPress(Button.CROSS, _passInput);

    public virtual void OnCrossoverInput(bool leftToRight)
    {
    }

    public virtual void OnDefenceInputChanged(bool _defenceInput)
    {
    }

    public virtual void OnDirectionChanged(bool isRight)
    {
    }

    /// <summary>The character is about to lose this action.</summary>
    public virtual void OnDismounted()
    {
    }

    public virtual void OnDoublePassInput()
    {
    }

    public virtual void OnDoubleShootInput()
    {
    }

    public virtual void OnVimorInput()
    {
    }

    public virtual void OnVimorInputChanged(bool _vimorInput)
    {
    }

    public virtual void OnGameStateChanged(GameState gameState)
    {
    }

    public virtual void OnMoveInputChanged(Vector3 _moveInput)
    {
    }

    public virtual void OnPassCancelInput()
    {
    }

    public virtual void OnPostupShootInput()
    {
    }

    public virtual void OnPredictCharacterCollision(Character other)
    {
    }

    /// <summary>The authority will not answer what this action has asked it.</summary>
    public virtual void ForgetQuestion()
    {
    }

    /// <summary>
    /// Whether the action asks the authority before it begins. Only such an action is granted: buffs may come with a grant.
    /// </summary>
    public virtual bool asksFirst => false;

    /// <summary>The authority answered whether this action, which waits for it, may go on.</summary>
    public virtual void OnReceivedPendingBehaviourPacket(PendingActionPacket packet)
    {
    }

    public virtual void OnRectangleInput()
    {
    }

    public virtual void OnRectangleInputChanged(bool _dribbleInput) => KeepPress(Button.RECTANGLE, _dribbleInput);

    public virtual void OnShootCancelInput()
    {
    }

    public virtual void OnShootPassInput()
    {
    }

    public virtual void OnTriangleInput()
    {
    }

    public virtual void OnTriangleInputChanged(bool _postupInput) => KeepPress(Button.TRIANGLE, _postupInput);
}
