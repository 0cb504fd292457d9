using Sideline;
using static StoryWords;
using static ZanraLobby2Game;

/// <summary>
/// Shows the two teams of a stage, lets the player choose with whom of his he plays, and begins the match. The stage
/// says who else is in it.
/// </summary>
public sealed class StorySelectCharacter : TeamSetUp
{
    public Label StageName = null!;
    public Label StageWords = null!;
    public Label Mentors = null!;
    public SceneObject Tasks = null!;

    private LineUp? _lineUp;

    /// <summary>The same for the same player, so nothing is kept of whom he has tried before.</summary>
    protected override LineUp LineUp
        => _lineUp ??= new([.. CharactersOf(Stage.enermy_team)], CharactersOf(Stage.self_team));

    protected override bool PicksMates => false;

    private Story.Story_Stage Stage
        => (context as StorySelectCharacterContext)?.Stage ?? PublicGameData.CurrentOpenedStoryStage
            ?? throw new InvalidOperationException("The story has no stages.");

    public override void Refresh()
    {
        _lineUp = null;
        base.Refresh();
    }

    /// <summary>Shows what one of the computer's players can do.</summary>
    public void LookAtRival(int seat)
    {
        int rival = LineUp.Rivals[seat];
        int model = LineUp.FirstSkinOf(rival).model;
        Sheet.Show(
            rival, Zanra.BehavTreeConfig.instance.GetAIData($"{ModeOf(Stage)}", Stage.scenceID, model, 0).level);
    }

    /// <summary>Goes to the match. Who quits it or leaves its result comes back to the stages.</summary>
    public void StartGame()
    {
        if (!LobbyGuard.IsIdle() || context?.OnPeek != true)
        {
            return;
        }

        Story.Story_Stage stage = CommonData.story_stage = Stage;
        LineUp players = LineUp;
        CommonData.storyGameMode = (StoryGameMode)stage.game_mode;
        (CommonData.storySection, CommonData.storyID) = (stage.part, stage.ID);

        // Adding the rivals reads the scene for their level before it sets it.
        CommonData.scenceID = CommonData.storyScenceID = stage.scenceID;
        SinglePlay.Choose(ModeOf(stage));
        SinglePlay.Begin(players.Own.ConvertAll(LineUp.SkinOf), stage.Mentors);
        Utile.LobbyGameDataAddComputerAISelf([.. players.Rivals.Select(LineUp.FirstSkinOf)]);
        foreach (CharacterInfo player in Instance.characters)
        {
            player.team_trophy = (uint)stage.Trophies.ElementAtOrDefault((int)player.team);
        }

        UIContextMgr.RemoveCurrentContxt();
        Utile.LobbyGameDataSave((uint)stage.Court);
    }

    /// <summary>Whom he picks stands in the lobby from now on, and so plays the next stage too.</summary>
    protected override void Seat(int characterID)
    {
        UsersDataManager.instance.ShowLobbyCharacterID = LineUp.SkinOf(characterID).id;
        _lineUp = null;
    }

    protected override void ShowTeams()
    {
        base.ShowTeams();
        (StageName.Text, StageWords.Text) = (Heading(Stage), Stage.desc);
        Mentors.Text = Say(
            "STORY_MENTORS",
            Utile.Listed(MentorDataManager.HelpersIn(Stage.Mentors).Select(MentorDataManager.NameOf)),
            Engine.Current.Input.NameOf("Mentor Tips"));
        ShowTasks(Tasks, Stage, []);
    }

    private static GameMode ModeOf(Story.Story_Stage stage) => GameMode.SINGLE_1ON1 + (stage.game_mode - 1);

    private static IEnumerable<int> CharactersOf(Story.StoryTeam team)
        => team.playerID.ConvertAll(CharacterDataManager.instance.GetCharacterIDBySkinID);
}
