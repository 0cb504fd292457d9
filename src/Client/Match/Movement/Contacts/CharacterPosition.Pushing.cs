/*
 * Cuts a wanted move down to what the players in the list leave of it. ResolveCollision takes them
 * one after the other, each working on the move that the one before has left, so the order of the
 * list can change the result. A drive-in collision ends the pass at once; otherwise Push divides
 * the move by power, or the part of it toward the contact is taken out. Only the horizontal part
 * is cut, and the height comes from the wanted position.
 */
using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Who runs into whom where this client moves everybody.</content>
public sealed partial class CharacterPosition
{
    /// <summary>
    /// Applies to the part of a move that is turned back on the pusher, not to the parting of an
    /// overlap.
    /// </summary>
    private const float PushBackScale = 0.9f;

    /// <summary>The place that is left of the one wanted, among the players whom he touches.</summary>
    public Vector3 ResolveCollision(Vector3 _position, Vector3 _targetPosition, List<Character> _characterList)
    {
        if (Vector3.DistanceSquared(_position, _targetPosition) < 1e-10f)
        {
            return _targetPosition;
        }

        bool isOpenToContact = IsInsideCollisionWindow();
        Vector3 move = (_targetPosition - _position).YZero();
        for (int i = 0; i < _characterList.Count; i++)
        {
            Character contact = _characterList[i];
            // Without a current behaviour the comparison is null == false, which does not hold, so
            // the contact still counts.
            if (contact == null || character.currentBehaviour?.CheckColliderState(contact) == false)
            {
                continue;
            }

            if (isOpenToContact
                && CharacterBehaviourEx.IsDriveinAction(State.behaviour)
                && ProcessDriveinCollisionForSinglePlay(contact, _targetPosition))
            {
                TellDriveinLesson();
                return _targetPosition;
            }

            Vector3 offset = (contact.position - _position).YZero();
            if (character.CanPush() && contact.state.collision)
            {
                move = Push(contact, move, offset);
            }
            else if (Vector3.Dot(move, offset) > 0f)
            {
                // Takes out the part of the move toward the contact, so he slides past: move (1,
                // 0, 1) with offset (2, 0, 0) leaves (0, 0, 1). The positive dot product also
                // rules out a zero offset, and so a division by zero.
                move -= offset * (Vector3.Dot(move, offset) / offset.LengthSquared());
            }
        }

        return new Vector3(_position.X + move.X, _targetPosition.Y, _position.Z + move.Z);
    }

    private static float InverseLerp(float from, float to, float value)
        => Math.Clamp((value - from) / (to - from), 0f, 1f);

    private static void TellDriveinLesson()
    {
        if (GameModeHelper.isBasicTraining
            && BasicTrainingManager.Instance?.currentTrainingBehaviour
                is { charBehavID: CharacterBehaviour.ID.Drivein })
        {
            BasicTrainingManager.Invoke(BasicTrainingBehaviour.BasicTrainingEvents.OnFailed);
        }
    }

    /// <summary>The clip has a part in which others can stop the player.</summary>
    private bool IsInsideCollisionWindow()
    {
        if (character.FindClip(State.motionstate) is not { } clip)
        {
            return false;
        }

        float elapsed = GameTime.local - character.m_fStartAniTime;
        float end = clip.FindEvent("collision_end")?.time ?? -1f;
        float start = clip.FindEvent("collision_start")?.time ?? -1f;
        return (end != -1f && elapsed < end) || (start != -1f && elapsed > start);
    }

    /// <summary>Shares a push by power: the stronger one keeps more of his way.</summary>
    private Vector3 Push(Character contact, Vector3 move, Vector3 offset)
    {
        float share = ShareAgainst(contact);
        float angle = VectorEx.Angle2(Transform.Forward, offset);
        Vector3 pushOut = Vector3.Zero;
        Vector3 pushBack = Vector3.Zero;
        if (Vector3.Dot(move, offset) > 0f)
        {
            // Full at 45° or less and at 135° or more, fading to nothing at 90°; 60° and 120° both
            // give 2/3.
            float factor = angle < 90f ? InverseLerp(90f, 45f, angle) : InverseLerp(90f, 135f, angle);
            pushOut = move * share * factor;
            pushBack = move * (1f - share) * factor * PushBackScale;
        }

        float distance = offset.Length();
        if (distance < COLLISION_RESOLVE_DISTANCE)
        {
            // Parts the two along the line he faces, not along the offset; the sign follows
            // whether the contact is in front or behind.
            Vector3 overlap = Transform.Forward * (angle < 90f ? 1f : -1f) * (COLLISION_RESOLVE_DISTANCE - distance);
            pushOut += overlap * share;
            pushBack += overlap * (1f - share);
        }

        Vector3 remaining = move - pushBack;
        bool isAccepted = pushOut != Vector3.Zero && contact.OnCharacterPushed(character, pushOut);
        if (pushBack != Vector3.Zero)
        {
            character.OnCharacterPushed(contact, -pushBack);
        }

        return isAccepted || Vector3.Dot(move, remaining) < 0f ? remaining : Vector3.Zero;
    }

    private float ShareAgainst(Character contact)
    {
        float mine = character.stat.data.power;
        float others = contact.stat.data.power;
        float sum = (mine * mine) + (others * others);
        // Squaring widens the gap: power 60 against 80 gives 3600 / 10000 = 0.36, not 0.43. Two
        // zeros share equally.
        return sum > 0f ? mine * mine / sum : 0.5f;
    }
}
