using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Who guards whom.</content>
public sealed partial class CharacterStatistic
{
    /// <summary>The authority has been asked who marks whom and hasn't answered.</summary>
    public bool m_bOnServerMarkCheck;

    /// <summary>When the authority was last asked who marks whom, on the match clock.</summary>
    public float m_fLastSendTime;

    private readonly List<Character> tempMarkingCharacters = [];

    /// <summary>
    /// The opponents in a sector that points from one place to another. The list is filled anew by every call.
    /// </summary>
    public List<Character> GetMarkingCharacters(Vector3 characterPosition, Vector3 targetPosition, float angle, float radius)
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

    /// <summary>Asks the authority whether the user marks an attacker; or, about the user himself, who marks him.</summary>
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

    private void ShowSector(Vector3 origin, float radius, float angle, float yaw)
    {
        DebugUI.CircularSector("GetMarkingCharacters", origin, radius, angle, yaw);
        foreach (Character found in tempMarkingCharacters)
        {
            DebugUI.Sphere("Marked Target", found.headBone.Position, 0.1f, new Color(1, 0.08f, 0.58f));
        }
    }
}
