using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra.Serving;

/// <summary>Whether a message holds only what the game could have put there. Nothing else may reach a copy.</summary>
internal static class Soundness
{
    /// <summary>No place or speed of the game comes near this; a time or an angle may be any number.</summary>
    private const float Largest = 200;

    /// <summary>No clip takes its player so many times as far as it was made for.</summary>
    private const float LongestStretch = 20;

    /// <summary>Metres a second at which nobody throws or knocks a ball.</summary>
    private const float FastestBall = 15;

    /// <summary>Metres from the feet to where nobody holds a ball.</summary>
    private const float LongestReach = 3;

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

    /// <summary>Takes out of a client's record what an action's outcome does not owe to his word.</summary>
    public static void PutBack(CharacterState record, CharacterBehaviour action)
    {
        OwnersWord word = action.ownersWord;
        if (!word.HasFlag(OwnersWord.Taker))
        {
            record.intercepter = 0;
            record.ColideTarget = 0;
        }

        if (!word.HasFlag(OwnersWord.Flight))
        {
            record.receiver = 0;
            record.ballanimation = "";
            record.passType = default;
        }

        if (!word.HasFlag(OwnersWord.Force))
        {
            record.ballPos = null;
            record.ballVelocity = null;
        }
    }

    private static bool IsSound(CharacterState record, Character character)
        => record.position is not null
            && IsSmall(record.position) && IsSmall(record.targetPosition) && IsSmall(record.velocity)
            && IsSmall(record.targetVelocity) && IsSmall(record.lookTargetPos)
            && IsSmall(record.rootAnimScale, LongestStretch)
            && IsSmall(record.ballPos) && IsSmall(record.ballVelocity) && IsSmall(record.shootfutureposition)
            && IsSmall(record.ServerStartPos) && IsSmall(record.ClientDirectionVector)
            && AreFinite(record.time, record.yaw, record.balltime, record.shootpercent)
            && IsClip(record.motionstate, character) && IsClip(record.charanim, character)
            && (record.ballanimation == "" || BallAnimation.Find(record.ballanimation) is not null)
            && record.category.Length <= LongestText
            && (!SendsBall(record, character) || (IsSmall(record.ballVelocity, FastestBall)
                && VectorEx.DistanceYZero(record.ballPos.OrZero(), record.position.OrZero()) < LongestReach));

    /// <summary>Whether the ball leaves from where the record says, and as fast.</summary>
    private static bool SendsBall(CharacterState record, Character character)
        => character.GetZanraBehaviour(record.behaviour) is { } action && action.ownersWord.HasFlag(OwnersWord.Force)
            && (action is Pass || record.success);

    /// <summary>A brief message cannot begin what has to be ruled on.</summary>
    private static bool IsMovement(ID action, Character character)
        => Knows(character, action) && (CharacterBehaviourEx.IsMoveAction(action) || action is ID.StuckBoxOut);

    private static bool Knows(Character character, ID action) => character.GetZanraBehaviour(action) is not null;

    private static bool IsClip(string name, Character character)
        => name == "" || character.FindClip(name) is not null
            || GameManager.Current.GetAnimationDataByString(name).m_uClipID != 0;

    private static bool IsSmall(Vec3? vector, float limit = Largest)
        => vector is null || AreBelow(limit, [vector.x, vector.y, vector.z]);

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
