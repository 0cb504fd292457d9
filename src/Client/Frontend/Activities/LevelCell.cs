using Sideline;

/// <summary>A level that the account has yet to reach: how far it has come, what it gets, and what opens.</summary>
public sealed class LevelCell : ScrollableCell<ExpData>
{
    public Label Name = null!;
    public Label Figures = null!;
    public Bar Progress = null!;
    public Label Opens = null!;
    public NewRewardItem Gift = null!;

    protected override void Show(ExpData row)
    {
        int exp = UsersDataManager.instance.playUserData.exp;
        Name.Text = string.Format(Localization.Localize("LOBBY_LEVEL"), row.level);
        Figures.Text = $"{exp:N0} / {row.exp:N0}";
        Progress.Value = (float)exp / row.exp;
        Opens.Text = Utile.Listed(OpenedBy(row.level).Select(Localization.Localize));
        if (ExpDataManager.instance.GetLevelUpRewardByLevel(row.level) is { } reward)
        {
            Gift.SetData(reward);
        }
    }

    /// <summary>What can be reached from a level on, as keys of the texts.</summary>
    private static IEnumerable<string> OpenedBy(int level)
    {
        LevelUpUnlockData opened = ExpDataManager.instance.levelUpUnlockList[level - 1];
        return
        [
            .. ZanraGame_Main.DoorsOf(level),
            .. opened.unlockedfunction.Length > 0 ? ["LEVELS_LADDER"] : Array.Empty<string>(),
            .. Enumerable.Repeat("LEVELS_SLOT", opened.unlockedcrestslot),
            .. opened.unlockedmentor.Split('|', StringSplitOptions.RemoveEmptyEntries),
        ];
    }
}
