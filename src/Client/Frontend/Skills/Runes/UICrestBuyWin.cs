/*
 * Shows one rune for sale and buys it on request. Open only passes the context's paras to the
 * script's ShowBuyInfo; the picture, texts and button are filled once ShowOffer gets a rune, which
 * it keeps in _rune. Purchase sends that rune's id, and the reply goes to ShowPurchase, which
 * leaves the window, has the current screen update and shows the gifts.
 */
using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>Offers a rune. Its script hands the offer back.</summary>
[NeedsTweens("BuyCrestWinIn", "BuyCrestWinColIn", "BuyCrestWinOut", "BuyCrestWinColOut")]
public sealed class UICrestBuyWin : KoWINUIBehaviour
{
    public LuaTarget luaTarget = null!;
    public DrawingView Icon = null!;
    public Label Name = null!;
    public Label Words = null!;

    /// <summary>Says why it is not for sale.</summary>
    public Label Note = null!;
    public Button Buy = null!;

    private RuneBaseData? _rune;

    public override void Open()
    {
        base.Open();
        luaTarget.InvokeLuaMethod("ShowBuyInfo", (context as UICrestBuyWinContext)?.paras);
    }

    public override void PlayOpenAni() => CommonFunc.RestartTweenPair("BuyCrestWinIn", "BuyCrestWinColIn");

    public override void PlayCloseAni() => CommonFunc.RestartTweenPair("BuyCrestWinOut", "BuyCrestWinColOut");

    public void ShowOffer(RuneBaseData? rune)
    {
        _rune = rune;
        // With null the former picture and texts stay, but Purchase then does nothing.
        if (rune is null)
        {
            return;
        }

        AssetBundleLoader.LoadSprite(RuneSlot.PictureOf(rune.type), Icon);
        RuneInfo.Describe(rune.id, Name, Words);
        // Owning goes before the level. For a rune of level 10, an account at 9 gets the note and
        // no button, one at 10 the button and no note.
        Note.Text = RuneDataManager.Owns(rune.id) ? Localization.Localize("RUNES_KEPT")
            : rune.level > UsersDataManager.instance.playUserData.level
                ? string.Format(Localization.Localize("RUNES_FROM"), rune.level)
                : "";
        Note.Object.Active = Note.Text.Length > 0;
        Buy.Object.Active = Note.Text.Length == 0;
        Buy.Text = $"[:coin] {rune.price}";
    }

    public void Purchase()
    {
        if (_rune is not null)
        {
            Ask(Http.BuyShopRune(Sid, _rune.id), ShowPurchase, asker: Buy);
        }
    }

    private void ShowPurchase(JToken detail)
    {
        Back();
        UIContextMgr.NotifyCurrentUIUpdate();
        Utile.ShowGifts(detail);
    }
}
