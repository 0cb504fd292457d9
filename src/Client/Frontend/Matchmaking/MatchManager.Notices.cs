using System.Collections;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Sideline;

/// <content>The lobby's news: red marks, friends, the club, closed features and a ban from the queues.</content>
public sealed partial class MatchManager
{
    private const int NoMark = -1;

    public Action? HasFriendDeleted;

    /// <summary>Gets the back end's notices every 15 seconds. A script has the banner show them.</summary>
    public void OnSuccessGetNotice(string data)
    {
    }

    /// <summary>Has a text run through the lobby's banner, ahead of the ordinary ones.</summary>
    public void AddMsg(string text) => PublicGameData.addNotice(new GameMarquee.MarqueeInfo(1, text));

    public void OnTopMainMsgUpdate(string data)
    {
        ILookup<string, string> news = ValuesBeforeFirstArrayEnd(data);
        int Last(string key, int otherwise) => news[key].Select(int.Parse).LastOrDefault(otherwise);
        PublicGameData.del_uid = Last("del_uid", PublicGameData.del_uid);
        PublicGameData.agree_friend_uid = Last("agree_friend_uid", PublicGameData.agree_friend_uid);
        PublicGameData.change_name_uid = Last("change_name_uid", PublicGameData.change_name_uid);
        PublicGameData.change_name = news["change_name"].LastOrDefault() ?? PublicGameData.change_name;
        if (Last("level_notice", NoMark) is not NoMark and int mark)
        {
            TellScripts("Notice_LevelTask_Mark", mark);
        }

        LobbyNews.Take(Last);
        if (Last("new_friend", 0) == 1)
        {
            Tell(NotiConst.TopMain_FriendNewShow);
        }

        if (Last("new_mail", 0) == 1)
        {
            Tell(NotiConst.TopMain_MailNewShow);
        }

        FollowLostFriend();
        FollowNewFriend();
        FollowRenamedFriend();
        Scripts?.CallLuaFunction("ZanraLuaFuncUtil.OnTopMainMessageUpdate", data);
    }

    public void DeleteFriend(int uid)
    {
        if (FindFriend(uid) is { } friend)
        {
            UsersDataManager.instance.friendList.Remove(friend);
        }
    }

    /// <summary>The back end has closed or opened features.</summary>
    public void GameMainTagUpdate(string data)
    {
        JToken? list = (JsonUtil.Parse(data) as JArray)?.First.Field("detail") is JObject detail
            ? detail["funcList"]
            : null;
        if (list?.Type is JTokenType.Array or JTokenType.Null)
        {
            CommonData.FunTag.Clear();
            CommonData.FunTag.AddRange(ParseTag(list as JArray) ?? []);
        }

        ShowClosed();
    }

    /// <summary>Takes over which features are closed, from a reply that may say nothing new.</summary>
    internal static void FollowClosed(JToken? list)
    {
        if (list is JArray && ServerList.ReadTags(list) is var tags && !tags.SequenceEqual(CommonData.FunTag))
        {
            CommonData.FunTag.Clear();
            CommonData.FunTag.AddRange(tags);
            ShowClosed();
        }
    }

    /// <summary>The tags of a "funcList"; one that is no number reads as 0.</summary>
    public List<int>? ParseTag(JArray? data)
        => data?.Where(entry => entry.Has("tag")).Select(entry => entry.Int("tag")).ToList();

    /// <summary>The user may not queue for a while.</summary>
    public void InvalidMatch(string data)
    {
        StopRoutines(nameof(OnShowInvalidMatchCount));
        Run(OnShowInvalidMatchCount(ValuesBeforeFirstArrayEnd(data)["seconds"].Select(int.Parse).LastOrDefault(10)));
    }

    /// <summary>Counts the seconds of the ban down in a window.</summary>
    public IEnumerator OnShowInvalidMatchCount(int seconds)
    {
        static void Show(string time)
            => Tell(NotiConst.Match_invalid_content, string.Format(Localization.Localize("MATCHINFO03"), time));

        KoPOPWINMgr.ShowPOPWin(new MatchInvalidMatchContext(""), () => Run(ShowAgain()));
        for (; seconds >= 0; seconds--)
        {
            Show(TimeManager.GetHMSTimeMode(seconds));
            yield return Wait.Seconds(1);
        }

        Show("");
        KoPOPWINMgr.ClosePOPWIN(new MatchInvalidMatchContext());

        // A window that had to be loaded has missed the first second.
        IEnumerator ShowAgain()
        {
            yield return Wait.EndOfFrame;
            Show(TimeManager.GetHMSTimeMode(Math.Max(seconds, 0)));
        }
    }

    /// <summary>News of the user's club. Its values lie in the first element itself, not in a detail.</summary>
    public void OnGuildNotice(string data)
    {
        JToken? news = (JsonUtil.Parse(data) as JArray)?.First;
        ClubNoticeData notice = new(news.Int("guild_id", 0), news.Text("guild_name", ""), news.Int("type", 0));
        if (notice.type == ClubNoticeType.Apply)
        {
            UsersDataManager.IsShowClubApply = true;
            HttpModule.instance.GetGuildInfo(Sid, notice.guildId, callAfter: () =>
            {
                Tell(NotiConst.GameClub_ApplyRedMark, true);
                TellScripts(NotiConst.GameClub_ApplyRedMark, true);
            });
            return;
        }

        UsersDataManager.IsShowClubLog = true;
        if (notice.type == ClubNoticeType.KickedOutClub)
        {
            UsersDataManager.instance.ReadClub(null);
        }

        // Whoever shows the club finds it in the account as it is now.
        HttpModule.instance.GetGuildInfo(Sid, notice.guildId, callAfter: () =>
        {
            Tell(NotiConst.GameClub_Notice, notice);
            TellScripts(NotiConst.GameClub_Notice, notice);
        });
        if (notice.type is ClubNoticeType.AgreeApply or ClubNoticeType.KickedOutClub)
        {
            string words = Localization.Localize(notice.type == ClubNoticeType.AgreeApply ? "ClubTip9" : "ClubTip10");
            CommonFunc.ShowFloatEffect(string.Format(words, Markup.Plain(notice.guildName)));
        }
    }

    private static void ShowClosed()
    {
        TopMain.Instance?.FunSwitch();
        Tell(NotiConst.Function_Edit_TagChange);
        TellScripts(NotiConst.Function_Edit_TagChange);
    }

    /// <summary>The plain values of a push by their keys, at whatever depth.</summary>
    private static ILookup<string, string> ValuesBeforeFirstArrayEnd(string push)
    {
        List<(string Key, string Value)> values = [];
        using JsonTextReader reader = JsonUtil.Open(push);
        for (string? key = null; reader.Read() && !JsonUtil.IsArrayEndToken(reader);)
        {
            if (key is not null && reader.Value is { } value)
            {
                values.Add((key, JsonUtil.TextOf(value)));
            }

            key = JsonUtil.IsPropertyToken(reader) ? reader.Value as string : null;
        }

        return values.ToLookup(entry => entry.Key, entry => entry.Value);
    }

    private static FriendData? FindFriend(int uid)
        => UsersDataManager.instance.friendList.Find(friend => friend.uid == uid);

    private static void FollowNewFriend()
    {
        if (PublicGameData.agree_friend_uid is not 0 and int uid)
        {
            HttpModule.instance.GetFriendList(Sid, null, UsersDataManager.instance.ParseFriendList, () =>
            {
                Tell(NotiConst.Friend_GetAgreeFriend);
                TellScripts(NotiConst.Friend_GetAgreeFriend, uid);
            });
            PublicGameData.agree_friend_uid = 0;
        }
    }

    private static void FollowRenamedFriend()
    {
        if (PublicGameData.change_name_uid == 0)
        {
            return;
        }

        if (FindFriend(PublicGameData.change_name_uid) is { name.Length: > 0 } friend)
        {
            friend.name = PublicGameData.change_name ?? "";
        }

        (PublicGameData.change_name_uid, PublicGameData.change_name) = (0, "");
        Tell(NotiConst.Friend_ChangeName);
    }

    private void FollowLostFriend()
    {
        if (PublicGameData.del_uid is not 0 and int uid)
        {
            DeleteFriend(uid);
            Tell(NotiConst.Frined_DeletFriend);
            HasFriendDeleted?.Invoke();
            TellScripts("Delete_Friend", uid);
            PublicGameData.del_uid = 0;
        }
    }
}
