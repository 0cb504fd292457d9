using Sideline;
using Mode = ZanraLobby2Game.GameMode;

/// <summary>
/// Takes a developer straight into an offline match, without title, login or lobby. What kind of match and who plays
/// is set in the scene.
/// </summary>
public sealed partial class QuickStart : Component
{
    private const int DefaultCharacter = 2;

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

    protected override void OnStart()
    {
        LoneScene.Prepare();
        (Mode mode, int own, int others) = gameMode switch
        {
            GameMode.train => (Mode.TRAINING, 1, 0),
            GameMode._1v1 => (Mode.SINGLE_1ON1, 1, 1),
            GameMode._2v2 => (Mode.SINGLE_2ON2, 2, 2),
            _ => (Mode.SINGLE_3ON3, 3, 3),
        };
        SinglePlay.Choose(mode);
        Utile.BeginLocalMatch();
        List<SkinData> home = SkinsOf(homeTeam, own);
        if (specialMove != Zanra.CharacterBehaviour.ID.None)
        {
            home[0] = SkinOf(SpecialMoveChoice.OwnerOf(specialMove, home[0].playerID));
            SpecialMoveChoice.Make(specialMove);
        }

        Utile.LobbyGameDataAddComputerMyself(home);
        Equip(ZanraLobby2Game.Instance.characters[0], homeTeam.FirstOrDefault()?.skills ?? []);
        Utile.LobbyGameDataAddComputerAISelf(SkinsOf(awayTeam, others));
        Utile.LobbyGameDataSave(stage);
    }

    /// <summary>A missing player is played by the character whom everybody has.</summary>
    private static List<SkinData> SkinsOf(List<CharacterPair> team, int players)
    {
        List<SkinData> skins = [];
        for (int i = 0; i < players; i++)
        {
            skins.Add(SkinOf(team.ElementAtOrDefault(i) switch
            {
                null => DefaultCharacter,
                { player: 0 } chosen => (int)chosen.character,
                { } chosen => (int)chosen.player,
            }));
        }

        return skins;
    }

    private static SkinData SkinOf(int id)
        => CharacterDataManager.instance.GetFirstSkinData(id)
            ?? throw new InvalidOperationException($"The character table has no character {id}.");
}
