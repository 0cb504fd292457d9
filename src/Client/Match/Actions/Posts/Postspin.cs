/*
 * Plays a spin out of the post as one clip with a decision point in it. StartPostspin picks the
 * hand and begins the clip. Until the cancel event a triangle, rectangle or circle press is stored
 * in type or circleButtonPressed, while a pass or hook shot is tried at once. OnAnimEvent then
 * starts the stored follow-up; without one the clip runs out and OnAnimEnd leads back to Postup or
 * on to a dribble or run. The two collision handlers can end the spin sooner and share
 * enableCollision as their pause.
 */
using System.Collections;
using System.Numerics;
using Sideline;
using Button = Zanra.UIControlButton.ID;

namespace Zanra;

/// <summary>A player spins out of the post, around his defender. Buttons on the way choose what comes of it.</summary>
public sealed class Postspin : Footwork
{
    /// <summary>Within so many degrees of the stick a defender in his stance ends the spin.</summary>
    public const float KEEP_ANGLE = 45;

    private const string RightHandClip = "postspin_rhand";
    private const string LeftHandClip = "postspin_lhand";

    /// <summary>Within so many degrees of the stick he may end it before they touch.</summary>
    private const float GrazeAngle = 85;

    private const float GrazePercent = 50;

    /// <summary>Seconds after a contact in which no other one counts.</summary>
    private const float ContactPause = 2;

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.cancel],
        ByName = [RightHandClip, LeftHandClip],
    };

    /// <summary>The ball is in the right hand, so the spin goes to the left.</summary>
    public bool rhand = true;

    public bool enableCollision = true;
    /// <summary>
    /// Counts at the cancel event only while type is still None, so a triangle or rectangle
    /// accepted after circle overrides it.
    /// </summary>
    public bool circleButtonPressed;

    /// <summary>What the spin is to become at its cancel event.</summary>
    public Type type;

    private bool _cancelEventReceived;

    public enum Type
    {
        None = 0,
        PostSpinFake = 1,
        PostUpStepBack = 2,
    }

    public override ID charBehavID => ID.Postspin;

    public override ActionClips clips => s_clips;

    /// <summary>
    /// Refuses only when both hold: the match is in BallClear and the mode is one-on-one.
    /// </summary>
    public override bool CanBehaviour()
        => gameManager.state.behaviour != GameBehaviour.ID.BallClear
            || ZanraLobby2Game.Instance.gameMode
                is not (ZanraLobby2Game.GameMode.SINGLE_1ON1 or ZanraLobby2Game.GameMode.MULTI_1ON1);

    /// <summary>
    /// The order of the arms matters: the pass is looked up before and after the cancel event,
    /// while the second arm hands every other button to the base once the event has come.
    /// </summary>
    public override ID MoveOf(Button button) => button switch
    {
        Button.CROSS => FirstOffered(ID.PostupPass),
        _ when _cancelEventReceived => base.MoveOf(button),
        Button.CIRCLE => FirstOffered(ID.SelectHookShot, ID.PostSpinShot),
        Button.RECTANGLE => FirstOffered(ID.PostUpStepBack),
        _ => FirstOffered(ID.PostSpinFake),
    };

    public override void ProcessSingleBehaviour()
    {
        StartPostspin(isStickLeft);
        Resolve(state);
    }

    public override void ProcessMultiBehaviour() => StartPostspin(isStickLeft);

    /// <summary>
    /// A stick to the left gives true and so the right-hand clip. The choice in type isn't cleared
    /// here but in OnDisabled.
    /// </summary>
    public void StartPostspin(bool _rhand)
    {
        rhand = _rhand;
        _cancelEventReceived = false;
        circleButtonPressed = false;
        BeginClip(position.YZero(), yawToRim, rhand ? RightHandClip : LeftHandClip);
        FadeInAndCollide();
        Announce();
    }

    public override void Resolve(CharacterState record) => RewardDrive();

    public override void OnTriangleInputChanged(bool _postupInput)
    {
        base.OnTriangleInputChanged(_postupInput);
        Choose(_postupInput, ID.PostSpinFake, Type.PostSpinFake);
    }

    public override void OnRectangleInputChanged(bool _dribbleInput)
    {
        base.OnRectangleInputChanged(_dribbleInput);
        Choose(_dribbleInput, ID.PostUpStepBack, Type.PostUpStepBack);
    }

    public override void OnCircleInputChanged(bool _shootInput)
    {
        base.OnCircleInputChanged(_shootInput);
        if (_shootInput && type == Type.None && !_cancelEventReceived)
        {
            circleButtonPressed = true;
            Try(ID.SelectHookShot);
        }
    }

    public override void OnCrossInputChanged(bool _passInput)
    {
        if (_passInput)
        {
            Try(ID.PostupPass);
        }
    }

    public override void OnAnimEvent(string evt)
    {
        if (evt != CharAnimEvents.cancel)
        {
            return;
        }

        _cancelEventReceived = true;
        switch (type)
        {
            case Type.PostUpStepBack:
                // Started without asking CanBehaviour again, since Choose did so at the press and
                // the step back noted its side then.
                skill.GetZanraBehaviour<PostUpStepBack>()?.StartPostUpStepBack();
                break;
            case Type.PostSpinFake:
                skill.GetZanraBehaviour<PostSpinFake>()?.StartPostSpinFake();
                break;
            case Type.None when circleButtonPressed:
                Try(ID.PostSpinShot);
                break;
        }
    }

    public override void OnAnimEnd(string animState)
    {
        // The state takes over this yaw before the next move begins.
        state.yaw = positioner.fCuryaw;
        if (ownsBall && triangleInput)
        {
            skill.GetZanraBehaviour<Postup>()?.ProcessBehaviour();
        }
        else
        {
            DribbleOrRunOn();
        }
    }

    /// <summary>Who spins straight into a defender in his stance falls, or has to pick the ball up.</summary>
    public override void OnCharacterCollision(Character other)
    {
        if (!GameModeHelper.singlePlay || !IsMetBy(other)
            || positioner.beforeClosedChars.Contains(other) || other.positioner.beforeClosedChars.Contains(character))
        {
            return;
        }

        // Comes before the angle test, so a contact that is turned away there still starts the
        // pause.
        Run(ProbCheckReEnable(ContactPause));
        if (VectorEx.Angle2(moveInput, (other.position - position).YZero()) >= KEEP_ANGLE)
        {
            return;
        }

        // Positive when the defender is stronger; a missing stat counts as 0. Powers of 80 against
        // 68 give 12 and a 20 percent chance to fall, a lead of 0 gives 50, and -6 gives 80.
        float lead = (other.table?.legacyStat?.power ?? 0) - (table.legacyStat?.power ?? 0);
        if (RandomEx.Percent(lead >= 10 ? 20 : lead >= -5 ? 50 : 80) && skill.CanZanraBehaviour(ID.Falldown))
        {
            skill.GetZanraBehaviour<Falldown>()?.StartFalldown(other.position);
        }
        else
        {
            KeepOrRunOn();
        }
    }

    public override void OnPredictCharacterCollision(Character other)
    {
        Vector3 toOther = (other.position - position).YZero();
        // A squared distance, to match LengthSquared: two radii of 0.5 give 1 + 0.25 + 0.2 = 1.45,
        // about 1.2 between the centres.
        float reach = (4 * other.radius * other.radius) + (character.radius * character.radius) + 0.2f;
        if (!IsMetBy(other) || toOther.LengthSquared() >= reach)
        {
            return;
        }

        // Starts before the roll, so a failed one isn't repeated in the next frames.
        Run(ProbCheckReEnable(ContactPause));
        if (VectorEx.Angle2(moveInput, toOther) is > KEEP_ANGLE and < GrazeAngle
            && Vector3.Dot(moveInput, other.Transform.Forward) < 0 && RandomEx.Percent(GrazePercent))
        {
            KeepOrRunOn();
        }
    }

    /// <summary>A routine during which no contact counts.</summary>
    public IEnumerator ProbCheckReEnable(float duration)
    {
        // Both callers pass IsMetBy first, which needs enableCollision, so their pauses don't
        // overlap.
        enableCollision = false;
        yield return WaitForGameTime(GameTime.local + duration);
        enableCollision = true;
    }

    protected override void OnDisabled() => type = Type.None;

    /// <summary>
    /// Only Defstance counts; a defender in AutoDefstance doesn't meet him.
    /// </summary>
    private bool IsMetBy(Character other)
        => server && enableCollision && character.input.isMoving
            && other.team != character.team && other.state.behaviour == ID.Defstance;

    /// <summary>The first button decides. Asking the follow-up also tells it the side of this spin.</summary>
    private void Choose(bool isPressed, ID followUp, Type choice)
    {
        // CanBehaviour is asked last because it can change the follow-up: a press that comes too
        // late must not reach it. A player without that behaviour gets null, and nothing is
        // chosen.
        if (isPressed && type == Type.None && skill.GetZanraBehaviour(followUp)?.CanBehaviour() == true)
        {
            type = choice;
        }
    }
}
