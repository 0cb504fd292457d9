using Sideline;
using static StoryWords;

/// <summary>
/// Shows the two teams of a stage, lets the player choose with whom of his he plays, and begins the match. The stage
/// says who else is in it.
/// </summary>
public sealed class StorySelectCharacter : TeamSetUp
{
    public Label StageName = null!;
    public Label StageWords = null!;
    public Label Mentors = null!;

    /// <summary>What the teams are good at.</summary>
    public Label Strengths = null!;
    public SceneObject Tasks = null!;

    private LineUp? _lineUp;

    /// <summary>The same for the same player, so nothing is kept of whom he has tried before.</summary>
    protected override LineUp LineUp
        => _lineUp ??= LineUp.For(Stage);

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
        Sheet.Show(rival, Utile.LevelOfComputer(LineUp.FirstSkinOf(rival), Stage.Mode, Stage.scenceID));
    }

    /// <summary>Goes to the match. Who quits it or leaves its result comes back to the stages.</summary>
    public void StartGame()
    {
        if (!LobbyGuard.IsIdle() || context?.OnPeek != true)
        {
            return;
        }

        (Story.Story_Stage stage, LineUp players) = (Stage, LineUp);
        UIContextMgr.RemoveCurrentContxt();
        SinglePlay.StartStage(stage, players);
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
        Strengths.Text = string.Join('\n', StrengthsOf(Stage));
        ShowTasks(Tasks, Stage, Stage.TasksDone);
    }
}
