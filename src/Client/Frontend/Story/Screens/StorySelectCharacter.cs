using Sideline;
using static StoryWords;
using static ZanraLobby2Game;

/// <summary>
/// Shows the two teams of a stage, lets the player choose whom of his he steers, and begins the match.
/// </summary>
public sealed class StorySelectCharacter : KoUIBehaviour
{
    public List<PlayerCard> OwnSeats = [];
    public List<PlayerCard> RivalSeats = [];
    public Label StageName = null!;
    public Label StageWords = null!;
    public Label Hint = null!;
    public Label Mentors = null!;
    public SceneObject Tasks = null!;
    public CharacterFigure Figure = null!;
    public RatingSheet Sheet = null!;

    private Story.Story_Stage Stage
        => (context as StorySelectCharacterContext)?.Stage ?? PublicGameData.CurrentOpenedStoryStage
            ?? throw new InvalidOperationException("The story has no stages.");

    private List<SkinData> Own => SkinsOf(Stage.self_team).ConvertAll(skin => LineUp.SkinOf(skin.playerID));

    private List<SkinData> Rivals => SkinsOf(Stage.enermy_team);

    public override void Refresh() => ChooseSeat(Picked);

    /// <summary>Has the player steer the character on a seat of his team.</summary>
    public void ChooseSeat(int seat)
    {
        Picked = seat;
        (List<SkinData> own, List<SkinData> rivals) = (Own, Rivals);
        for (int i = 0; i < OwnSeats.Count; i++)
        {
            OwnSeats[i].Object.Active = RivalSeats[i].Object.Active = i < own.Count;
            if (i < own.Count)
            {
                OwnSeats[i].Show(own[i], Say(i == seat ? "SETUP_YOU" : "SETUP_MATE"));
                OwnSeats[i].Picked.Active = i == seat;
                RivalSeats[i].Show(rivals[i], Say("SETUP_RIVAL"));
            }
        }

        (StageName.Text, StageWords.Text) = (Heading(Stage), Stage.desc);
        Hint.Text = Say(own.Count > 1 ? "STORY_PICK" : "STORY_ALONE", Utile.GetCharacterName(own[0]));
        Mentors.Text = Say(
            "STORY_MENTORS",
            Utile.Listed(MentorDataManager.HelpersIn(Stage.Mentors).Select(MentorDataManager.NameOf)),
            Engine.Current.Input.NameOf("Mentor Tips"));
        ShowTasks(Tasks, Stage, []);
        Figure.Show(own[seat].model);
        Sheet.Show(own[seat].playerID, Ko_GameThreeTrainingMode.LevelOf(own[seat].playerID));
    }

    /// <summary>Shows what one of the computer's players can do.</summary>
    public void LookAtRival(int seat) => Sheet.Show(
        Rivals[seat].playerID,
        Zanra.BehavTreeConfig.instance.GetAIData($"{ModeOf(Stage)}", Stage.scenceID, Rivals[seat].model, 0).level);

    /// <summary>Goes to the match. Who quits it or leaves its result comes back to the stages.</summary>
    public void StartGame()
    {
        if (!LobbyGuard.IsIdle() || context?.OnPeek != true)
        {
            return;
        }

        Story.Story_Stage stage = CommonData.story_stage = Stage;
        List<SkinData> own = Own;
        (own[0], own[Picked]) = (own[Picked], own[0]);
        CommonData.storyGameMode = (StoryGameMode)stage.game_mode;
        (CommonData.storySection, CommonData.storyID) = (stage.part, stage.ID);

        // Adding the rivals reads the scene for their level before it sets it.
        CommonData.scenceID = CommonData.storyScenceID = stage.scenceID;
        SinglePlay.Choose(ModeOf(stage));
        SinglePlay.Begin(own, stage.Mentors);
        Utile.LobbyGameDataAddComputerAISelf(Rivals);
        foreach (CharacterInfo player in Instance.characters)
        {
            player.team_trophy = (uint)stage.Trophies.ElementAtOrDefault((int)player.team);
        }

        UIContextMgr.RemoveCurrentContxt();
        Utile.LobbyGameDataSave((uint)stage.Court);
    }

    private static GameMode ModeOf(Story.Story_Stage stage) => GameMode.SINGLE_1ON1 + (stage.game_mode - 1);

    private static List<SkinData> SkinsOf(Story.StoryTeam team)
        => [.. team.playerID.Select(CharacterDataManager.instance.GetSkinDataByID).OfType<SkinData>()];
}
