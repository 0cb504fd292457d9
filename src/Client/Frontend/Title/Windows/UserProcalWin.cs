using Sideline;

/// <summary>Shows the user agreement page by page, and takes the player's answer.</summary>
public sealed class UserProcalWin : KoWINUIBehaviour
{
    /// <summary>The button that accepts.</summary>
    public SceneObject obj_ReadedOK = null!;

    /// <summary>The button that declines.</summary>
    public SceneObject obj_ReadedCancel = null!;

    /// <summary>The one button of who only reads.</summary>
    public SceneObject obj_OK = null!;

    public Label txt_info = null!;
    public Label txt_pagenation = null!;
    public ScrollView rect = null!;

    private int current;

    /// <summary>The number of pages.</summary>
    public int TotalCount => UserProData.instance.infos.Length;

    /// <inheritdoc/>
    public override void Open()
    {
        base.Open();
        OnShowCompactView(context is UserProcalWinContext { isRead: true });
    }

    /// <summary>Shows the first page, with the buttons for reading or for answering.</summary>
    public void OnShowCompactView(bool isRead)
    {
        obj_ReadedOK.Active = obj_ReadedCancel.Active = !isRead;
        obj_OK.Active = isRead;
        Object.Active = true;

        // The language may have changed since it was read.
        UserProData.instance.Load();
        Turn(0);
    }

    public void OnClickRight() => Turn(current + 1);

    public void OnClickLeft() => Turn(current - 1);

    /// <summary>The player accepts.</summary>
    public void OnClickReadOk()
    {
        Back();
        Preferences.Current.Set(CommonData.getUserPro, CommonData.UserReadOK);
        LuaManager?.DispatchLuaEvent("Agreement_Accepted");
    }

    /// <summary>The player declines, which ends the game.</summary>
    public void OnClickReadCancel()
    {
        Back();
        Preferences.Current.Set(CommonData.getUserPro, CommonData.UserReadCancel);
        Engine.Current.Quit();
    }

    /// <summary>The player has read enough.</summary>
    public void OnClickOK() => Back();

    private void Turn(int page)
    {
        current = Math.Clamp(page, 0, Math.Max(TotalCount - 1, 0));
        txt_info.Text = UserProData.instance.infos.ElementAtOrDefault(current)?.Trim() ?? "";
        txt_pagenation.Text = $"{current + 1}/{TotalCount}";
        rect.Offset = default;
    }
}
