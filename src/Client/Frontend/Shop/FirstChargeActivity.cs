/// <summary>The offer for the first purchase. The lobby's character makes room for it, and its entry on the main screen.</summary>
public sealed class FirstChargeActivity : KoWINUIBehaviour
{
    public void OnClose()
    {
        Back();
        ZanraGame_Main.instance?.SetFirstPayActive();
        ZanraGame_Main.instance?.RefreshLobbyPlayer();
    }
}
