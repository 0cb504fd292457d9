/*
 * Fills one lobby window from the context it was opened with and reports the player's answer back
 * to that context. Open casts and keeps the context, writes the texts, and has Show switch buttons
 * and panels by the context's type. The click methods then leave through Back and call the
 * matching delegate, and agreement can also call a Lua function. Until Open has met a
 * PopBackpackWinWContext, the clicks only go back.
 */
using Sideline;

/// <summary>The lobby's message in five looks: a question, news, a hint that leads to the shop, or a purchase.</summary>
[NeedsTweens("BackPopWinIn", "BackPopWinColIn", "BackPopWinOut", "BackPopWinColOut")]
public sealed class PopBackpackWin : KoWINUIBehaviour
{
    public enum PopBackpackWinType
    {
        win = 0,
        anounce = 1,
        promotion = 2,
        hint = 3,
        crest = 4,
    }

    public Label txt_Message = null!;
    public Label txt_title = null!;

    /// <summary>The words on both buttons that agree.</summary>
    public List<Label> txt_Ok = [];
    public SceneObject btn_centerOK = null!;
    public SceneObject btn_OK = null!;
    public SceneObject btn_Cancel = null!;
    public SceneObject btn_Close = null!;
    public SceneObject promotion_icon = null!;

    /// <summary>What is bought, with or without a price.</summary>
    public SceneObject obj_Crest = null!;
    public Label txt_crest_des1 = null!;
    public Label txt_crest_des2 = null!;
    public SceneObject obj_crest_price = null!;
    public Label txt_crest_price = null!;

    private PopBackpackWinWContext? wcontext;

    public override void Open()
    {
        base.Open();
        wcontext = context as PopBackpackWinWContext;
        if (wcontext is null)
        {
            return;
        }

        txt_Message.Text = wcontext.msg;
        if (!string.IsNullOrEmpty(wcontext.title))
        {
            txt_title.Text = wcontext.title;
        }

        // Must follow the message, because Show copies the text of txt_Message into both crest
        // labels.
        Show(wcontext.type);
        bool leadsToShop = wcontext.type is PopBackpackWinType.hint or PopBackpackWinType.crest;
        // The caller's words win; without them a hint or crest gets GoToRecharge and the other
        // types get fe_popWindow_OKBtn.
        string ok = !string.IsNullOrEmpty(wcontext.ok_string) ? wcontext.ok_string
            : Localization.Localize(leadsToShop ? "GoToRecharge" : "fe_popWindow_OKBtn");
        txt_Ok.ForEach(label => label.Text = ok);
    }

    public override void PlayOpenAni()
    {
        CommonFunc.TweenRestartById("BackPopWinIn");
        CommonFunc.TweenRestartById("BackPopWinColIn");
    }

    public override void PlayCloseAni()
    {
        CommonFunc.TweenRestartById("BackPopWinOut");
        CommonFunc.TweenRestartById("BackPopWinColOut");
    }

    public void OnClickOK()
    {
        // Held in a local so that the delegate and the script come from one context, even if
        // wcontext changes meanwhile.
        PopBackpackWinWContext? answered = wcontext;
        Back();
        answered?.OK?.Invoke();
        if (answered?.lua_Ok is { } script)
        {
            // Cleared before the call, so that a second click finds no script and cannot reach a
            // disposed one.
            answered.lua_Ok = null;
            script.Call();
            script.Dispose();
        }
    }

    public void OnClickCancel()
    {
        Back();
        wcontext?.Cancel?.Invoke();
    }

    public void OnclickClose()
    {
        Back();
        wcontext?.Close?.Invoke();
    }

    private void Show(PopBackpackWinType type)
    {
        bool isCrest = type == PopBackpackWinType.crest;
        // A missing context compares as false, and so does a price of zero: a crest at 30 shows
        // des1 and the price, one at 0 shows des2 alone.
        bool hasPrice = wcontext?.price > 0;
        // Each named type lights one set of buttons: the pair, the centre one or the close button.
        btn_OK.Active = btn_Cancel.Active
            = type is PopBackpackWinType.win or PopBackpackWinType.hint or PopBackpackWinType.crest;
        btn_centerOK.Active = promotion_icon.Active = type == PopBackpackWinType.promotion;
        btn_Close.Active = type == PopBackpackWinType.anounce;
        txt_Message.Object.Active = !isCrest;
        obj_Crest.Active = isCrest;
        txt_crest_des1.Text = txt_crest_des2.Text = txt_Message.Text;
        txt_crest_price.Text = $"{wcontext?.price}";
        txt_crest_des1.Object.Active = obj_crest_price.Active = hasPrice;
        txt_crest_des2.Object.Active = !hasPrice;
    }
}
