using System.Numerics;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Telling the others whom this character has pushed back or knocked down.</content>
public sealed partial class CharacterPosition
{
    private const float PushLength = 0.7f;
    private const float BoxOutPushLength = 0.5f;

    /// <summary>A box-out has knocked somebody down.</summary>
    public void SendFallDown(Character BoxOutCharacter, Character FallDownCharacter)
    {
        if (character == BoxOutCharacter && FallDownCharacter.state.behaviour != ID.Falldown
            && TryFindClip("falldown_ground", out uint clip))
        {
            character.SendFallDownPacket(new Send_FallDown
            {
                behaviour = ID.Falldown,
                turn = GameManager.Current.state.turn,
                boxoutcharID = BoxOutCharacter.charID,
                falldowncharID = FallDownCharacter.charID,
                yaw = FallDownCharacter.state.yaw,
                motionstateid = clip,
            });
        }
    }

    /// <summary>A character on his way has run into somebody, who steps back and faces him.</summary>
    public bool SendMoveStepBack(Character character, Character collider)
    {
        if (collider.state.behaviour != ID.Stepback)
        {
            float reach = Vector3.Distance(character.position, collider.position);
            TellPush(
                character,
                collider,
                push: reach <= Define.COLLISION_SCALE ? PushLength : 0,
                VectorEx.Yaw(character.position - collider.position));
        }

        return false;
    }

    /// <summary>A post-up or a box-out has pushed somebody back.</summary>
    public void SendStepBack(Character PostUpCharacter, Character StepBackcharacter, bool bIsPostUp)
    {
        if (character != PostUpCharacter || character.state.behaviour == ID.Rebound
            || StepBackcharacter.state.behaviour == ID.Stepback)
        {
            return;
        }

        Vector3 toPusher = PostUpCharacter.position.YZero() - StepBackcharacter.position.YZero();
        bool boxesOut = PostUpCharacter.state.behaviour is ID.Boxout or ID.StuckBoxOut;
        float reach = Define.COLLISION_SCALE * (boxesOut ? Define.BOXOUT_COLLISION_SCALE : 1);
        float push = boxesOut ? BoxOutPushLength : PushLength;
        float yaw =
            boxesOut ? VectorEx.Yaw(toPusher) :
            PostUpCharacter.state.behaviour is ID.Postup or ID.StuckPostUp ? PostUpCharacter.state.yaw + 180 :
            0;
        if (!bIsPostUp)
        {
            character.m_fBoxOutCollisionInterval = GameTime.local;
        }

        TellPush(PostUpCharacter, StepBackcharacter, toPusher.Length() <= reach ? push : 0, yaw);
    }

    /// <summary>Somebody runs with a box-out rather than against it, and stands farther from the rim.</summary>
    public bool CheckBoxOutAngle(Character BoxOutCharacter, Character StepBackCharacter)
        => VectorEx.Angle2(StepBackCharacter.m_vDirection, BoxOutCharacter.Transform.Forward) < 120
            && RimDistanceOf(StepBackCharacter) - RimDistanceOf(BoxOutCharacter) > 0.25f;

    /// <summary>Somebody stands between a post-up and the rim, and the post-up is not on its way out.</summary>
    public bool CheckPostUpRimDistAngle(Character PostUpCharacter, Character StepBackCharacter)
    {
        Vector3 way = PostUpCharacter.m_vDirection;
        bool leaves = VectorEx.Angle2(way, Stage.Current.ToRim(PostUpCharacter.position)) > 90 && way.Z < 0;
        return !leaves && RimDistanceOf(PostUpCharacter) - RimDistanceOf(StepBackCharacter) > 0.5f;
    }

    private static float RimDistanceOf(Character player)
        => VectorEx.DistanceYZero(Stage.Current.rim.Position, player.position);

    private static void TellPush(Character pusher, Character pushed, float push, float yaw)
    {
        if (!TryFindClip("stepback", out uint clip))
        {
            return;
        }

        Vector3 start = pushed.position;
        Vector3 target = start + (VectorEx.Normalize(start - pusher.position) * push);
        pusher.SendMoveStepBackPacket(new MoveStepBack
        {
            behaviour = ID.Stepback,
            turn = GameManager.Current.state.turn,
            postupcharID = pusher.charID,
            stepbackcharID = pushed.charID,
            targetPosX = target.X,
            targetPosZ = target.Z,
            yaw = yaw,
            motionstateid = clip,
            ServerStartPosX = start.X,
            ServerStartPosZ = start.Z,
        });
    }

    /// <summary>Messages name a clip by its number; one without a number can't be sent.</summary>
    private static bool TryFindClip(string name, out uint id)
    {
        id = GameManager.Current.GetAnimationDataByString(name).m_uClipID;
        return id != 0;
    }
}
