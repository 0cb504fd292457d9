using Sideline;

/// <summary>Lets a club change what it tells its members.</summary>
[NeedsTweens("ChangeClubNoticeWinIn", "ChangeClubNoticeWinColIn", "ChangeClubNoticeWinOut", "ChangeClubNoticeWinColOut")]
public sealed class GameChangeClubNoticeWin : ClubWindow
{
    public InputField Words = null!;
    public Touchable SaveButton = null!;

    public GameChangeClubNoticeWinContext? ccontext => context as GameChangeClubNoticeWinContext;

    protected override string Tweens => "ChangeClubNoticeWin";

    protected override object? Handed => ccontext?.Notice;

    /// <summary>Begins with what the club tells them now.</summary>
    public void Begin(string? notice)
    {
        Words.Text = notice ?? "";
        Engine.Current.Focus.Give(Words.Touch);
    }

    /// <summary>The words stay here until the club has them.</summary>
    public void Save()
    {
        if (MayBeSaid(Words.Text))
        {
            Ask(
                Http.ModifyGuildInfo(Sid, Words.Text, 0, int.MinValue, null, callBack: ccontext?.OK),
                Finish,
                SaveButton);
        }
    }

    public void Cancel()
    {
        Action? cancelled = ccontext?.Cancel;
        Back();
        cancelled?.Invoke();
    }
}
