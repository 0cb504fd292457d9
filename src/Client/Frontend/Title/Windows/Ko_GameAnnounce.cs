using Sideline;

/// <summary>Shows the server's announcement.</summary>
[NeedsTweens("GameAnnouncePanelOut", "GameAnnouncePanelColOut")]
public sealed class Ko_GameAnnounce : KoWINUIBehaviour
{
    public Label announceLabel = null!;
    public LuaTarget luatarget = null!;

    /// <inheritdoc/>
    public override void Open()
    {
        base.Open();
        luatarget.InvokeLuaAction("Open");
    }

    /// <summary>Shows the words that the server last sent.</summary>
    public void ShowGameAnnounce()
        => announceLabel.Text = PublicGameData.notice is { Length: > 0 } notice
            ? notice
            : Localization.Localize("TITLE_NO_NEWS");

    /// <summary>Closes it, and lets the title go on.</summary>
    public void OnClose()
    {
        KoPOPWINMgr.ClosePOPWIN(context ?? new Ko_GameAnnounceContext(), () =>
        {
            if (ZanraGame_Title.instance is { Object.ActiveInScene: true } title)
            {
                title.CloseNotice();
            }
        });
        CommonFunc.RestartTweenPair("GameAnnouncePanelOut", "GameAnnouncePanelColOut");
    }
}
