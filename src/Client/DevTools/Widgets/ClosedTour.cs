using Sideline;

/// <summary>Opens what waits for its feature, and plays its scripts.</summary>
public sealed class ClosedTour : Component
{
    public void OpenClub() => UIContextMgr.Push(new GameClubContext());

    public void OpenCrests() => UIContextMgr.Push(new GameCrestContext());

    public void OpenEmblem() => KoPOPWINMgr.ShowPOPWin(new GameChangeClubIconContext("ball"));

    public void OpenNews()
        => KoPOPWINMgr.ShowPOPWin(new GameChangeClubNoticeWinContext(Localization.Localize("MARQUEE_TRIAL_1")));

    public void OpenDivision() => KoPOPWINMgr.ShowPOPWin(new GameClubRankListWinContext(12));

    public void OpenCrest() => KoPOPWINMgr.ShowPOPWin(new GameCrestSlotResolvedContext());

    public void OpenCards() => Utile.OpenCard();
}
