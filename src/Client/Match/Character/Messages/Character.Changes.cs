/*
 * Applies new stats, skill levels and helper data to a player who already exists.
 */
namespace Zanra;

/// <content>The authority changes what a player is capable of while he plays.</content>
public sealed partial class Character
{
    public void ChangeStat(Mento_ChangeStat packet)
    {
        if (packet.stat != null)
        {
            stat.SetStat(packet.stat);
        }
    }

    public void ChangeHelper(Debug_MentoPacket packet)
    {
        foreach (SkillInfo info in packet.skillinfos)
        {
            // Skills he has no action for are passed over, and the animation inventory is reset
            // only where the level really differs, after the new level is in place.
            if (GetZanraBehaviour((CharacterBehaviour.ID)info.id) is { } action && action.level != info.level)
            {
                action.level = info.level;
                action.ResetSetAnimationInventory();
            }
        }

        helper.SetHelperData(
            [.. packet.mentor_list.Select(id => (int)id)], packet.skillinfos, packet.runeinfos, [], [], []);
    }
}
