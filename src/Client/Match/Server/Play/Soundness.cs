using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra.Serving;

/// <summary>Whether a message holds only what the game could have put there. Nothing else may reach a copy.</summary>
internal static class Soundness
{
    /// <summary>No place, speed or stretch of the game comes near this; a time or an angle may be any number.</summary>
    private const float Largest = 200;

    private const int LongestText = 200;

    public static bool Of(Message message, Character character) => message switch
    {
        CharacterState record => IsSound(record, character),
        MovePacket move => IsMovement(move.behaviour, character) && IsSmall(move.targetVelocity)
            && AreSmall(move.targetPosX, move.targetPosZ, move.ServerStartPosX, move.ServerStartPosZ)
            && AreFinite(move.yaw) && (move.movespeed == 0 || move.movespeed == Define.CIRCLE_MOVE_SPEED),
        DefencePacket guard => IsMovement(guard.behaviour, character) && AreFinite(guard.yaw) && AreSmall(
            guard.targetPosX, guard.targetPosZ, guard.VelocityX, guard.VelocityZ, guard.ServerStartPosX,
            guard.ServerStartPosZ),
        Collision contact => Knows(character, contact.behaviour)
            && contact.ServerStartPos is { } place && IsSmall(place),
        StopPacket stop => AreSmall(stop.StopPosX, stop.StopPosZ),
        MoveStepBack push => push.behaviour == ID.Stepback && AreFinite(push.yaw)
            && AreSmall(push.targetPosX, push.targetPosZ),
        Send_FallDown fall => AreFinite(fall.yaw),
        Chat chat => chat.messageKey?.Length <= LongestText,
        Emoticon emoticon => emoticon.messageKey?.Length <= LongestText,
        _ => true,
    };

    private static bool IsSound(CharacterState record, Character character)
        => record.position is not null
            && IsSmall(record.position) && IsSmall(record.targetPosition) && IsSmall(record.velocity)
            && IsSmall(record.targetVelocity) && IsSmall(record.lookTargetPos) && IsSmall(record.rootAnimScale)
            && IsSmall(record.ballPos) && IsSmall(record.ballVelocity) && IsSmall(record.shootfutureposition)
            && IsSmall(record.ServerStartPos) && IsSmall(record.ClientDirectionVector)
            && AreFinite(record.time, record.yaw, record.balltime, record.shootpercent)
            && IsClip(record.motionstate, character) && IsClip(record.charanim, character)
            && (record.ballanimation == "" || BallAnimation.Find(record.ballanimation) is not null)
            && record.category.Length <= LongestText;

    /// <summary>A brief message cannot begin what has to be ruled on.</summary>
    private static bool IsMovement(ID action, Character character)
        => Knows(character, action) && !CharacterBehaviourEx.IsShootAction(action);

    private static bool Knows(Character character, ID action) => character.GetZanraBehaviour(action) is not null;

    private static bool IsClip(string name, Character character)
        => name == "" || character.FindClip(name) is not null
            || GameManager.Current.GetAnimationDataByString(name).m_uClipID != 0;

    private static bool IsSmall(Vec3? vector) => vector is null || AreSmall(vector.x, vector.y, vector.z);

    private static bool AreSmall(params ReadOnlySpan<float> numbers) => AreBelow(Largest, numbers);

    private static bool AreFinite(params ReadOnlySpan<float> numbers) => AreBelow(1e7f, numbers);

    private static bool AreBelow(float limit, ReadOnlySpan<float> numbers)
    {
        foreach (float number in numbers)
        {
            // Written so that what is no number fails too.
            if (!(MathF.Abs(number) < limit))
            {
                return false;
            }
        }

        return true;
    }
}
