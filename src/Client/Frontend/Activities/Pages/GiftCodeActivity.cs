/*
 * Sends the typed code with the account's sid. The reply's handler shows the gifts and empties the
 * field, as opening the page does.
 */
using Sideline;

/// <summary>Takes codes for gifts.</summary>
public sealed class GiftCodeActivity : ActivityPage
{
    public InputField GiftCodeInput = null!;
    public Touchable OkButton = null!;

    public void ShowGiftCode()
    {
        Appear();
        GiftCodeInput.Text = "";
        Engine.Current.Focus.Give(GiftCodeInput.Touch);
    }

    public void OnInputCode()
    {
        if (GiftCodeInput.Text.Length == 0)
        {
            KoPOPWindowUI.instance.ShowOk(Localization.Localize("InputError1"), Object);
            return;
        }

        // The trimmed code is written back, so a field of blanks, which passes the check above, is
        // emptied and ends in the toast below.
        string code = GiftCodeInput.Text = GiftCodeInput.Text.Trim();
        if (code.Length == 0)
        {
            KoGameMainUIStart.Toast("checkillChar");
            return;
        }

        View.Of(this)?.Ask(
            HttpModule.instance.UseGift(UsersDataManager.instance.playUserData.sid, code),
            detail =>
            {
                Utile.ShowGifts(detail);
                GiftCodeInput.Text = "";
            },
            OkButton);
    }
}
