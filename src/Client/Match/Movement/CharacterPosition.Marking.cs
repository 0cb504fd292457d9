using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Whom the player is to mark.</content>
public sealed partial class CharacterPosition
{
    /// <summary>
    /// Chooses the man, once all stand in their places: the nearest opponent in a network match, else the one who has the
    /// same place in his team. The floor marks show the user his own.
    /// </summary>
    public void SetTarget()
    {
        Character? chosen = GameModeHelper.singlePlay
            ? character.IsAttackTeam() ? null : Counterpart()
            : Nearest();
        character.m_uDefenceTargetID = chosen?.charID ?? character.m_uDefenceTargetID;

        // Who watches him goes by his record, which still names whom he guarded last.
        character.state.markTarget = character.m_uDefenceTargetID;
        if (character.mark.OrNull() is { } mark)
        {
            mark.characterListMark.Clear();
            mark.markCharacterIDList.Clear();
            mark.MarkTargetList.Clear();
        }

        character.stat.m_bOnServerMarkCheck = false;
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

    /// <summary>The AI may have marked anybody meanwhile, or nobody.</summary>
    private void OnUserChanged(bool isUsers)
    {
        if (isUsers)
        {
            SetTarget();
        }
    }

    /// <summary>The nearest opponent. Between two equally near ones stands the third, who is the farthest.</summary>
    private Character? Nearest()
    {
        (Character? nearest, float shortest) = (null, float.MaxValue);
        (Character? farthest, float longest) = (null, -1);
        bool isTie = false;
        foreach (Character opponent in Character.GetAllByTeam(character.opponentTeam))
        {
            float distance = Vector3.Distance(character.position, opponent.position);
            if (distance > longest)
            {
                (farthest, longest) = (opponent, distance);
            }

            if (distance <= shortest)
            {
                isTie = distance == shortest;
                (nearest, shortest) = (opponent, distance);
            }
        }

        return isTie ? farthest : nearest;
    }
}
