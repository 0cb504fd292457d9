using System.Numerics;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>
/// Beginning the player's reaction to a contact. Each answers what is left of his move: nothing, unless he is in the
/// air for a rebound. The action begins before he is stopped, because the stop goes by the action.
/// </content>
public sealed partial class CharacterPosition
{
    private bool IsRebounding => State.behaviour == ID.Rebound;

    public Vector3 StartBoxOutCollide(Character collider, bool _predictOnly)
    {
        character.skill.GetZanraBehaviour<StuckBoxOut>()?.StartBoxOutStuck(collider.charID);
        return HoldUp();
    }

    public Vector3 StartDefenceCollide(Character collider)
    {
        character.skill.GetZanraBehaviour<StuckDefence>()?.StartDefenceStuck(collider.charID);
        return HoldUp();
    }

    public Vector3 StartAutoDefenceCollide(Character collider)
    {
        character.skill.GetZanraBehaviour<Stuck>()?.StartStuck(collider.charID);
        character.m_bZMoveCollide = true;
        character.CollideStop(character.position);
        return Vector3.Zero;
    }

    public Vector3 DriveInCollide(Vector3 vPos)
    {
        if (IsRebounding)
        {
            return vPos;
        }

        character.skill.GetZanraBehaviour<DriveinCollide>()?.StartDriveInCollide();
        character.m_bZMoveCollide = true;
        return Vector3.Zero;
    }

    public Vector3 StartDribbleCollision(Character collider, Vector3 vPos, bool bMyWin, bool bStuck)
    {
        if (IsRebounding)
        {
            return vPos;
        }

        character.skill.GetZanraBehaviour<DribbleCollision>()?.StartDribbleCollision(collider.charID, bMyWin, bStuck);
        character.CharacterStopNow();
        return Vector3.Zero;
    }

    public Vector3 StartStepBack(Character collider, Vector3 vPos, bool NoMove)
    {
        if (IsRebounding)
        {
            return vPos;
        }

        character.m_bEndofStepBack = false;
        character.skill.GetZanraBehaviour<Stepback>()?.StartStepback(collider.position, true, NoMove);
        return HoldUp();
    }

    /// <summary>
    /// Stops the player at somebody: stuck with <paramref name="hasTransition"/>, else in his action.
    /// </summary>
    public Vector3 StartCollide(Character collider, Vector3 vPos, bool hasTransition)
    {
        if (IsRebounding)
        {
            return vPos;
        }

        if (hasTransition)
        {
            character.skill.GetZanraBehaviour<Stuck>()?.StartStuck(collider.charID);
        }
        else
        {
            character.SendCollisionPacket(new Collision
            {
                behaviour = State.behaviour,
                ServerStartPos = State.targetPosition.OrZero(),
                ClientDirectionVector = Vector3.Zero,
                targetuid = collider.charID,
            });
        }

        return HoldUp();
    }

    /// <summary>The player's action allows a reaction to a contact.</summary>
    public bool CheckCollideBehavior() => State.behaviour
        is not (ID.ShotBlock or ID.Rebound or ID.Shoot or ID.SkyHookShot or ID.Dunk or ID.AlleyoopDunk
        or ID.VimorDoubleClutch or ID.TabDunk or ID.TollanDrill or ID.BlockedJumpshot);

    /// <summary>Somebody does what a box-out can run into.</summary>
    public bool CheckBoxoutCollideState(Character collider)
        => collider.state.behaviour is ID.CharacterMove or ID.Boxout or ID.StuckBoxOut || IsInStance(collider);

    private Vector3 HoldUp()
    {
        character.m_bZMoveCollide = true;
        character.CharacterStopNow();
        return Vector3.Zero;
    }
}
