namespace Zanra;

/// <content>The authority's answer to the question who marks whom.</content>
public sealed partial class CharacterManager
{
    public void HandleMarkCheck(uint charID, bool isServer, Mark_Check markpkt)
    {
        if (Character.GetByID(markpkt.marktargetcharID) is not { } target)
        {
            return;
        }

        // Also when it comes too late, and whoever asked attacks by now.
        Character? asker = Character.GetByID(charID);
        asker?.stat.m_bOnServerMarkCheck = false;
        if (asker != null && asker == Character.user)
        {
            asker.mark.UpdateCircularSectorColor(markpkt.marksuccess);
        }

        if (!markpkt.marksuccess)
        {
            return;
        }

        if (target == Character.user)
        {
            SetMarkers(target, markpkt.markcharID);
            target.mark.characterListMark.Clear();
            foreach (uint marker in markpkt.markcharID)
            {
                if (Character.GetByID(marker) is { } character)
                {
                    target.mark.characterListMark.Add(character);
                }
            }
        }
        else if (!UserIsAttackTeam())
        {
            SetMarkers(target, markpkt.markcharID);
            if (asker != null && markpkt.markcharID.Contains(charID))
            {
                Mark(asker, target);
            }
        }
    }

    private static void SetMarkers(Character target, List<uint> markers)
    {
        target.mark.markCharacterIDList.Clear();
        target.mark.markCharacterIDList.AddRange(markers);
    }

    private static void Mark(Character marker, Character target)
    {
        marker.mark.MarkTargetList.Clear();
        marker.mark.MarkTargetList.Add(target);
    }
}
