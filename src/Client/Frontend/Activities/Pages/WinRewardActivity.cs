using Sideline;

/// <summary>What the season's best by wins will get.</summary>
public sealed class WinRewardActivity : Component
{
    /// <summary>The cell that is copied.</summary>
    public WinRewardSlot rewardSlot = null!;
    public Place uiGrid = null!;

    /// <summary>The bands, from the best.</summary>
    public List<int> rankList = [];

    public void ShowRewardActivity()
    {
        UpdateUI();
        Object.Active = true;
    }

    public void UpdateUI()
    {
        if (rankList.Count == 0)
        {
            rankList.AddRange(Enumerable.Range(1, PublicGameData.WinRewardTotal));
        }

        Utile.AddGridChild(
            uiGrid, rewardSlot, rankList, (band, cell) => cell.SetData(band, PublicGameData.WinRewardTotal),
            needChangeDelta: true, isNeedAnimation: true);
    }

    /// <summary>Shows where the player stands.</summary>
    public void OnShowWinRank() => KoPOPWINMgr.ShowPOPWin(new WinRankContext());

    public void OnClose() => Object.Active = false;
}
