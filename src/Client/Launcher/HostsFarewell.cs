using Sideline;

/// <summary>Asks who closes a game whose server others play on: they would lose it with him.</summary>
internal static class HostsFarewell
{
    /// <summary>A second click that comes sooner belongs to the first.</summary>
    private const double SecondsToRead = 1;

    /// <summary>Whether the question is still on the screen.</summary>
    private static Func<bool>? s_isAsked;
    private static double s_askedAt;

    /// <summary>Whether the game may end at once. Who closes it a second time, over the question, means it.</summary>
    public static bool MayEnd(OwnBackEnd server)
    {
        if (s_isAsked?.Invoke() == true)
        {
            return Time.Real - s_askedAt > SecondsToRead;
        }

        if (!server.ServesOthers(UsersDataManager.instance.playUserData.uid))
        {
            return true;
        }

        s_askedAt = Time.Real;

        Action quit = Engine.Current.Quit;
        if (Zanra.GameManager.Instance.OrNull() is not null)
        {
            POPWindowUI_InGame box = POPWindowUI_InGame.instance;
            box.Show(
                POPWindowUI_InGame.PopupType.OkCancel,
                new() { titleKey = "HOST_LEAVES_TITLE", msgKey = "HOST_LEAVES", okCallback = quit });
            s_isAsked = () => box.OrNull()?.IsShowing == true;
        }
        else
        {
            KoPOPWindowUI box = KoPOPWindowUI.instance;
            box.ShowOkCancel(
                Localization.Localize("HOST_LEAVES"), null, "", "", quit,
                titleName: Localization.Localize("HOST_LEAVES_TITLE"));
            s_isAsked = () => box.OrNull()?.IsShown == true;
        }

        return false;
    }
}
