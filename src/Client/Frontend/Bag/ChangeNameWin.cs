using Sideline;

/// <summary>Takes another name for the account, which costs a name card, or for a page of runes or mentors.</summary>
[NeedsTweens("ChangeNameWinIn", "ChangeNameWinColIn", "ChangeNameWinOut")]
public sealed class ChangeNameWin : KoWINUIBehaviour
{
    public InputField inputField = null!;
    public Label txt_title = null!;

    /// <summary>What the empty field says.</summary>
    public Label txt_tip_lable = null!;

    /// <summary>Says that it costs a card, which pages don't.</summary>
    public SceneObject Price = null!;

    /// <summary>The last input that was short enough.</summary>
    private string inputValue = "";

    private ChangeNameContext? ccontext => context as ChangeNameContext;

    public override void Open()
    {
        base.Open();
        txt_title.Text = ccontext is { title.Length: > 0 } page ? page.title : Localization.Localize("修改名字");
        Price.Active = ccontext is not { title.Length: > 0 };
        txt_tip_lable.Text = Localization.Localize("请输入名字");
        inputField.Text = inputValue = "";
        Engine.Current.Focus.Give(inputField.Touch);
    }

    public override void PlayOpenAni() => CommonFunc.TweenRestartById(
        "ChangeNameWinIn", startCall: () => CommonFunc.TweenRestartById("ChangeNameWinColIn"));

    public override void PlayCloseAni() => CommonFunc.TweenRestartById("ChangeNameWinOut");

    public void OnCheckNameInput() => NameRoom.Keep(inputField, inputField.Text, ref inputValue);

    public void OnClickOK()
    {
        string name = inputField.Text.Trim();
        if (ccontext is not { } asked)
        {
            return;
        }

        if (asked.title.Length == 0 && name == UsersDataManager.instance.playUserData.userName)
        {
            KoGameMainUIStart.Toast("BackpackTip1");
            return;
        }

        if (name.Length == 0)
        {
            KoGameMainUIStart.Toast(asked.title.Length > 0 ? "请输入徽章页名字" : "InputError4");
            return;
        }

        if (CommonFunc.CheckGreenWord(name))
        {
            NameRoom.Confirm(inputField, () => Send(name, asked));
        }
    }

    public void OnClickCancel()
    {
        ChangeNameContext? left = ccontext;
        Back();
        left?.Cancel?.Invoke();
    }

    private void Send(string name, ChangeNameContext asked)
    {
        if (asked.type == ChangeNameContext.RunePage)
        {
            Http.ModifyRunePageName(name, asked.page);
        }
        else if (asked.type == ChangeNameContext.MentorPage)
        {
            Http.ModifyCoachPageName(Sid, asked.page, name, callAfter: UIContextMgr.NotifyCurrentUIUpdate);
        }
        else
        {
            Http.ChangeUserName(
                Sid, name, callBack: UsersDataManager.OnSuccessChangeUserName, callAfter: ChangeNameAfter);
        }

        Back();
        asked.OK?.Invoke();
    }

    private static void ChangeNameAfter()
    {
        TopMain.NotifyTopMainUpdate();
        UsersDataManager.instance.SetInBag(Reward.NameCard, UsersDataManager.instance.playUserData.nameCard);
        UIContextMgr.NotifyCurrentUIUpdate();
        KoGameMainUIStart.Toast("BackpackTip2");
    }
}
