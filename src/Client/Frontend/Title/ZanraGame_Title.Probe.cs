using System.Collections;
using Newtonsoft.Json.Linq;
using Sideline;

/// <content>Asking one server after the other what the platform's account looks like there.</content>
public sealed partial class ZanraGame_Title
{
    /// <summary>How many seconds one server is waited for.</summary>
    public const float REQUEST_OVERTIME = 3;

    private int currentRequestServerIndex;
    private Routine? CheckOverTimeCoroutine;
    private GameServerData? _asked;

    /// <summary>Asks the servers that were not asked yet, if there is an account to ask for.</summary>
    public void GetGameServerUserInfo()
    {
        HideServer();
        if (!string.IsNullOrEmpty(UsersDataManager.sdkUID))
        {
            currentRequestServerIndex = 0;
            GetGameServerDataInfo();
        }
    }

    /// <summary>Asks the next server that may be entered and was not asked yet.</summary>
    public void GetGameServerDataInfo()
    {
        _asked = null;
        CheckOverTimeCoroutine?.Stop();
        for (int i = currentRequestServerIndex; i < PublicGameData.gameServerDataList.Count; i++)
        {
            GameServerData server = PublicGameData.gameServerDataList[i];
            if (!IsClosed(server) && ServerList.AccountOn(server) is { hasRequest: false } account)
            {
                (currentRequestServerIndex, account.hasRequest) = (i, true);
                GetUserInfo(server);
                return;
            }
        }
    }

    /// <summary>Asks one server. An answer that comes after its time is still that server's.</summary>
    public void GetUserInfo(GameServerData server)
    {
        _asked = server;
        string account = UrlEscape.Of(UsersDataManager.sdkUID);
        HttpModule.instance.GetNoError(
            $"http://{server.out_game_ip}:{server.http_port}/GetUserInfo?sdkuid={account}",
            Object,
            successCallback: text => TakeUserInfo(server, text));
        CheckOverTimeCoroutine?.Stop();
        CheckOverTimeCoroutine = Run(CheckOverTime());
    }

    /// <summary>A routine that goes on to the next server when this one is silent.</summary>
    public IEnumerator CheckOverTime()
    {
        yield return Wait.Seconds(REQUEST_OVERTIME);
        GetNextGameServerData();
    }

    /// <summary>Takes an answer as that of the server that is being asked.</summary>
    public void ParseServerUserInfo(string text)
    {
        if (_asked is { } server)
        {
            TakeUserInfo(server, text);
        }
    }

    /// <summary>Goes on to the next server.</summary>
    public void GetNextGameServerData()
    {
        currentRequestServerIndex++;
        GetGameServerDataInfo();
    }

    /// <summary>Goes on to the next server, unless the screen has gone.</summary>
    public void GetUserInfoError(string text) => this.OrNull()?.GetNextGameServerData();

    private bool IsClosed(GameServerData server)
        => server.serverStatus == GameServerStatus.Maintain && !IsWhite(server);

    private void TakeUserInfo(GameServerData server, string text)
    {
        if (IsDestroyed)
        {
            return;
        }

        try
        {
            JToken? detail = (JsonUtil.Parse(text) as JArray)?.First.Field("detail");
            GameServerAccountInfo account = ServerList.AccountOn(server);
            account.uid = detail.Int("uid", account.uid);
            account.userLevel = detail.Int("level", account.userLevel);
            account.userName = detail.Text("name", account.userName);
            account.userIcon = detail.Text("icon", account.userIcon);
        }
        catch (Exception error) when (Reply.IsMalformed(error))
        {
            Log.Warning("GetUserInfo Exception " + error.Message);
        }

        if (server == _asked)
        {
            GetNextGameServerData();
        }
    }
}
