using Sideline;

/// <summary>Opens what waits for its feature, and plays its scripts.</summary>
public sealed class ClosedTour : Component
{
    public void OpenCrest() => KoPOPWINMgr.ShowPOPWin(new GameCrestSlotResolvedContext());

    public void OpenCards() => Utile.OpenCard();
}
