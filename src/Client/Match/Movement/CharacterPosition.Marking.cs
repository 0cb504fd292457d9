using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Whom the user's player is to mark, and the red sector that tells him.</content>
public sealed partial class CharacterPosition
{
    /// <summary>The nearest opponent at the last choice in a network match.</summary>
    public Character? markCharacter;

    /// <summary>The farthest opponent at the last choice in a network match.</summary>
    public Character? markCharacterMaxdis;

    public float fMinDist = OutOfReach;
    public float fMaxDist;

    private const float OutOfReach = 1000;

    /// <summary>Two opponents are equally near.</summary>
    private bool targetCenter;

    /// <summary>
    /// Chooses the nearest opponent in a network match, else the one who has the same place in his team.
    /// </summary>
    public void SetTarget()
    {
        if (!GameModeHelper.singlePlay)
        {
            MarkNearest();
        }
        else if (!character.IsAttackTeam() && Counterpart() is { } opponent)
        {
            character.markCharacter_single?.mark.OrNull()?.SetActiveCircularSector(false);
            character.markCharacter_single = opponent;
            opponent.mark.OrNull()?.ShowAsAssigned();
        }
    }

    private static void Highlight(Character? opponent)
    {
        if (opponent.OrNull() is { } marked && marked.mark.OrNull() is { } mark)
        {
            mark.MarkTargetList.Clear();
            mark.MarkTargetList.Add(marked);
            mark.ShowAsAssigned();
        }
    }

    /// <summary>The opponent who stands in the same place of his team's formation.</summary>
    public Character? Counterpart()
    {
        Dictionary<Character, int> places = CharacterManager.Current.positionIndexDictionary;
        Character? counterpart = null;
        foreach ((Character other, int place) in places.TryGetValue(character, out int own) ? places : [])
        {
            counterpart = place == own && other.team != character.team ? other : counterpart;
        }

        return counterpart;
    }

    private void MarkNearest()
    {
        if (character.mark.OrNull() is { } mark)
        {
            mark.characterListMark.Clear();
            mark.markCharacterIDList.Clear();
            mark.MarkTargetList.Clear();
        }

        uint previous = character.m_uDefenceTargetID;
        bool isObserving = GameManager.Current.m_bMyObserverMode;
        MeasureOpponents(
            isObserving ? Character.GetByID(CharacterManager.Current.m_uObserverTargetID) : Character.user);
        bool defends = Character.user?.IsAttackTeam() == false;
        if (defends && !isObserving)
        {
            // Between two equally near ones stands the third.
            Character? chosen = targetCenter ? markCharacterMaxdis : markCharacter;
            character.m_uDefenceTargetID = chosen?.charID ?? previous;
            Highlight(chosen);
        }

        if (defends && previous != character.m_uDefenceTargetID)
        {
            Character.GetByID(previous).OrNull()?.mark.OrNull()?.SetActiveCircularSector(false);
        }

        character.stat.m_bOnServerMarkCheck = false;
        targetCenter = false;
    }

    private void MeasureOpponents(Character? from)
    {
        fMaxDist = 0;
        fMinDist = OutOfReach;
        foreach (Character opponent in Character.GetAwayTeam())
        {
            float distance = from == null ? 0 : Vector3.Distance(from.position, opponent.position);
            if (distance > fMaxDist || markCharacterMaxdis == null)
            {
                (fMaxDist, markCharacterMaxdis) = (distance, opponent);
            }

            targetCenter |= distance == fMinDist;
            if (distance < fMinDist)
            {
                (fMinDist, markCharacter) = (distance, opponent);
                character.m_uDefenceTargetID = opponent.charID;
            }
        }
    }
}
