using Sideline;

/// <summary>Says when an activity begins, once it runs today.</summary>
public sealed class ActivityTip : Component
{
    /// <summary>The hours in which every match pays double.</summary>
    public const int DoubleHours = 11;

    private const int Running = 1;

    public Label tipLabel = null!;

    public void SetActivity(int activity)
    {
        if (KoGameMainUIStart.Instance is not { } lobby)
        {
            return;
        }

        string start = lobby.CheckStringLuaFunction("GetActivityStart", activity);
        tipLabel.Text = string.Format(Localization.Localize("RookieModeTip"), $"<color=#BEF9CE>{start}</color>");
        if (lobby.CheckIntLuaFunction("CheckActivityStatus", activity) == Running && !Object.Active)
        {
            Object.Active = true;
            CommonFunc.TweenRestartById("ActivityTipIn");
        }
    }
}
