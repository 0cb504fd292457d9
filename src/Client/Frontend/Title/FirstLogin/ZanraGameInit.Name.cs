using Newtonsoft.Json.Linq;
using Sideline;

/// <content>The name and the head, for an account that has come here without them.</content>
public sealed partial class ZanraGameInit
{
    private const int Heads = 28;
    private const int LongestName = 12;

    public InputField ifd_name = null!;
    public Label txt_btn_select_name = null!;

    /// <summary>Asks for a name when the player confirms none.</summary>
    public Label txt_select_name_des = null!;

    /// <summary>What stands in the empty field.</summary>
    public Label txt_input_defalt = null!;

    public SceneObject obj_select_name = null!;

    /// <summary>What the heads are copies of.</summary>
    public HeadSelectSlot headSelectSlot = null!;

    public SceneObject grid = null!;

    private readonly List<HeadSelectSlot> headSelectSlotList = [];
    private string str_select_name = "";
    private string inputValue = "";

    /// <summary>Takes the server's reply to a new name.</summary>
    public static void TakeName(string reply)
    {
        UserData user = Account.playUserData;
        foreach (JToken detail in Reply.Details(reply))
        {
            user.uid = detail.Int("uid", user.uid);
            user.sid = detail.Text("sid", user.sid);
            if (detail.Has("name"))
            {
                Preferences.Current.Set(CommonData.userName, user.userName = detail.Text("name"));
            }

            if (detail.Has("iconid"))
            {
                Preferences.Current.Set(CommonData.userHead, Account.headID = detail.Int("iconid"));
            }
        }
    }

    /// <summary>Shows the heads with the first chosen, and suggests a name.</summary>
    public void ShowNameSelect()
    {
        btn_OK.Active = false;
        obj_select_name.Active = true;
        CreateHeadSelectSlots();
        SetRandomName();
    }

    public void CloseNameSelect() => obj_select_name.Active = false;

    /// <summary>Makes the heads anew and chooses the first.</summary>
    public void CreateHeadSelectSlots()
    {
        Utile.DestroySlotAllChild(grid);
        headSelectSlotList.Clear();
        for (int i = 0; i < Heads; i++)
        {
            HeadSelectSlot slot = headSelectSlot.CopyTo(grid, $"HeadSelectSlot{i}");
            slot.headID = i + 1;
            slot.headIcon.Drawing = AssetBundleLoader.LoadSprite($"assets/zanralobby/res2/images/headicon/{i + 1}.png");
            headSelectSlotList.Add(slot);
        }

        headSelectSlotList[0].Select();
    }

    /// <summary>Suggests a name.</summary>
    public void SetRandomName()
    {
        ifd_name.Text = Utile.GetRandomName();
        inputValue = ifd_name.Text;
    }

    /// <inheritdoc cref="SetRandomName"/>
    public void OnClickGetRandomName() => SetRandomName();

    /// <summary>Against its name: takes the mark from every head.</summary>
    public void SetSelectHeadIcon() => headSelectSlotList.ForEach(slot => slot.SetSelctFalse());

    /// <summary>Keeps a name that is short enough, and else goes back to the last one that was.</summary>
    public void OnCheckNameInput(string text)
        => NameRoom.Keep(ifd_name, text, ref inputValue);

    /// <summary>Takes the name in the field, or says what is wrong with it.</summary>
    public void OnClickSlectName()
    {
        if (Text_Length(ifd_name.Text) > LongestName)
        {
            KoPOPWindowUI.instance.ShowOk(Localization.Localize("RandomNameLimited01"));
        }
        else if (ifd_name.Text.Length == 0)
        {
            txt_select_name_des.Object.Active = true;
        }
        else if (!CommonFunc.CheckGreenWord(ifd_name.Text))
        {
            KoPOPWindowUI.instance.ShowOk(Localization.Localize("checkillChar"));
        }
        else
        {
            NameRoom.Confirm(ifd_name, () =>
            {
                str_select_name = ifd_name.Text;
                SendSelectName();
            });
        }
    }

    /// <summary>Tells the server of the name and the head.</summary>
    public void SendSelectName()
        => Ask(Http.SetUserName(Sid, str_select_name, Account.headID, callBack: OnSuccessSetUserName));

    /// <summary>The server has taken the name.</summary>
    public void OnSuccessSetUserName(string text)
    {
        TakeName(text);
        EnterLobby();
    }

    /// <summary>The length of a name in which all but ASCII counts twice.</summary>
    public int Text_Length(string text)
        => text.Sum(letter => CheckNameLength.WeightOf(letter, CheckNameLength.SplitType.UTF8));

    /// <inheritdoc cref="Text_Length"/>
    public int SplitNameByUTF8(string text) => Text_Length(text);
}
