using CharacterInfo = ZanraLobby2Game.CharacterInfo;

/// <content>The match that needs no login.</content>
public sealed partial class ZanraGameTitleStart
{
    private const int OfflineLevel = 30;

    /// <summary>The row of the table of trees for who duels a beginner.</summary>
    private const int EasiestScene = 1;

    /// <summary>Starts a one-on-one match against the computer, with players who are always the same.</summary>
    public void OnClickAIEnter()
    {
        // What is left of an earlier login would lead the result into a lobby that is not there.
        UsersDataManager.instance.playUserData.sid = "";
        UIContextMgr.Clear();

        Utile.BeginLocalMatch();
        ZanraLobby2Game match = ZanraLobby2Game.Instance;
        match.gameMode = ZanraLobby2Game.GameMode.SINGLE_1ON1;
        match.characters.AddRange(OfflinePlayers());
        Utile.LobbyGameDataSave(0);

        // It is the first button that a newcomer presses.
        CommonData.scenceID = EasiestScene;
    }

    /// <summary>The user and his rival.</summary>
    public static List<CharacterInfo> OfflinePlayers() =>
    [
        Enter(
            new CharacterInfo { type = ZanraLobby2Game.CharacterType.USER_ORIGINAL, uid = 100112011, team = 0 },
            17,
            "TITLE_OFFLINE_USER",
            [227, 307, 301, 308, 505, 304, 20003, 38],
            [10002]),
        Enter(
            new CharacterInfo { type = ZanraLobby2Game.CharacterType.AI_ORIGINAL, uid = 100112012, team = 1 },
            14,
            "TITLE_OFFLINE_RIVAL",
            [301, 210, 505, 308, 201, 209, 20003, 38],
            [10114]),
    ];

    private static CharacterInfo Enter(
        CharacterInfo player, int id, string nameKey, List<uint> skills, List<uint> moves)
    {
        CharacterDataManager catalogue = CharacterDataManager.instance;
        player.model = (uint)id;
        player.characterid = (uint)id;
        player.skin_index = 1;
        player.nickName = Localization.Localize(nameKey);
        player.height = (uint)(catalogue.GetCharacterDataByID(id)?.height ?? 0);
        HeroDataManager.LoadProperties(
            catalogue.GetCharacterPositionByID(id), player, id, OfflineLevel, skills, moves, isAI: false, hard: 1);
        return player;
    }
}
