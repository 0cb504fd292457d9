/*
 * Turns a wanted step into the place a player may really reach. ZMoveCollision asks MeetsOthers
 * whether contacts count now, then passes each contact to Meet until one settles the step. Meet
 * tries MeetAhead for somebody in the direction of movement and falls back to MeetOnAnySide. The
 * answers travel as a Step, while the move goes along by reference, so one contact's change is
 * what the next one sees. Handlers may change State midway, so the order of reads and calls
 * matters.
 */
using System.Numerics;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>What comes of running into somebody in a network match, by what the player is doing.</content>
public sealed partial class CharacterPosition
{
    /// <summary>
    /// Seconds beyond <see cref="Define.DEFENCE_STOP_SECOND"/> in which a stopped dribbler meets nobody.
    /// </summary>
    private const float PivotGrace = 0.3f;

    /// <summary>What a contact leaves of this frame's step.</summary>
    private enum Step
    {
        /// <summary>Nothing is settled: the next contact is looked at.</summary>
        GoesOn,

        /// <summary>An action has taken over, and he stays where he is.</summary>
        Stays,

        /// <summary>He goes around whoever is in the way.</summary>
        Circles,

        /// <summary>His action has turned the move into the place to go to.</summary>
        IsPlaced,
    }

    /// <summary>The place that is left of the one wanted, among the players whom he touches.</summary>
    /// <param name="pos">Where the step begins.</param>
    /// <param name="target">Where it is meant to end.</param>
    /// <param name="colliders">Whom he touches.</param>
    /// <param name="bPredict">Only look ahead: nothing comes of any contact.</param>
    public Vector3 ZMoveCollision(Vector3 pos, Vector3 target, List<Character> colliders, bool bPredict)
    {
        // Measured from the character's own position but laid on from pos below, so the step ends
        // at target only when both agree on the ground.
        Vector3 move = (target - character.position).YZero();
        bool meetsOthers = MeetsOthers();
        for (int i = 0; meetsOthers && !bPredict && i < colliders.Count; i++)
        {
            Character contact = colliders[i];
            // His own entry in the list counts as no contact.
            switch (contact.charID == character.charID ? Step.GoesOn : Meet(contact, target, ref move))
            {
                case Step.Stays:
                    return pos;
                case Step.Circles:
                    // The whole target is handed over again, so whatever earlier contacts made of
                    // the move is dropped.
                    return CircleMoveCollision(target, closedChars, null, false);
                case Step.IsPlaced:
                    // Here move is already a place, so adding pos to it would count the position
                    // twice.
                    return move;
            }
        }

        Vector3 result = new(pos.X + move.X, target.Y, pos.Z + move.Z);
        return meetsOthers && bPredict ? GetPredictPos(result, target) : result;
    }

    /// <summary>The player's action takes no part in contacts.</summary>
    public bool IsImpossibleCollide() => State
        is { behaviour: ID.Stepback, motionstate: "stepback" }
        or
        {
            // These count in any motion, while Stepback counts only during its own clip.
            behaviour: ID.Keep or ID.Stun or ID.Ceremony or ID.BlockedJumpshot or ID.DribbleCollision or ID.Dunk
                or ID.UnderBasketDunk,
        };

    private static bool IsDrive(ID id)
        => CharacterBehaviourEx.IsDriveinAction(id) || id == ID.DriveinThreePointJumpShot;

    private bool MeetsOthers()
    {
        // Zero means that no stop is recorded, so the grace time applies only to a positive start.
        float stopped = character.m_fStartDefenceColideTime;
        if (IsImpossibleCollide()
            || (stopped > 0 && GameTime.local - stopped < Define.DEFENCE_STOP_SECOND + PivotGrace))
        {
            return false;
        }

        if (!IsDrive(State.behaviour) && State.behaviour != ID.DefenseDash)
        {
            return true;
        }

        // Drives and dashes meet others only between two events of their clip. With a start at 0.2
        // and an end at 0.6, 0.4 seconds counts, but 0.1 and 0.6 don't. A missing start reads as
        // 0, and a missing end leaves the window open.
        CharacterAnimation? clip = character.FindClip(State.motionstate);
        float elapsed = GameTime.local - character.m_fStartAniTime;
        float end = clip?.FindEvent("collision_end")?.time ?? 0;
        return elapsed > (clip?.FindEvent("collision_start")?.time ?? 0) && (end <= 0 || elapsed < end);
    }

    private Step Meet(Character contact, Vector3 target, ref Vector3 move)
    {
        // The angle is taken to the way from the contact back to the player, so above 90 means the
        // contact is in front: straight ahead gives 180.
        if (State.behaviour == ID.TurnaroundJump
            && VectorEx.Angle2(VectorEx.FromYaw(State.yaw), -WayTo(contact)) > 90)
        {
            // A jump already in its collision isn't started on it again, yet he still stays.
            if (State.stateID != CharacterState.StateID.Collide)
            {
                character.skill.GetZanraBehaviour<TurnaroundJump>()?.TurnaroundJumpCollision();
            }

            return Step.Stays;
        }

        // Without a direction the product is 0, so a standing player gets only the checks for any
        // side.
        bool isAhead = Vector3.Dot(character.m_vDirection, contact.position - character.position) > 0;
        Step step = isAhead ? MeetAhead(contact, target, ref move) : Step.GoesOn;
        return step == Step.GoesOn ? MeetOnAnySide(contact, target, ref move) : step;
    }

    private Step MeetAhead(Character contact, Vector3 target, ref Vector3 move)
    {
        ID other = contact.state.behaviour;
        // Order decides here: a runner meeting an opposing box-out must be caught before the
        // general CharacterMove case, which would send him around.
        switch (State.behaviour)
        {
            case ID.DefenseDash:
            case ID.MoveSteal when Accepts(contact) && other is not (ID.Dribble or ID.Keep):
            case ID.CharacterMove when Accepts(contact) && other == ID.Boxout && contact.team != character.team:
                move = StartCollide(contact, move, true);
                return Step.Stays;
            case ID.AutoDefstance:
                return other == ID.OffenceScreen ? MeetScreen(contact, ref move) : Step.Circles;
            case ID.CharacterMove when Accepts(contact):
                return other is ID.OffenceScreen or ID.VimorMovingScreen ? MeetScreen(contact, ref move) : Step.Circles;
            case ID.VimorMovingScreen:
                return ScreenOnTheMove(contact);
            case ID.TollanDrill when IsDrillStoppedBy(contact):
                Start(ID.DriveinCollide);
                // The move is untouched, and the remaining contacts are still looked at.
                return Step.GoesOn;
            case ID.Dribble when Accepts(contact):
                return DribbleInto(contact, target, ref move);
            case ID.Defstance or ID.StuckDefence when Accepts(contact):
                // Chosen before the call below, which may change the behaviour it depends on.
                Step step = State.behaviour == ID.Defstance ? Step.Stays : Step.GoesOn;
                move = StartDefenceCollide(contact);
                return step;
            case ID.Pass when string.IsNullOrEmpty(State.charanim) && Accepts(contact):
                return Step.Circles;
            case ID.Postup:
                return AskAction(contact, target, ref move);
            case ID drive when IsDrive(drive) && Accepts(contact):
                // Only fills the parameter; the outcome comes back through move.
                bool isRolled = false;
                OnDriveInCollision(contact, ref isRolled, ref move);
                return Step.GoesOn;
            default:
                return Step.GoesOn;
        }
    }

    private Step MeetOnAnySide(Character contact, Vector3 target, ref Vector3 move)
    {
        if (State.behaviour is ID.Pass or ID.Receive && Accepts(contact))
        {
            move = StartCollide(contact, move, false);
            return Step.Stays;
        }

        if (State is { behaviour: ID.Stuck, motionstate: "postup_rhand" })
        {
            character.skill.GetZanraBehaviour<StuckPostUp>()?.StartStuckPostUp(contact.charID);
        }

        // Read after the call above, so a post-up begun there can push this same contact.
        bool pushes = State.behaviour == ID.StuckPostUp
            || (State.behaviour is ID.Boxout or ID.StuckBoxOut && Accepts(contact));
        return pushes ? AskAction(contact, target, ref move) : Step.GoesOn;
    }

    private Step DribbleInto(Character contact, Vector3 target, ref Vector3 move)
    {
        bool isGuarded = IsInStance(contact);
        // A defender in his stance is met at any angle ahead; other opponents only below
        // Z_COLLIDE_ANGLE.
        if (contact.IsAttackTeam()
            || GameManager.Current.state.behaviour == GameBehaviour.ID.ShotclockViolation
            || (!isGuarded && ApproachAngle(contact, target) >= Z_COLLIDE_ANGLE))
        {
            return Step.Circles;
        }

        // Both must hold, enough time since the last such event and enough distance from the rim;
        // otherwise it is a plain collision. Equal dribble ratings count for the dribbler.
        bool bounces = GameTime.local - character.m_fLastDefenceEventTime > Define.COLLIDE_EVENT_TIME
            && RimDistanceOf(character) > Define.LIMIT_DRIBBLE_COL_DIST;
        move = bounces
            ? StartDribbleCollision(contact, move, character.stat.data.dribble >= contact.stat.data.dribble, !isGuarded)
            : StartCollide(contact, move, true);
        return Step.Stays;
    }

    /// <summary>
    /// Only a stronger opponent stops it, and only before the ball-out time: with 0.5, a contact at
    /// 0.3 seconds does, one at 0.5 doesn't. Equal power doesn't stop it.
    /// </summary>
    private bool IsDrillStoppedBy(Character contact)
        => PowerOver(contact) < 0 && !contact.IsAttackTeam()
            && character.m_fStartTollanDrillTime > 0 && character.m_fBallOutTime > 0
            && GameTime.local - character.m_fStartTollanDrillTime < character.m_fBallOutTime;

    /// <summary>
    /// True from the action means that move now holds a place. Without a current behaviour the step
    /// simply goes on.
    /// </summary>
    private Step AskAction(Character contact, Vector3 target, ref Vector3 move)
        => character.currentBehaviour?.GetCollisionMove(this, target, contact, false, ref move) == true
            ? Step.IsPlaced
            : Step.GoesOn;

    private static bool IsInStance(Character contact) => contact.state.behaviour is ID.Defstance or ID.AutoDefstance;

    /// <summary>
    /// No current behaviour counts as a refusal.
    /// </summary>
    private bool Accepts(Character contact) => character.currentBehaviour?.CheckColliderState(contact) == true;

    /// <summary>
    /// Flattened to the ground, so differences in height affect neither angles nor distances.
    /// </summary>
    private Vector3 WayTo(Character contact) => (contact.position - character.position).YZero();

    /// <summary>
    /// Negative when the contact is the stronger one.
    /// </summary>
    private float PowerOver(Character contact) => character.stat.data.power - contact.stat.data.power;

    /// <summary>How far off the player's way somebody stands, in degrees.</summary>
    private float ApproachAngle(Character contact, Vector3 target) => VectorEx.Angle2(
        character.m_vDirection == Vector3.Zero ? target - character.position : character.m_vDirection, WayTo(contact));
}
