using System.Numerics;

namespace Zanra;

/// <summary>
/// The special move that ploughs to the rim and knocks down whoever is in the way. Late in the run the shoot button
/// ends it in a dunk, and the special-move button in a dribble.
/// </summary>
public class VimorBulldozerMoving : CharacterBehaviour
{
    /// <summary>Seconds for which a press that has ended the move can start nothing else.</summary>
    public const float InputPause = 0.1f;

    private const string StartDunk = "start_dunk";
    private const string EnableCancel = "enable_cancel";
    private const string Clip = "vimor_Bulldozer_ready";

    private static readonly ActionClips s_clips = new()
    {
        Events = [StartDunk, EnableCancel],
        Items = [new(Clip, Clip)],
    };

    /// <summary>The shoot button would start the dunk.</summary>
    public bool m_triggerStartDunk;

    /// <summary>The special-move button would break the run off.</summary>
    public bool m_triggerEnableCancel;

    /// <summary>The shoot button has been pressed in this run; too early, that forfeits the dunk.</summary>
    public bool isShootInputChanged;

    public override ID charBehavID => ID.VimorBulldozerMoving;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour() => state.behaviour != charBehavID && ownsBall && IsWithinCorrectArea();

    public override void ProcessSingleBehaviour() => StartMoving();

    public override void ProcessMultiBehaviour() => StartMoving();

    public override Vec3? GetRootAnimScale()
        => animationInventory.CalcScaleValueWithOutEvent(
            server
                ? GetDestPosition(rim.Position, Define.VIMOR_BULLDOZER_DISTANCE_FROM_RIM)
                : state.targetPosition.OrZero(),
            new Vector3(2),
            AnimationInventory.ScaleOption.YZ,
            true);

    /// <summary>The place on the floor so many metres from a point toward the runner.</summary>
    public Vector3 GetDestPosition(Vector3 from, float distance)
        => from.YZero() + (VectorEx.Normalize((position - from).YZero()) * distance);

    public override bool CheckColliderState(Character collider)
        => collider.state.behaviour is not (ID.Falldown or ID.FalldownAir);

    public bool IsCollisionTarget(Character target)
        => target.team != character.team && target.state.behaviour != ID.StealAndCatch && CheckColliderState(target)
            && VectorEx.Angle2(Stage.Current.ToRim(position), (target.position - position).YZero())
                < Define.VIMOR_BULLDOZER_COLLISION_ANGLE;

    /// <summary>Every client knocks down the players that it plays itself.</summary>
    public override void OnCharacterCollision(Character other)
    {
        if (!other.server || !IsCollisionTarget(other))
        {
            return;
        }

        if (CharacterBehaviourEx.IsAction(other.state.behaviour, CharacterState.ActionType.Block))
        {
            if (other.skill.CanZanraBehaviour(ID.FalldownAir))
            {
                other.skill.GetZanraBehaviour<FalldownAir>()?.StartFalldownAir();
            }
        }
        else if (other.skill.CanZanraBehaviour(ID.Falldown))
        {
            other.skill.GetZanraBehaviour<Falldown>()?.StartFalldown(position);
        }
    }

    public override void OnAnimEvent(string evt)
    {
        m_triggerStartDunk |= evt == StartDunk && !isShootInputChanged;
        m_triggerEnableCancel |= evt == EnableCancel;
    }

    public override void OnCircleInputChanged(bool _shootInput)
    {
        base.OnCircleInputChanged(_shootInput);
        isShootInputChanged |= _shootInput;
        if (_shootInput && server && m_triggerStartDunk)
        {
            Try(ID.VimorBulldozerDunk);
        }
    }

    public override void OnVimorInputChanged(bool _vimorInput)
    {
        if (_vimorInput && server && m_triggerEnableCancel && Try(ID.Dribble))
        {
            DisableVimorInputForSeconds(InputPause);
        }
    }

    public override void OnAnimEnd(string animState) => End();

    public override void OnActionFail(CharacterState state)
    {
        DisableInputForSeconds(InputPause);
        End();
    }

    protected override void OnEnabled() => Forget();

    protected override void OnDisabled() => Forget();

    private void Forget() => m_triggerStartDunk = m_triggerEnableCancel = isShootInputChanged = false;

    private void End()
    {
        m_triggerStartDunk = m_triggerEnableCancel = false;
        DribbleOrRunOn();
    }

    private void StartMoving()
    {
        if (!server)
        {
            return;
        }

        Forget();
        BeginClip(position, yawToRim, animationInventory.name);
        state.rootAnimScale = GetRootAnimScale();
        state.collision = true;
        state.success = true;
        AnnounceQuietly();
        if (character.charType == CharacterType.USER_ORIGINAL)
        {
            // He keeps the shoot, dribble and special-move buttons.
            character.input.DisableForSeconds(GetAnimLength(state.motionstate), false, true, false, false, true, true);
        }
    }
}
