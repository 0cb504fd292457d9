using Sideline;

/// <summary>The badges that say that matches give twice the coins or twice the experience, and for how long.</summary>
public sealed class DoubleProperty : Component
{
    public SceneObject CoinBadge = null!;
    public SceneObject ExpBadge = null!;

    /// <summary>The tip that says how long they last.</summary>
    public SceneObject Info = null!;
    public Label InfoLabel = null!;

    private static long Now => UsersDataManager.now_dt;

    /// <summary>Shows the badges that the account has, and with them the tip if it is asked for.</summary>
    public void ShowDouble(bool showInfo)
    {
        string coins = Describe("DoubleCoin", UsersDataManager.double_coint_count, UsersDataManager.double_coint_dt);
        string experience = Describe("DoubleExp", UsersDataManager.double_exp_count, UsersDataManager.double_exp_dt);
        CoinBadge.Active = coins.Length > 0 || DoubleHours.AreNow;
        ExpBadge.Active = experience.Length > 0 || DoubleHours.AreNow;
        Object.Active = CoinBadge.Active || ExpBadge.Active;
        InfoLabel.Text = DoubleHours.AreNow ? DoubleHours.Describe() : $"{coins}\n{experience}".Trim();
        Info.Active = showInfo;
    }

    /// <summary>A badge was clicked.</summary>
    public void ToggleInfo() => ShowDouble(!Info.Active);

    public void OnCloseInfo() => Info.Active = false;

    private static string Describe(string key, int matches, long until)
        => until > Now ? Utile.Told(Localization.Localize(key), TimeManager.GetSingleTime((int)(until - Now)))
        : matches > 0 ? Utile.Told(Utile.Matches(matches), Localization.Localize(key))
        : "";
}
