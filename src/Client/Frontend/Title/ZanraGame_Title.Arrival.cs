/*
 * Carries a login from the server's reply to the lobby. Both success handlers pass the reply to
 * Read, which clears the account and hands each detail to a callback that fills UsersDataManager
 * through TakeUser and TakeSession. A player who is already in a match stops there, with his data
 * taken; GoOn leads the others to the choice of a name or into EnterLobby. The data must be in
 * place before GoOn, because the name and isInit decide the way.
 */
using System.Text.RegularExpressions;
using Ko;
using Newtonsoft.Json.Linq;
using Quorra;
using Sideline;

/// <content>The reply to a login: the account's first data, and the way on.</content>
public sealed partial class ZanraGame_Title
{
    private static UsersDataManager Account => UsersDataManager.instance;

    private static string Stamp => $"{Utile.DateTimeToStamp(Calendar.Now)}";

    /// <summary>The server has let the player in by his name and password.</summary>
    public void OnSuccessLogin(string text)
    {
        bool isInMatch = Read(text, detail =>
        {
            TakeUser(detail);
            Account.headFrame = detail.Int("frame", Account.headFrame);
        });
        if (isInMatch)
        {
            return;
        }

        // Skipped for a player in a match, whereas the platform's login resets these before that
        // check.
        ResetSkinTips();
        Log.Info(Account.playUserData.userName.Length == 0 ? "准备进入Init" : "准备进入Init............");
        ThreadManager?.StopThread();
        GoOn();
        PublicGameData.zanraUserState = ZanraUserState.Login;
    }

    /// <summary>The server has let the player in by the platform's account.</summary>
    public void OnSuccessSDKLogin(string text)
    {
        bool isInMatch = Read(text, detail =>
        {
            // The account's fields are nested under "user" here, while server_id stands beside it.
            // In the other login they lie directly in the detail.
            if (detail.Field("user") is { } user)
            {
                ParseUserInfo(user);
            }

            Account.playUserData.serverid = detail.Int("server_id", Account.playUserData.serverid);
        });
        ResetSkinTips();
        if (isInMatch)
        {
            return;
        }

        GoOn();
        // Without a name the button's object is left as it is, since GoOn has then only opened the
        // dialog that asks for one.
        if (Account.playUserData.userName.Length > 0)
        {
            sdkLoginObj?.Object.Active = false;
        }
    }

    /// <summary>Takes the account's data from the reply to a login by the platform's account.</summary>
    public void ParseUserInfo(JToken user)
    {
        Log.Info(" --------------------- ");
        TakeUser(user);
    }

    /// <summary>Notes when the lobby began to load.</summary>
    public void GetPlotInfo() => PublicDataManager.instance.timeBeforeLoad = (float)Time.Real;

    /// <summary>Ends what belongs to the title.</summary>
    public void ClearUIContext()
    {
        // Null means that the chosen server sent no list, so the channel server's tags remain. An
        // empty list is an answer as well and leaves no feature closed.
        if (_closedThere is not null)
        {
            CommonData.FunTag.Clear();
            CommonData.FunTag.AddRange(_closedThere);
        }

        UIContextMgr.Clear();
        LoadingUI.Instance?.DestroySelf();
        PoolManager?.Clear();
        CharacterView.ClearAll();
        Account.ClearFriendRecentlyMsg();
        KoPOPWINMgr.Clear();
    }

    /// <summary>Sets the server's clock going.</summary>
    public void AddTimeEvent()
    {
        TimerManager?.AddTimerEvent(PublicGameData.NowDtInfo);
        Load_for_syslog();
    }

    /// <summary>Notes how long the lobby took to load.</summary>
    public void Load_for_syslog()
    {
        PublicDataManager facts = PublicDataManager.instance;
        // Relies on GetPlotInfo having noted the start. A start at 12.4 and an end at 15.1 give
        // 2.7, which is reported as "3".
        facts.timeLoadConsume = (float)Time.Real - facts.timeBeforeLoad;
        HttpModule.instance.Load_ForSyslog(
            UrlEscape.Of(PublicGameData.CurrentVersion), $"{(int)MathF.Round(facts.timeLoadConsume)}", Stamp);
    }

    /// <summary>
    /// Leaves for the lobby, or first for the choice of a starter if the account has not made it yet.
    /// </summary>
    public void EnterLobby()
    {
        ClearUIContext();
        // isInit comes from the reply's "role", and 0 means that no starter is chosen. No scene is
        // loaded on that path, so AddTimeEvent is called directly; otherwise it is handed to the
        // scene loader together with GetPlotInfo.
        if (UsersDataManager.isInit == 0)
        {
            AddTimeEvent();
            Util.CallMethod("FirstLogin", "ChooseStarter");
        }
        else
        {
            ZanraLobby2Game.Instance.ShowPlayerOf(Account.playUserData.uid);
            UISceneMgr.instance.LoadSceneAsync(
                "gameMain", SceneLoading.LoadingType.ProgressBar, null, AddTimeEvent, GetPlotInfo);
        }
    }

    /// <summary>
    /// Group 1 keeps the key and colon; the rest matches a quoted value, escaped quotes included,
    /// or a bare one up to a comma, brace or space. So "token":123 becomes "token":"***", while
    /// "token_money" is left alone because the quote must follow the key directly.
    /// </summary>
    [GeneratedRegex("""("(?:sid|token|room_key)"\s*:\s*)("(?:[^"\\]|\\.)*"|[^,}\s]+)""")]
    private static partial Regex Secrets();

    /// <summary>Whoever reads a session's id in a log is logged in as its player.</summary>
    private static string WithoutSecrets(string reply) => Secrets().Replace(reply, "$1\"***\"");

    private static void ResetSkinTips()
    {
        Preferences.Current.Set(CommonData.skinoutimeTip, 0);
        Preferences.Current.Set(CommonData.skinneartimeTip, 0);
    }

    private static void TakeUser(JToken json)
    {
        UserData user = Account.playUserData;
        // The assignment inside the string sets user.uid and stores the same number as text.
        // Without the key neither changes.
        if (json.Has("uid"))
        {
            Preferences.Current.Set(CommonData.userAccount, $"{user.uid = json.Int("uid")}");
        }

        // The session's id goes to the protected store, not to the plain preferences that hold the
        // uid.
        if (json.Has("sid"))
        {
            ProtectedStore.Current.Set(CommonData.userSid, user.sid = json.Text("sid"));
        }

        // From here on the present value is the fallback, so a key that is left out changes
        // nothing and a reply of several details can fill the account piece by piece.
        user.userName = json.Text("name", user.userName);
        if (json.Has("level"))
        {
            user.level = json.Int("level");
        }

        user.coin = json.Int("coin", user.coin);
        user.cash = json.Int("cash", user.cash);
        user.gamecoin = json.Int("token_money", user.gamecoin);
        user.skill_point = json.Int("skill_point", user.skill_point);
        Account.headID = json.Int("iconid", Account.headID);
        user.gTitle = json.Int("gtitle", user.gTitle);
        user.exp = json.Int("exp", user.exp);
        user.nameCard = json.Int("card", user.nameCard);
        user.guildID = json.Int("guild", user.guildID);
        user.active_point = json.Int("active_point", user.active_point);
        user.mvp = json.Int("mvp", user.mvp);
        Account.ReadCredit(json);
        user.playerFrag = json.Int("player_frag", user.playerFrag);
        user.skinFrag = json.Int("skin_frag", user.skinFrag);
        LobbyNews.Take((key, otherwise) => json.Int(key, otherwise));
        TakeSession(json);
    }

    private static void TakeSession(JToken json)
    {
        if (json.Has("rank_stage"))
        {
            // Both get the same value, so no change of stage is seen right after a login.
            UsersDataManager.laststage = UsersDataManager.stage = json.Int("rank_stage");
        }

        UsersDataManager.isInit = json.Int("role", UsersDataManager.isInit);
        // Must be read before levelChange_dt, which may fall back on it.
        UsersDataManager.now_dt = json.Long("nowdt", UsersDataManager.now_dt);
        UsersDataManager.ReadDoublings(json);
        UsersDataManager.create_dt = json.Long("create_dt", UsersDataManager.create_dt);
        long levelChanged = json.Long("levelDt", UsersDataManager.levelChange_dt);
        // A zero, sent or still stored, counts as no date and becomes the server's present time:
        // with nowdt 5000, a levelDt of 0 gives 5000 and one of 4200 stays 4200.
        UsersDataManager.levelChange_dt = levelChanged == 0 ? UsersDataManager.now_dt : levelChanged;
    }

    /// <summary>Answers whether the account is in a match.</summary>
    private static bool Read(string reply, Action<JToken> take)
    {
        // Logged before parsing, so that a reply which cannot be read is on record too, with its
        // secrets masked.
        Log.Info("#########   OnSuccessLogin  " + WithoutSecrets(reply));
        // Has to precede the loop, or it would wipe what the details bring.
        Account.Clear();
        bool isInMatch = false;
        foreach (JToken detail in Reply.Details(reply))
        {
            take(detail);
            // One detail with ingame 1 is enough, and a later 0 does not undo it. A reply without
            // details gives false.
            isInMatch |= detail.Int("ingame", 0) == 1;
        }

        return isInMatch;
    }

    private void GoOn()
    {
        HqChatSocket.instance.ChatInit();
        // An empty name marks an account that has yet to choose one. The lobby is not entered here
        // then, and the load time and clock are handled around the dialog instead.
        if (Account.playUserData.userName.Length == 0)
        {
            GetPlotInfo();
            KoPOPWINMgr.ShowPOPWin(new SetUserNameContext(), () =>
            {
                LoadingUI.Instance?.Hide();
                AddTimeEvent();
            });
            Account.ClearPublicData();
        }
        else
        {
            EnterLobby();
        }

        // Comes after either branch, so the server is remembered even while the name is still
        // missing, but not for a player who was found in a match.
        if (PublicGameData.currentServer is { } server)
        {
            LocalUserData.SetLoginServerList(server.id);
        }
    }
}
