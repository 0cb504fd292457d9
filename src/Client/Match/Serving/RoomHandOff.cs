using Sideline;

namespace Zanra.Serving;

/// <summary>
/// Takes a process from a room's file into its match without a lobby: the server, or a ticket's holder.
/// </summary>
internal static class RoomHandOff
{
    /// <summary>Does what the room screen does for who has the ticket's one seat.</summary>
    /// <exception cref="FormatException">It is no ticket.</exception>
    public static void Join(RoomFile ticket)
    {
        if (ticket is not { Seats: [RoomFile.Seat seat], Port: > 0 })
        {
            throw new FormatException("A ticket names the server's port and exactly one seat, the player's own.");
        }

        UserData account = UsersDataManager.instance.playUserData;
        account.uid = seat.Uid;
        account.userName = Array.Find(ticket.Players, player => player.Uid == seat.Uid)?.Name ?? "";
        Preferences.Current.Set(CommonData.newGameServerIP, ticket.Address);
        Preferences.Current.Set(CommonData.newGameServerPort, ticket.Port);
        PublicGameData.InGameProtocol = ticket.Protocol;
        PublicMatchData.My_Match_Room_Key = seat.Key;
        PublicMatchData.Watch_Mode = seat.Watches != 0;
        PublicMatchData.Watch_Param = $"{seat.Watches}";
        PublicMatchData.watch_uid = seat.Watches;
        Enter(ticket, seat.Uid);
    }

    /// <summary>Writes the hand-off record as the holder of an account sees it, and loads the match.</summary>
    /// <exception cref="FormatException">The room names what the game doesn't have.</exception>
    public static void Enter(RoomFile room, int ownUid)
    {
        HeroDataManager.LoadWithoutLobby();
        ZanraLobby2Game match = ZanraLobby2Game.Instance;
        GameModeHelper.SetGameMode((GameMode)room.Mode);
        match.stage = room.Court;
        match.networkKey = room.NetworkKey;
        match.replay = false;
        match.characters = [.. room.Players.Select(player => EntryOf(player, ownUid))];
        Utile.NameTheNameless();
        GameTime.matchDuration = room.Seconds;
        GameManager.ReadAhead();
        UISceneMgr.instance.LoadSceneWithBundlePath("assets/zanragame/scenes/game", "Game");
    }

    private static ZanraLobby2Game.CharacterInfo EntryOf(RoomFile.Player player, int ownUid)
    {
        CharacterDataManager characters = CharacterDataManager.instance;
        SkinData skin = characters.GetFirstSkinData(player.Character)
            ?? throw new FormatException($"The room names character {player.Character}, whom the game doesn't have.");
        if (player.Model != 0 && CharacterTable.Find_id(player.Model)?.characterid != player.Character)
        {
            throw new FormatException($"The room gives character {player.Character} a body that is not his.");
        }

        ZanraLobby2Game.CharacterInfo entry = new()
        {
            uid = (uint)player.Uid,
            nickName = player.Name,
            team = (uint)player.Team,
            characterid = (uint)player.Character,
            model = (uint)(player.Model != 0 ? player.Model : skin.model),
            height = (uint)(characters.GetCharacterDataByID(player.Character)?.height ?? 0),
            type = player.Uid == 0 ? ZanraLobby2Game.CharacterType.AI_REMOTE
                : player.Uid == ownUid ? ZanraLobby2Game.CharacterType.USER_ORIGINAL
                : ZanraLobby2Game.CharacterType.USER_REMOTE,
            ai_type = player.Uid == 0 ? 1u : 0u,
            hard = (uint)player.Hard,
            team_trophy = (uint)player.League,
            mentor_list = [.. player.Mentors],
            runes = [.. player.Runes.Select(
                rune => new ZanraLobby2Game.RuneDetailInfo { id = rune.Id, value = rune.Value })],
        };
        string position = characters.GetCharacterPositionByID(player.Character);
        HeroDataManager.LoadProperties(
            position, entry, player.Character, player.Level, null, null, isAI: player.Skills is null, player.Hard);
        if (player.Skills is { } skills)
        {
            HeroDataManager.Equip(entry, skills.Select(skill => (skill.Group, skill.Level, skill.Type)));
        }

        entry.runes.ForEach(rune => HeroDataManager.AddCrestProperty(entry, rune));
        entry.runes.Clear(); // the match would take what is left for modifiers of its own, which bear the same numbers
        return entry;
    }
}
