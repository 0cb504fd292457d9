using Newtonsoft.Json.Linq;
using Sideline;
using static ZanraLobby2Game;

/// <content>From the ready room into the match.</content>
public sealed partial class ZanraGameThreeMatchReady
{
    private const string SceneBeforeMatch = "gameMatchResult";

    /// <summary>The match's server runs: notes where it is, writes the hand-off record and sets out.</summary>
    public void CreateGameRoomSuccess(string push)
    {
        JToken? detail;
        try
        {
            detail = Reply.Details(push).FirstOrDefault(IsAboutThisRoom);
        }
        catch (Exception error) when (Reply.IsMalformed(error))
        {
            Log.Warning($"The address of the match cannot be read: {error.Message}");
            return;
        }

        if (detail is null || _isLeaving)
        {
            return;
        }

        _isLeaving = true;
        SetOut(detail, detail.Has("player_list") ? Entrant.ReadAll(detail) : _entrants);
    }

    /// <summary>Leaves for the match that the back end has described.</summary>
    internal static void SetOut(JToken ticket, List<Entrant> entrants)
    {
        PublicMatchData.CreateGameRoomSuccess = true;
        ArrangedMatch.Watch();
        NoteServer(ticket);
        WriteRoster(entrants, ticket.Int("hard"));
        ZanraLobby2Game.Instance.Save();
        UISceneMgr.instance.LoadSceneWithBundlePath($"assets/zanralobby/scene/{SceneBeforeMatch}", SceneBeforeMatch);
        LuaManager?.DispatchLuaEvent("Event_EnteringIngame");
    }

    private static void NoteServer(JToken detail)
    {
        Utile.BeginRecord(detail.Text("in_game_ip"), detail.Int("in_game_port"));
        ZanraLobby2Game match = ZanraLobby2Game.Instance;
        match.stage = PublicGameData.gameStage;

        // The ready room doesn't know whether each of its two leads a whole team.
        match.gameMode = (GameMode)detail.Int("game_mode");
        PublicGameData.is3v3RankMode = PublicMatchData.Match_Index_Rank != 0;
        Zanra.GameTime.matchDuration = detail.Int("match_seconds");
        PublicGameData.InGameProtocol = detail.Text("in_game_protocol", PublicGameData.InGameProtocol);
        PublicMatchData.My_Match_Room_Key = detail.Text("room_key");
        PublicMatchData.watch_uid = detail.Int("watch_uid", 0);
        PublicMatchData.Watch_Mode = PublicMatchData.watch_uid != 0;
        PublicMatchData.Watch_Param = $"{PublicMatchData.watch_uid}";
        Preferences.Current.Set(CommonData.GameServerIP, match.ip);
        Preferences.Current.Set(CommonData.newGameServerIP, match.ip);
        Preferences.Current.Set(CommonData.newGameServerPort, (int)match.port);
    }

    private static void WriteRoster(List<Entrant> entrants, int hardness)
    {
        foreach (Entrant entrant in entrants)
        {
            int id = entrant.Skin.playerID;
            CharacterData? owned = entrant.IsOwn ? UsersDataManager.instance.GetPlayerById(id) : null;
            CharacterInfo player = Utile.Enter(entrant.Skin, (uint)entrant.Team);
            (player.uid, player.stage, player.hard) = ((uint)entrant.Uid, (uint)entrant.Stage, (uint)hardness);
            (player.guildName, player.team_trophy) = (entrant.Club, (uint)entrant.League);
            (player.player_rank, player.ace) = ((uint)entrant.Rank, entrant.IsAce ? 1u : 0);
            (player.m_winCount, player.m_badgeLevel) = (entrant.Wins, entrant.Badge);
            player.mentor_list = entrant.Mentors;
            player.nickName = entrant.IsComputer ? "" : entrant.UserName;
            player.type = entrant.IsComputer ? CharacterType.AI_REMOTE
                : entrant.IsOwn ? CharacterType.USER_ORIGINAL
                : CharacterType.USER_REMOTE;
            HeroDataManager.LoadProperties(
                CharacterDataManager.instance.GetCharacterPositionByID(id),
                player,
                id,
                entrant.Level,
                owned?.equipSkills ?? [],
                owned?.equipFancySkills ?? [],
                entrant.IsComputer,
                hardness);
        }

        Utile.NameTheNameless();
        if (!PublicMatchData.Watch_Mode)
        {
            NoteOwnTeam([.. entrants.Where(entrant => entrant.IsOwn).Select(entrant => entrant.Skin)]);
        }
    }

    /// <summary>The report of the match names these characters.</summary>
    private static void NoteOwnTeam(List<SkinData> own)
    {
        Utile.NoteBattlePlayers(own);
        PublicDataManager.instance.curplayerid = own[0].playerID;
        PublicDataManager.instance.skinid = own[0].model;
        UsersDataManager.instance.ShowLobbyCharacterID = own[0].id;
    }
}
