using Sideline;

/// <summary>Lets a club change what it tells its members.</summary>
[NeedsTweens("ChangeClubNoticeWinIn", "ChangeClubNoticeWinColIn", "ChangeClubNoticeWinOut", "ChangeClubNoticeWinColOut")]
public sealed class GameChangeClubNoticeWin : ClubWindow
{
    public GameChangeClubNoticeWinContext? ccontext => context as GameChangeClubNoticeWinContext;

    protected override string Tweens => "ChangeClubNoticeWin";

    protected override object? Handed => ccontext?.Notice;
}
