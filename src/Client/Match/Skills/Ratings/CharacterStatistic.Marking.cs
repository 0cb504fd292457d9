using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Who guards whom.</content>
public sealed partial class CharacterStatistic
{
    /// <summary>Metres beyond which nobody becomes the character's man.</summary>
    private const float FarthestMan = 10000;

    /// <summary>The authority has been asked who marks whom and hasn't answered.</summary>
    public bool m_bOnServerMarkCheck;

    /// <summary>When the authority was last asked who marks whom, on the match clock.</summary>
    public float m_fLastSendTime;

    private readonly List<Character> tempMarkingCharacters = [];
    private readonly List<Character> tempMarkcharacterList = [];

    /// <summary>Whether the character stands where he marks his man. Over the network only the server may say so.</summary>
    public bool marksHisMan => Character.GetByID(character.m_uDefenceTargetID) is { } man
        && (GameModeHelper.singlePlay
            ? CharacterManager.Current.Marks(character, man)
            : character.mark.MarkTargetList.Contains(man));

    /// <summary>
    /// The opponents in a sector that points from one place to another. The list is filled anew by every call.
    /// </summary>
    public List<Character> GetMarkingCharacters(
        Vector3 characterPosition, Vector3 targetPosition, float angle, float radius)
    {
        float yaw = targetPosition != Vector3.Zero ? VectorEx.Yaw(targetPosition - characterPosition)
            : angle < 0 ? -character.yaw
            : character.yaw;
        tempMarkingCharacters.Clear();
        foreach (Character opponent in CharacterManager.Current.GetAllByTeam(character.opponentTeam))
        {
            if (VectorEx.PointInArc(characterPosition, radius, angle, yaw, opponent.position))
            {
                tempMarkingCharacters.Add(opponent);
            }
        }

        if (DebugUI.isOn)
        {
            ShowSector(characterPosition.YZero(), radius, angle, yaw);
        }

        return tempMarkingCharacters;
    }

    /// <summary>Whether a target lies to the left of the line from a place to the point that it faces.</summary>
    public bool GetTargetLeft(Vector3 position, Vector3 facing, Vector3 target)
    {
        DebugUI.Line("GetTargetAngle Line", position with { Y = 0.1f }, facing with { Y = 0.1f });
        Vector3 ahead = facing - position;
        Vector3 aside = target - position;
        return (ahead.X * aside.Z) - (ahead.Z * aside.X) > 0;
    }

    /// <summary>Whether anybody marks the character now, whatever he does.</summary>
    public bool isShootMarked(bool isShoot, CharacterBehaviour.ID id)
        => CharacterManager.Current.ExistShootMarkmans(character);

    /// <summary>
    /// Keeps the marks up to date; the floor mark calls it in every frame in which it shows a sector.
    /// </summary>
    public void GetMarkingCharactersUI()
    {
        // In single play nobody would answer, and the question would be asked again in every frame.
        if (GameManager.Current.m_bMyObserverMode || m_bOnServerMarkCheck || GameModeHelper.singlePlay)
        {
            return;
        }

        if (CharacterManager.Current.UserIsAttackTeam())
        {
            ReportNewMarkers();
        }
        else
        {
            ReportNewTarget();
        }
    }

    /// <summary>Whether the character is not known to mark this attacker and nobody else.</summary>
    public bool CheckNewMarkTargetEnter(Character candidate)
    {
        List<Character> marked = character.mark.MarkTargetList;
        foreach (Character known in marked)
        {
            if (known != null && known.charID != candidate.charID)
            {
                return true;
            }
        }

        return marked.Count == 0;
    }

    /// <summary>Whether this defender is not known to mark the character.</summary>
    public bool CheckNewMarkerEnter(Character candidate) => !character.mark.characterListMark.Contains(candidate);

    /// <summary>Makes the nearest attacker the character's man.</summary>
    public void SetMarkTarget()
    {
        if (Guarding.NearestOpponent(character, FarthestMan) is { } nearest && nearest.IsAttackTeam())
        {
            character.m_uDefenceTargetID = nearest.charID;
        }
    }

    /// <summary>The number of the square metre that a place lies in.</summary>
    public int ConvertWorldToGrid(Vector3 position) => (int)position.X + ((int)position.Z * 15) - 22;

    /// <summary>Draws the sector in which the holder is disturbed on the developers' overlay.</summary>
    public void DrawMarkState(bool isMarked)
    {
        if (!statLoaded || !Ball.Current.IsOwner(character.charID))
        {
            return;
        }

        Vector3 origin = character.position.YZero();
        Vector3 reach = VectorEx.Normalize(Stage.Current.ToRim(origin)) * global.interfereRadius;
        Color colour = isMarked ? new Color(1, 0, 0) : new Color(0, 1, 0);
        foreach (float side in (ReadOnlySpan<float>)[-0.5f, 0.5f])
        {
            Vector3 end = origin + VectorEx.LocalToWorldVector(side * global.interfereAngle, reach);
            DebugUI.Line($"MarkState {side}", origin, end);
            DebugUI.Sphere($"MarkState {side}", end, 0.05f, colour);
        }
    }

    /// <summary>
    /// Asks the authority whether the user marks an attacker; or, about the user himself, who marks him.
    /// </summary>
    public void SendMarkCheck(uint attackerID)
    {
        if (GameManager.Current.m_bMyObserverMode)
        {
            return;
        }

        Mark_Check question = new() { marktargetcharID = attackerID };
        if (attackerID != Character.userCharID)
        {
            question.markcharID.Add(Character.userCharID);
        }
        else
        {
            foreach (Character other in Character.GetAll())
            {
                if (other.team != character.team)
                {
                    question.markcharID.Add(other.charID);
                }
            }
        }

        m_bOnServerMarkCheck = true;
        m_fLastSendTime = GameTime.local;
        Messenger.Send(Message.Channel.CHARACTER_CLIENT(Character.userCharID), question);
    }

    private void ReportNewMarkers()
    {
        CharacterManager.Current.GetShootMarkmans(character, tempMarkcharacterList);
        foreach (Character marker in tempMarkcharacterList)
        {
            if (marker.mark != null && CheckNewMarkerEnter(marker))
            {
                SendMarkCheck(Character.userCharID);
            }
        }
    }

    private void ReportNewTarget()
    {
        if (character.m_uDefenceTargetID == 0)
        {
            SetMarkTarget();
        }

        if (Character.GetByID(character.m_uDefenceTargetID) is { } attacker
            && CharacterManager.Current.Marks(character, attacker) && CheckNewMarkTargetEnter(attacker))
        {
            SendMarkCheck(attacker.charID);
        }
    }

    private void ShowSector(Vector3 origin, float radius, float angle, float yaw)
    {
        DebugUI.CircularSector("GetMarkingCharacters", origin, radius, angle, yaw);
        foreach (Character found in tempMarkingCharacters)
        {
            DebugUI.Sphere("Marked Target", found.headBone.Position, 0.1f, new Color(1, 0.08f, 0.58f));
        }
    }
}
