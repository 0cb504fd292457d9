using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>What the authority says about the ball's owner, drive-ins and gauges.</content>
public sealed partial class CharacterManager
{
    /// <summary>Lets the ball's new owner dribble, and whoever was shown with it let go.</summary>
    public void HandleOwnballNotice(OwnballNotice ownballpkt)
    {
        CheckStealReaction(ownballpkt.charID);
        if (Character.GetByID(ownballpkt.charID) is { server: true } owner
            && (GameManager.Current.m_bIsReconnection || owner.state.behaviour == ID.CharacterMove))
        {
            owner.m_bDribbleSet = true;
            owner.skill.ProcessZanraTransition(ID.Dribble, false);
        }
    }

    /// <summary>The first copy of a player that still holds the ball lets go of it.</summary>
    public void CheckStealReaction(uint uOwnedCharID)
    {
        foreach (Character character in allCharacters)
        {
            if (!character.server && character.state.behaviour == ID.Keep && character.charID != uOwnedCharID)
            {
                character.skill.ProcessZanraTransition(ID.CharacterMove, false);
                return;
            }
        }
    }

    /// <summary>The server holds drive-ins back; the message only has to name somebody who exists.</summary>
    public void DriveinCoolTime(DriveinCoolTimePacket drivein_cooltimepacket)
    {
        if (Character.GetByID(drivein_cooltimepacket.CharID) != null && Viewer.Watched is { server: true } character)
        {
            character.m_serverDrivein_coolTime = true;
        }
    }

    /// <summary>Shows over a team-mate's head that his special move is ready. The user knows his own.</summary>
    public void SetVimorAlarmActive(bool value, uint charId)
    {
        if (Character.GetByID(charId) is { } character && character != Viewer.Watched)
        {
            character.uiObject?.vimorAlarm?.Active = value && character.team == Viewer.Team;
        }
    }

    /// <summary>Notes what the server gave the gauge of the user, or of the player whom he follows.</summary>
    public void VimorGage(VimorGagePacket vimorgage)
    {
        if (Viewer.Watched is { charType: CharacterType.USER_ORIGINAL } character && character.charID == vimorgage.CharID)
        {
            character.m_vimorGageRecoveryValue = vimorgage.Gage;
            character.m_vimorActionGageRecoveryValue = vimorgage.ActionGage;
        }
    }
}
