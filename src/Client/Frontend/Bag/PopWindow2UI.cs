/*
 * Runs one shared message box that callers reach through instance and reuse for each message.
 * Show, ShowAnnounce and ShowChangeName store the callbacks, pick the normal or the name panel,
 * and turn on rootCamera. The buttons end in Answer, which takes one stored callback, hides the
 * box and calls it; only agreeing to a name first passes a length check, NameRoom and HttpModule.
 * Because the box is shared, a new call replaces whatever is on view.
 */
using Sideline;

/// <summary>The lobby's second box: a question, news, or another name for the account.</summary>
public sealed class PopWindow2UI : Component
{
    private const string TemplatePath = "assets/zanralobby/res/prefab/popwin/popwinii/PopWindow2UI.prefab";

    private static PopWindow2UI? instance_;

    /// <summary>What is active exactly while the box is seen.</summary>
    public SceneObject rootCamera = null!;
    public Label txt_Message = null!;
    public Label txt_title = null!;
    public SceneObject btn_OK = null!;
    public SceneObject btn_Cancel = null!;
    public SceneObject btn_Close = null!;
    public SceneObject msg_icon = null!;
    public SceneObject anounce_icon = null!;
    public SceneObject obj_NormalWin = null!;
    public SceneObject obj_ChangeWin = null!;
    public InputField infd_nameField = null!;

    private Action? OK;
    private Action? Cancel;
    private Action? Close;
    private Action? ChangeNameOK;
    private Action? ChangeNameCancel;

    /// <summary>The last name that was short enough.</summary>
    private string inputValue = "";

    /// <summary>The box; hidden when it is new.</summary>
    public static PopWindow2UI instance
    {
        get
        {
            // A box already in the scene is preferred to a copy of the template. It is hidden only
            // when first obtained, so reading instance later leaves an open box open.
            if (instance_ == null)
            {
                instance_ = Scene.Find<PopWindow2UI>() ?? AssetBundleLoader.Copy<PopWindow2UI>(TemplatePath);
                instance_.rootCamera.Active = false;
            }

            return instance_;
        }
    }

    public void Show(string message, string title, Action? ok, Action? cancel)
    {
        (OK, Cancel) = (ok, cancel);
        ShowNormal(message, title, isNews: false);
    }

    public void ShowAnnounce(string message, string title, Action? close)
    {
        Close = close;
        ShowNormal(message, title, isNews: true);
    }

    /// <summary>Asks for another name, and sends it by itself.</summary>
    /// <param name="ok">Called once the account has the name.</param>
    /// <param name="close">Called when the player thinks better of it.</param>
    public void ShowChangeName(Action? ok, Action? close)
    {
        (ChangeNameOK, ChangeNameCancel) = (ok, close);
        // Clears the remembered name together with the field, so that OnCheckNameInput does not
        // start from a name typed on an earlier visit.
        SetInputText(inputValue = "");
        (obj_NormalWin.Active, obj_ChangeWin.Active, rootCamera.Active) = (false, true, true);
        Engine.Current.Focus.Give(infd_nameField.Touch);
    }

    public void OnClickOK() => Answer(ref OK);

    public void OnClickCancel() => Answer(ref Cancel);

    public void OnClickClose() => Answer(ref Close);

    public void OnClickChangeNameClose() => Answer(ref ChangeNameCancel);

    public void OnClickChangeNameOK()
    {
        if (infd_nameField.Text.Length == 0)
        {
            KoGameMainUIStart.Toast("InputError4");
            return;
        }

        // The sid and the typed name are read when this lambda runs, not at the click.
        NameRoom.Confirm(infd_nameField, () => HttpModule.instance.ChangeUserName(
            UsersDataManager.instance.playUserData.sid,
            infd_nameField.Text,
            callBack: UsersDataManager.OnSuccessChangeUserName,
            callAfter: () =>
            {
                // Comes before the news, since Answer hides the box and ShowAnnounce turns it on
                // again.
                Answer(ref ChangeNameOK);
                ShowAnnounce(Localization.Localize("BackpackTip2"), "", null);
            }));
    }

    public string GetInputText() => infd_nameField.Text;

    public void SetInputText(string text) => infd_nameField.Text = text;

    public void OnCheckNameInput() => NameRoom.Keep(infd_nameField, infd_nameField.Text, ref inputValue);

    private void ShowNormal(string message, string title, bool isNews)
    {
        (txt_Message.Text, txt_title.Text) = (message, title);
        (obj_NormalWin.Active, obj_ChangeWin.Active) = (true, false);
        btn_OK.Active = btn_Cancel.Active = msg_icon.Active = !isNews;
        btn_Close.Active = anounce_icon.Active = isNews;
        rootCamera.Active = true;
    }

    /// <summary>
    /// Takes the field by ref so that all five callbacks share one path. The field is emptied and
    /// the box hidden before the call, because the callback may itself open this box: done
    /// afterwards, that would wipe the new callback and hide the new message. A null callback just
    /// closes the box.
    /// </summary>
    private void Answer(ref Action? action)
    {
        Action? chosen = action;
        (action, rootCamera.Active) = (null, false);
        chosen?.Invoke();
    }
}
