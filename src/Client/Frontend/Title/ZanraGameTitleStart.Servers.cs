/*
 * Turns the channel server's JSON reply into state the title uses. ParseServreList starts a fresh
 * bsi, has Take fill it along with several static settings, then copies the feature tags, filters
 * the servers and calls the refresh callback. Both the first fetch and the periodic refresh come
 * through here, so it has to bear being repeated.
 */
using Newtonsoft.Json.Linq;

/// <content>What the channel server says: the game servers, the closed features and a few switches.</content>
public sealed partial class ZanraGameTitleStart
{
    /// <summary>
    /// Takes the channel server's answer. Of a broken one what was understood is kept, and the player is told.
    /// </summary>
    public void ParseServreList(string text)
    {
        bsi = new BaseServerInfo();
        try
        {
            if (text.Length > 0)
            {
                Take(JsonUtil.Parse(text));
            }

            // An exception in Take skips this, so after a broken answer the earlier tags stay in
            // force. An empty text does get here, with the tags of a fresh BaseServerInfo.
            CommonData.FunTag.Clear();
            CommonData.FunTag.AddRange(bsi.tagList);
            GlobalConfigureManager.OPEN_DEBUG_LOG = !CommonData.FindFunTag(FunTag.InGameLog);
            HideServer();
            refreshCallBack?.Invoke();
        }
        catch (Exception error) when (Reply.IsMalformed(error) || error is LuaScriptException)
        {
            // The refresh callback runs inside the try too, so a script error there also ends up
            // here, after the tags were already replaced.
            Log.Warning($"The list of servers was not understood: {error.Message}");
            popWin.ShowOk(Localization.Localize("start_json_data_error"), Object, "GetBaseServerInfo");
        }
    }

    /// <inheritdoc cref="ServerList.Read"/>
    public void ParseGameServerList(JToken? array) => ServerList.Read(array);

    /// <inheritdoc cref="ServerList.ReadTags"/>
    public List<int> ParseTag(JToken? array) => ServerList.ReadTags(array);

    /// <inheritdoc cref="ServerList.DropHidden"/>
    public void HideServer() => ServerList.DropHidden(bsi);

    /// <inheritdoc cref="ServerList.MaySee"/>
    public bool IsHideWhiteIp(GameServerData? server) => ServerList.MaySee(server, bsi);

    /// <inheritdoc cref="ServerList.Names"/>
    public bool CheckWhite(string? value, string? list) => ServerList.Names(list, value);

    /// <summary>
    /// A missing key keeps the present setting: true is passed as 1 and false as 0. Only 1 means
    /// on, so a 2 turns the switch off.
    /// </summary>
    private static bool IsOn(JToken answer, string key, bool otherwise) => answer.Int(key, otherwise ? 1 : 0) == 1;

    private void Take(JToken answer)
    {
        if (answer.Text("research_url") is { Length: > 0 } surveys)
        {
            // Empty pieces are dropped: "a;;b;" gives two addresses.
            PublicGameData.ResearchUrls = [.. surveys.Split(';', StringSplitOptions.RemoveEmptyEntries)];
        }

        if (answer.Has("game_server_list"))
        {
            ParseGameServerList(answer.Field("game_server_list"));
        }

        bsi.tagList = ParseTag(answer.Field("funcList"));
        if (answer.Has("notice"))
        {
            PublicGameData.notice = CommonFunc.ReadTabHandle(CommonFunc.ReadStringHandle(answer.Text("notice")));
        }

        bsi.self_ip = answer.Text("selfip");
        PublicGameData.isOpenSDK = answer.Int("openSDK", PublicGameData.isOpenSDK);
        PublicGameData.isGuide = IsOn(answer, "isGuild", PublicGameData.isGuide);
        UsersDataManager.openShare = IsOn(answer, "open_share", UsersDataManager.openShare);
        UsersDataManager.openFriend = IsOn(answer, "open_friend", UsersDataManager.openFriend);
    }
}
