using Sideline;

/// <summary>The best that somebody has ever done.</summary>
public sealed class BattleRecordPanel : Component
{
    public Label mvpNum = null!;
    public DrawingView rankRecordIcon = null!;
    public DrawingView rankRecordNumImg = null!;
    public SceneObject rankRecordLock = null!;
    public Label winStreak = null!;
    public Label rankWinStreak = null!;

    /// <summary>The highest level in the regular season.</summary>
    public Label regularRecord = null!;

    public void UpdateUI(TeamUserData profile)
    {
        mvpNum.Text = $"{profile.MVPNum}";
        rankRecordLock.Active = profile.maxStage == 0;
        CommonFunc.ChangeLargeRankIcon(
            rankRecordIcon, rankRecordNumImg, DivisionDataManager.instance.GetDivisionDataByStage(profile.maxStage));
        (winStreak.Text, rankWinStreak.Text) = ($"{profile.max3v3StayWin}", $"{profile.maxRankStayWin}");
        regularRecord.Text = $"{profile.maxRegular}";
    }
}
