using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra.Serving;

/// <summary>
/// Whether a client's message holds only values that the game itself could have written. No other message may reach a
/// copy.
/// </summary>
internal static class Soundness
{
    /// <summary>A limit that no place and no speed of the game comes near. Times and angles may be larger.</summary>
    private const float Largest = 200;

    /// <summary>How many times as far as it was made for no clip ever takes a character.</summary>
    private const float LongestStretch = 20;

    /// <summary>Metres a second. Every ball that is thrown or knocked away is slower.</summary>
    private const float FastestBall = 15;

    /// <summary>Metres. Every ball is held nearer to the feet.</summary>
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

    /// <summary>Takes everything out of a client's record that the action's owner does not decide.</summary>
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
            && IsCategory(record, character)
            && (!SendsBall(record, character) || (IsSmall(record.ballVelocity, FastestBall)
                && VectorEx.DistanceYZero(record.ballPos.OrZero(), record.position.OrZero()) < LongestReach));

    /// <summary>
    /// Whether a copy can play a record's category. The copy of a rebounder looks up the clips of the category to fit
    /// them to the ball. Other actions also write categories that have no clips.
    /// </summary>
    private static bool IsCategory(CharacterState record, Character character)
        => character.GetZanraBehaviour(record.behaviour) is Rebound rebound
            ? record.category is "" or AnimationInventory.NewCategory || rebound.animationInventory.Contains(record.category)
            : record.category.Length <= LongestText;

    /// <summary>Whether this record sends the ball off from the place and at the speed that it names.</summary>
    private static bool SendsBall(CharacterState record, Character character)
        => character.GetZanraBehaviour(record.behaviour) is { } action && action.ownersWord.HasFlag(OwnersWord.Force)
            && (action is Pass || record.success);

    /// <summary>
    /// Whether a brief message may name this action. An action that has to be ruled on begins with a record.
    /// </summary>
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
            // NaN fails this comparison, too.
            if (!(MathF.Abs(number) < limit))
            {
                return false;
            }
        }

        return true;
    }
}
