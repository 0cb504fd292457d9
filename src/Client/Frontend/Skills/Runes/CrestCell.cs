using Sideline;

/// <summary>A rune that is sold.</summary>
public sealed class CrestCell : ScrollableCell<RuneBaseData>
{
    public DrawingView Icon = null!;
    public Label Name = null!;
    public Label Words = null!;

    /// <summary>What it costs, or why it is not for sale.</summary>
    public Label Price = null!;

    /// <summary>It was clicked.</summary>
    public void Press() => KoPOPWINMgr.ShowPOPWin(new UICrestBuyWinContext(Item));

    protected override void Show(RuneBaseData rune)
    {
        AssetBundleLoader.LoadSprite(RuneSlot.PictureOf(rune.type), Icon);
        RuneInfo.Describe(rune.id, Name, Words);
        Price.Text = RuneDataManager.Owns(rune.id) ? Localization.Localize("RUNES_YOURS")
            : rune.level > UsersDataManager.instance.playUserData.level
                ? $"[:lock] {string.Format(Localization.Localize("LOBBY_LEVEL"), rune.level)}"
                : $"[:coin] {rune.price}";
    }
}
