using Newtonsoft.Json;
using Sideline;

/// <summary>
/// The screen with the settings. Its script joins the controls to <see cref="GlobalConfigureManager"/>.
/// </summary>
public sealed class SettingWindowUI : KoUIBehaviour
{
    public Label cameraModeText = null!;

    /// <summary>Has the next match begin with the next of the camera's styles.</summary>
    public void OnClickCamera()
    {
        int styles = Enum.GetValues<Zanra.CameraDirectSwitch.CameraDirectTypes>().Length;
        GlobalConfigureManager.SET_CAMERAVIEW_MODE = (GlobalConfigureManager.SET_CAMERAVIEW_MODE + 1) % styles;
        ShowCamera();
    }

    public void OnClickLogOut() => KoPOPWindowUI.instance.ShowOkCancel(
        Localization.Localize("SETTINGS_LOG_OUT_SURE"), Object, "LoadTitle", "");

    /// <summary>Fetches what the host of the user's server announces, and shows it.</summary>
    public void OnClickNoticeBtn() => GetNotice();

    /// <summary>The style may have been changed in a match since the last time.</summary>
    public override void Refresh() => ShowCamera();

    public void GetNotice() => Run(PublicGameData.GetFromGameServer(
        "/get_notice",
        ParseNotice,
        [
            "client_version", PublicGameData.CurrentVersion,
            "mode", LuaUtil.GetChannelName(),
            "language", $"{(int)Ko.LocalUserData.language}",
        ]));

    public void ParseNotice(string text)
    {
        try
        {
            using JsonTextReader reader = new(new StringReader(text));
            while (reader.Read() && reader.TokenType != JsonToken.EndArray)
            {
                if (reader is { TokenType: JsonToken.PropertyName, Value: "notice" })
                {
                    string notice = reader.ReadAsString() ?? "";
                    PublicGameData.notice = CommonFunc.ReadTabHandle(CommonFunc.ReadStringHandle(notice));
                }
            }
        }
        catch (JsonException)
        {
            KoPOPWindowUI.instance.ShowOk(Localization.Localize("start_json_data_error"), Object);
            return;
        }

        KoPOPWINMgr.ShowPOPWin(new Ko_GameAnnounceContext());
    }

    private void ShowCamera() => cameraModeText.Text
        = Localization.Localize($"ingame_camera_{GlobalConfigureManager.SET_CAMERAVIEW_MODE}");
}
