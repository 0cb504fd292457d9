using System.Numerics;

namespace Zanra;

/// <content>Collision moves that several actions share.</content>
public abstract partial class CharacterBehaviour
{
    /// <summary>
    /// Whether a character in this very action collides with this one. Only a client that decides contacts knows.
    /// </summary>
    public bool IsCollidedWith(ID id, Character collider)
    {
        CharacterBehaviour? action = collider.currentBehaviour;
        if (!GameModeHelper.singlePlay || action == null || action.charBehavID != id)
        {
            return false;
        }

        Vector3 move = default;
        return action.GetCollisionMove(collider.positioner, collider.state.targetPosition!, character, false, ref move);
    }

    /// <summary>
    /// Boxing out: true when the character slides around the other one, false when they push each other.
    /// </summary>
    public bool BoxOutCollisionMove(
        CharacterPosition positioner, Vector3 targetPos, Character collider, bool predictOnly, ref Vector3 move)
    {
        Vector3 toRim = (rim.Position - position).YZero();
        Vector3 toCollider = (collider.position - position).YZero();
        if (VectorEx.Angle2(toRim, toCollider) <= Define.BOXOUT_COLLIDE_ANGLE)
        {
            return SlideAround(positioner, targetPos, predictOnly, out move);
        }

        if (collider.team == character.team)
        {
            if (!predictOnly)
            {
                move = positioner.StartBoxOutCollide(collider, false);
            }

            return false;
        }

        float diff = stat.data.power - collider.stat.data.power;
        bool colliderBoxes = IsBoxingOut(collider);
        if (diff == 0 && colliderBoxes)
        {
            return SlideAround(positioner, targetPos, predictOnly, out move);
        }

        if (predictOnly)
        {
            return true;
        }

        if (TriesToPush() && (colliderBoxes ? WinsBoxOut(collider) : CanBePushed(collider)))
        {
            positioner.SendStepBack(character, collider, false);
        }
        else
        {
            move = positioner.StartBoxOutCollide(collider, false);
        }

        return false;
    }

    /// <summary>
    /// The chance in percent that this action pushes an opponent whom it touches a step back. His own client rolls it.
    /// </summary>
    public virtual float PushChance(Character other) => 0;

    protected float BoxOutChance(Character collider)
    {
        float lead = stat.data.power - collider.stat.data.power;
        return IsBoxingOut(collider) ? Math.Clamp(((lead * stat.global.BoxOutPower) + 5000) / 100, 0, 100) : 100;
    }

    private static bool IsBoxingOut(Character collider)
        => collider.state.behaviour is ID.Boxout or ID.StuckBoxOut
            || (collider.state.behaviour == ID.Defstance && collider.skill.GetZanraBehaviour(ID.Boxout) != null);

    private static bool CanBePushed(Character collider) => collider.state.behaviour is not (ID.Keep or ID.Stepback);

    private static bool SlideAround(CharacterPosition positioner, Vector3 targetPos, bool predictOnly, out Vector3 move)
    {
        move = positioner.CircleMoveCollision(targetPos, positioner.closedChars, null, predictOnly);
        return true;
    }

    /// <summary>Pushing takes a while to be possible again, whichever action pushed last.</summary>
    private bool TriesToPush()
    {
        if (GameTime.local - character.m_fLastBoxOutTryTime < stat.global.BoxOutInterval)
        {
            return false;
        }

        character.m_fLastBoxOutTryTime = GameTime.local;
        return true;
    }

    private bool WinsBoxOut(Character collider)
    {
        float percent = BoxOutChance(collider);
        bool pushed = RandomEx.Percent(percent);
        string own = $"{stat.data.power}({character.nickName})";
        string other = $"{collider.stat.data.power}({collider.nickName})";
        UIStatisticInfo.Text("Boxout collision", $"5000 + ({own} - {other} * 1000)) / 100 = {percent}({pushed})");
        return pushed;
    }
}
