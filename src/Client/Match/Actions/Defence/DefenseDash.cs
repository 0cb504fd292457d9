using System.Numerics;
using Sideline;
using Mentor = Zanra.MentorBehaviour.ID;
using ScaleOption = Zanra.AnimationInventory.ScaleOption;

namespace Zanra;

/// <summary>A defender's burst of two steps: along the stick, or in front of a jump shooter.</summary>
public partial class DefenseDash : CharacterBehaviour
{
    public string categoryName = nameof(ID.DefenseDash);

    /// <summary>The character's radius outside the dash, in metres.</summary>
    public float originRadius;

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.penetration, "collision_start", "collision_end"],
        Items = ["defensedash"],
    };

    public override ID charBehavID => ID.DefenseDash;

    public override ActionClips clips => s_clips;

    public override bool Initialize()
    {
        originRadius = character.radius;
        onExitDelegate -= ResetCharacterRadius;
        onExitDelegate += ResetCharacterRadius;
        return base.Initialize();
    }

    public override bool isOffered => CanBehaviour();

    public override bool CanBehaviour()
        => !(server && moveInput == Vector3.Zero) && !character.IsAttackTeam() && IsWithinCorrectArea()
            && !ball.IsLooseBall();

    public override void ProcessSingleBehaviour() => StartDefenseDash();

    public override void ProcessMultiBehaviour() => StartDefenseDash();

    public void StartDefenseDash()
    {
        animationInventory.SetCategory(categoryName);
        IsAnyoneShooting(out float yaw, out Vec3 scale);
        BeginClip(position, yaw);
        state.actionmode = CharacterState.ActionMode.Start;
        state.actiontype = CharacterState.ActionType.Penetration;
        state.autoMove = state.cancel = state.forceAnimPlay = state.giveMeTheBall = false;
        state.ClientDirectionVector = character.m_vDirection;
        state.collision = true;
        state.rootAnimScale = scale;
        Announce();
        animationInventory.Reset();
    }

    /// <summary>Turns and stretches the dash, and answers whether it goes for a jump shooter.</summary>
    public bool IsAnyoneShooting(out float yaw, out Vec3 rootAnimScale)
    {
        Vector3 stretch = new(
            Define.DEFENSE_DASH_SCALE_VALUE + character.GetApplySpecificStat(Mentor.DefenseDashRootAnimScaleAbs, 0));
        if (ball.owner is not { } shooter
            || !CharacterBehaviourEx.IsAction(shooter.state.behaviour, CharacterState.ActionType.Jumpshot))
        {
            yaw = VectorEx.Yaw(moveInput);
            rootAnimScale = stretch;
            return false;
        }

        Vector3 goal = shooter.position
            + (VectorEx.Normalize(Stage.Current.ToRim(shooter.position)) * Define.DEFENSE_DASH_DEST_DIST);
        DebugUI.Sphere("DefenseDashDest", goal, 0.25f, Color.White);
        yaw = animationInventory.CalcYaw(goal);
        rootAnimScale = animationInventory.PenetrationScaleValue(goal, stretch, ScaleOption.XZ, true);
        return true;
    }

    public override Vec3? GetRootAnimScale()
        => server || state.targetPosition is not { } target
            ? state.rootAnimScale
            : animationInventory.CalcScaleValueWithOutEvent(
                target, new Vector3(Define.DEFENSE_DASH_PERMITTED_SCALE), ScaleOption.XZ, false);

    public void ResetCharacterRadius(ID nextCharacterBehaviourID) => character.radius = originRadius;

    /// <summary>
    /// Only now, for the action before has given the character back his own radius as it ended. A skill is also enabled for a
    /// moment as the character gets it.
    /// </summary>
    protected override void OnEnabled()
    {
        if (character.currentBehaviour == this)
        {
            character.radius += character.GetApplySpecificStat(Mentor.CharacterRadiusAbs, 0);
        }
    }
}
