using Newtonsoft.Json;
using Sideline;

/// <summary>
/// The screen with the settings. Its script joins the controls to <see cref="GlobalConfigureManager"/>.
/// </summary>
public sealed class SettingWindowUI : KoUIBehaviour
{
    /// <summary>Fetches the announcement and shows it.</summary>
    public void OnClickNoticeBtn() => GetNotice();

    public void GetNotice() => Run(PublicGameData.GetFromChannelServer(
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
}
