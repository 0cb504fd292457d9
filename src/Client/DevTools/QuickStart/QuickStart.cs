using Sideline;

/// <summary>
/// Takes a developer straight into an offline match, without title, login or lobby. What kind of match and who plays
/// is set in the scene.
/// </summary>
public sealed partial class QuickStart : Component
{
    private const int DefaultCharacter = 2;
    private const string MatchScene = "gameTempGoInGame";

    public GameMode gameMode;

    /// <summary>The court; 0 for any.</summary>
    public uint stage;

    /// <summary>The user's team, himself first.</summary>
    public List<CharacterPair> homeTeam = [];

    /// <summary>The computer's team.</summary>
    public List<CharacterPair> awayTeam = [];

    /// <summary>
    /// The special move that the user begins with, his gauge full. If it isn't his, he plays as somebody who has it.
    /// </summary>
    public Zanra.CharacterBehaviour.ID specialMove;

    private static CharacterDataManager Characters => CharacterDataManager.instance;

    /// <summary>Writes the players and the court down for the match and goes there.</summary>
    public static void LobbyGameDataSave(uint stage)
    {
        ZanraLobby2Game match = ZanraLobby2Game.Instance;
        match.stage = (int)(stage == 0 ? PublicGameData.GetRandGameStage() : stage);
        match.replay = false;
        match.Save();
        Zanra.GameManager.ReadAhead();
        UISceneMgr.instance.LoadSceneWithBundlePath($"assets/zanralobby/scene/{MatchScene}", MatchScene);
    }

    /// <summary>Adds the user's team: himself, then the team-mates whom the computer plays.</summary>
    public void LobbyGameDataAddComputerMyself(List<SkinData> skins, List<CharacterPair> team, int mentorID)
    {
        UserData account = UsersDataManager.instance.playUserData;
        for (int i = 0; i < skins.Count; i++)
        {
            SkinData skin = skins[i];
            ZanraLobby2Game.CharacterInfo player = Enter(skin, 0, isAI: i > 0);
            player.mentoid = (uint)mentorID;
            player.uid = (uint)account.uid;
            player.nickName = i == 0 ? account.userName : Characters.GetLocalName(skin.playerID);
            List<uint>? skills = i < team.Count
                ? [.. team[i].skills.Select(skill => (uint)GetSkillID(skill.skill, skill.level))]
                : null;
            int level = UsersDataManager.instance.GetPlayerById(skin.playerID)?.level ?? account.level;
            LoadProperties(player, skin.playerID, level, skills, isAI: i > 0);
            player.runes.AddRange(CommonData.c_crestlist);
        }

        CommonData.c_crestlist.Clear();
        PublicDataManager.instance.battlePlayer1 = skins.ElementAtOrDefault(0)?.playerID ?? 0;
        PublicDataManager.instance.battlePlayer2 = skins.ElementAtOrDefault(1)?.playerID ?? 0;
        PublicDataManager.instance.battlePlayer3 = skins.ElementAtOrDefault(2)?.playerID ?? 0;
    }

    /// <summary>Adds the computer's team.</summary>
    public void LobbyGameDataAddComputerAISelf(List<SkinData> skins)
    {
        foreach (SkinData skin in skins)
        {
            ZanraLobby2Game.CharacterInfo player = Enter(skin, 1, isAI: true);
            player.nickName = Characters.GetLocalName(skin.playerID);
            LoadProperties(player, skin.playerID, Utile.LevelOfComputer(skin), null, isAI: true);
        }

        CommonData.scenceID = CommonData.storyGameMode == ZanraLobby2Game.StoryGameMode.None
            ? 0
            : CommonData.storyScenceID;
        UsersDataManager.enemyId1 = UsersDataManager.enemyId2 = UsersDataManager.enemyId3 = 0;
    }

    protected override void OnStart()
    {
        LoneScene.Prepare();
        PrepareMatch();
        int players = gameMode == GameMode.train ? 1 : (int)gameMode + 1;
        List<SkinData> home = SkinsOf(homeTeam, players);
        if (specialMove != Zanra.CharacterBehaviour.ID.None)
        {
            home[0] = SkinOf(SpecialMoveChoice.OwnerOf(specialMove, home[0].playerID));
            SpecialMoveChoice.Make(specialMove);
        }

        LobbyGameDataAddComputerMyself(home, homeTeam, 0);
        LobbyGameDataAddComputerAISelf(SkinsOf(awayTeam, gameMode == GameMode.train ? 0 : players));
        LobbyGameDataSave(stage);
    }

    /// <summary>A missing player is played by the character whom everybody has.</summary>
    private static List<SkinData> SkinsOf(List<CharacterPair> team, int players)
    {
        List<SkinData> skins = [];
        for (int i = 0; i < players; i++)
        {
            skins.Add(SkinOf(i < team.Count ? (int)team[i].character : DefaultCharacter));
        }

        return skins;
    }

    private static SkinData SkinOf(int id)
        => Characters.GetFirstSkinData(id)
            ?? throw new InvalidOperationException($"The character table has no character {id}.");

    private static ZanraLobby2Game.CharacterInfo Enter(SkinData skin, uint team, bool isAI)
    {
        ZanraLobby2Game.CharacterInfo player = new()
        {
            model = (uint)skin.model,
            characterid = (uint)skin.playerID,
            skin_index = (uint)skin.skinIndex,
            height = (uint)(Characters.GetCharacterDataByID(skin.playerID)?.height ?? 0),
            type = isAI
                ? ZanraLobby2Game.CharacterType.AI_ORIGINAL
                : ZanraLobby2Game.CharacterType.USER_ORIGINAL,
            team = team,
        };
        ZanraLobby2Game.Instance.characters.Add(player);
        return player;
    }

    private void PrepareMatch()
    {
        ZanraLobby2Game match = ZanraLobby2Game.Instance;
        match.gameMode = gameMode switch
        {
            GameMode.train => ZanraLobby2Game.GameMode.TRAINING,
            GameMode._1v1 => ZanraLobby2Game.GameMode.SINGLE_1ON1,
            GameMode._2v2 => ZanraLobby2Game.GameMode.SINGLE_2ON2,
            _ => ZanraLobby2Game.GameMode.SINGLE_3ON3,
        };
        match.ip = "localhost";
        match.port = 0;
        match.networkKey = PublicMatchData.Match_Room_Guid;
        match.deepAI = PublicMatchData.deepAI;
        match.characters.Clear();
    }
}
