/*
 * Runs the renaming dialog: ChangeName opens it with an empty field and the card counts, and
 * OnChangeUserName checks the input and sends the request. The reply comes back to
 * OnSuccessChangeUserName, which refreshes the places that show the name and closes the dialog.
 * The account's own data supplies the counts and the new name throughout.
 */
using Sideline;

/// <summary>Takes another name for the account, beside the number of its rename cards.</summary>
public sealed class ChangeUserName : Component
{
    public InputField newNameInput = null!;
    public Label changeNameCardLabel = null!;
    public Label needNameCardLabel = null!;
    public Touchable OkBtn = null!;

    /// <summary>
    /// The input check gets this by reference and can change it between keystrokes, so it is
    /// emptied together with the field on opening.
    /// </summary>
    private string _accepted = "";

    private static UsersDataManager Account => UsersDataManager.instance;

    public void ChangeName()
    {
        Object.Active = true;
        newNameInput.Text = _accepted = "";
        changeNameCardLabel.Text = string.Format(Localization.Localize("USERINFO21"), Account.playUserData.nameCard);
        needNameCardLabel.Text = string.Format(Localization.Localize("USERINFO22"), Account.needNameCard);
        Engine.Current.Focus.Give(newNameInput.Touch);
    }

    public void OnCheckNameInput() => NameRoom.Keep(newNameInput, newNameInput.Text, ref _accepted);

    public void OnChangeUserName()
    {
        // Cards are checked before the text, so a user with too few hears of that even when the
        // field is empty.
        if (Account.playUserData.nameCard < Account.needNameCard)
        {
            KoPOPWindowUI.instance.ShowOk(Localization.Localize("USERINFO23"), Object);
        }
        else if (newNameInput.Text.Trim().Length == 0)
        {
            KoPOPWindowUI.instance.ShowOk(Localization.Localize("USERINFO1"), Object);
        }
        else if (CommonFunc.CheckGreenWord(newNameInput.Text))
        {
            // A name that fails the word check sends nothing from here; one that passes is still
            // put to NameRoom, and the request is made only in its callback.
            NameRoom.Confirm(newNameInput, () => View.Of(this)?.Ask(
                HttpModule.instance.ChangeUserName(
                    Account.playUserData.sid, newNameInput.Text.Trim(), callBack: OnSuccessChangeUserName),
                asker: OkBtn));
        }
    }

    public void OnSuccessChangeUserName(string reply)
    {
        // Goes first, because the steps below read the card count and the name from the account.
        UsersDataManager.OnSuccessChangeUserName(reply);
        Account.SetInBag(Reward.NameCard, Account.playUserData.nameCard);
        TopMain.NotifyTopMainUpdate();
        ZanraGame_Main.instance?.myUserInfo?.userName.Text = Markup.Plain(Account.playUserData.userName);
        KoPOPWindowUI.instance.ShowOk(Localization.Localize("USERINFO20"), Object);
        CloseObj();
        ZanraGameFriend.instance?.ShowOwnCard();
    }

    public void CloseObj()
    {
        newNameInput.Text = "";
        Object.Active = false;
    }
}
