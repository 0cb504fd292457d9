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
        Opens.Text = Utile.Listed(LevelNews.With(row.level));
        if (ExpDataManager.instance.GetLevelUpRewardByLevel(row.level) is { } reward)
        {
            Gift.SetData(reward);
        }
    }
}
