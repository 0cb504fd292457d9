using Sideline;

namespace Zanra;

/// <content>Watching somebody else's match.</content>
public sealed partial class CharacterManager
{
    /// <summary>The user's own number as a spectator.</summary>
    public uint m_uMyObserverUID;

    /// <summary>The ID of the player whom the observer came to watch.</summary>
    public uint m_uMainObserverID;

    public string? m_StrMainObserverName;
    public int m_nMainObserverTeam;
    public int m_nMainObserverOpponentTeam;

    /// <summary>The ID of the player whom the observer follows now.</summary>
    public uint m_uObserverTargetID;

    public string? m_StrObserverTargetName;
    public int m_nObserverTargetTeam;
    public int m_nObserverTargetOpponentTeam;

    public void SetObserverTarget(uint charID)
    {
        if (charID == 0 || !GameManager.Current.m_bMyObserverMode)
        {
            return;
        }

        if (charID != m_uObserverTargetID)
        {
            ArcadeTargetInfo.cameraMovement?.EndEarly();
        }

        m_uObserverTargetID = charID;
        if (Character.GetByID(charID) is { } target)
        {
            m_StrObserverTargetName = target.nickName;
            m_nObserverTargetTeam = target.team;
            m_nObserverTargetOpponentTeam = target.opponentTeam;
            CameraManager.Instance?.SetViewTarget(target);
            foreach (Character character in GetAll())
            {
                // The sign of the AI is for those whose side one is on, and this side may be new.
                GetUICharacter(character.charID)?.SetAIControl(character.isAI && character.team == target.team);
            }
        }
    }

    private void Watch(CharacterInfo info)
    {
        m_uMainObserverID = m_uObserverTargetID = info.charID;
        m_StrMainObserverName = m_StrObserverTargetName = info.nickName;
        m_nMainObserverTeam = m_nObserverTargetTeam = (int)info.team;
        m_nMainObserverOpponentTeam = m_nObserverTargetOpponentTeam = Character.OpponentTeam((int)info.team);
    }
}
