using Sideline;

/// <summary>The rewards of a newcomer's first days, a card for each.</summary>
public sealed class GameProfitLogin : KoWINUIBehaviour
{
    public Place Days = null!;
    public ProfitLoginSlot Day = null!;

    public override void Refresh()
        => Ask(Http.CommonAccess("GetLoginRewardInfo", "{}"), detail =>
        {
            GameProfitLoginCtrl.Read(detail);
            Utile.AddChild(
                Days.Transform, Day, GameProfitLoginCtrl.profitLoginList,
                (ProfigLoginDto day, ProfitLoginSlot card) => card.Show(day, Take));
        });

    /// <summary>What the close button calls. The lobby's character was hidden meanwhile.</summary>
    public void OnCloseWindow()
    {
        Back();
        if (UIContextMgr.GetCurrentUIContext() is ZanraGame_MainContext)
        {
            ZanraGame_Main.instance?.RefreshLobbyPlayer();
        }
    }

    private void Take(int id, Component asker) => Ask(
        Http.CommonAccess("ReceiveLoginReward", $$"""{"id":{{id}}}"""),
        detail =>
        {
            Utile.ShowGifts(detail);
            Refresh();
        },
        asker);
}
