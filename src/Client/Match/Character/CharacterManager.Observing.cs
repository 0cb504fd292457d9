namespace Zanra;

/// <content>Watching somebody else's match.</content>
public sealed partial class CharacterManager
{
    public uint m_uMyObserverUID;
    public uint m_uMainObserverID;
    public string? m_StrMainObserverName;
    public int m_nMainObserverTeam;
    public int m_nMainObserverOpponentTeam;
    public uint m_uObserverTargetID;
    public string? m_StrObserverTargetName;
    public int m_nObserverTargetTeam;
    public int m_nObserverTargetOpponentTeam;
    public bool m_bMainObserverScoreboardChange;

    public void SetObserverTarget(uint charID) => throw new NotImplementedException();
}
