/*
 * Plays matches from the developers' lobby by clicking, typing and setting its drop-downs, then
 * checks the match or the message that follows. Open loads the lobby scene and is called first in
 * each test, except that a replay is stored before it. Lobby and Roster read the current instances
 * anew at each use. Starting a match takes time, so tests wait for GameManager to report
 * everything loaded before they look at it.
 */
using Sideline;
using Zanra;

/// <summary>Matches out of the developers' bare lobby.</summary>
public sealed class DeveloperLobbyTests : IDisposable
{
    private readonly GameProcess _game = new();
    private readonly Player _player;

    public DeveloperLobbyTests() => _player = new(_game);

    private static UIDummyLobby Lobby => UIDummyLobby.Instance!;

    private static List<ZanraLobby2Game.CharacterInfo> Roster => ZanraLobby2Game.Instance.characters;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The place in the drop-down is not the number of the stage: places 0, 1 and 2 stand for the
    /// stages 3, 5 and 6.
    /// </summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(1, 5)]
    [InlineData(2, 6)]
    public void Each_court_begins_with_six_players_of_their_own_ratings(int court, int stage)
    {
        Open();
        Assert.Equal([0u, 0u, 0u, 1u, 1u, 1u], Roster.Select(player => player.team));
        // Gives each of the six seats a different model, so that every player has to get the
        // ratings of his own character.
        foreach ((int seat, uint model) in ((uint[])[21, 114, 2, 23, 30, 35]).Index())
        {
            Roster[seat].model = model;
        }

        Lobby.stageDropdown.Value = court;
        _player.Click("DeveloperLobby/Start");
        // The manager may not exist yet while the match is loading, and a null then counts as not
        // loaded.
        _player.WaitFor(() => GameManager.Instance?.m_bLoadedAll == true, "the match");

        Assert.Equal(stage, ZanraLobby2Game.Instance.stage);
        Assert.Equal(6, Character.GetAll().Count);
        Assert.Distinct(Roster.Select(player => player.nickName));
        // The jump rating must equal that of the same character at level 1.
        Assert.All(Roster, player => Assert.Equal(
            HeroDataManager.RatingsOf((int)player.characterid, 1).jump, player.stat!.jump));
        UIGame.OnQuitGame();
        _player.See("DeveloperLobby/Start");
        Assert.Empty(_game.Problems);
    }

    [Theory]
    [InlineData(ZanraLobby2Game.GameMode.SINGLE_2ON2, 4)]
    [InlineData(ZanraLobby2Game.GameMode.TRAINING, 1)]
    public void A_mode_brings_its_players_along(ZanraLobby2Game.GameMode mode, int players)
    {
        Open();
        // The value of the mode is used as the place in the drop-down, so the options have to
        // stand in the order of the enum's values. The roster is resized at this point, before the
        // start.
        Lobby.gameModeDropdown.Value = (int)mode;
        Assert.Equal(players, Roster.Count);
        _player.Click("DeveloperLobby/Start");
        _player.WaitFor(() => GameManager.Instance?.m_bLoadedAll == true, "the match");
        Assert.Equal(mode, ZanraLobby2Game.Instance.gameMode);
        Assert.Empty(_game.Problems);
    }

    [Fact]
    public void A_stored_replay_is_watched_and_deleted()
    {
        string file = ReplayManager.GenerateUniquePath();
        // The replay is stored before the lobby opens, so that its entry is there to be clicked.
        SafeFile.Write(file, ReplayFormat.Pack(ReplayFormat.Write(ReplayFileTests.Sample())));
        Open();
        _player.Click("Files/Replay");
        _player.Click("Highlight/Return");
        _player.Click("Replay/Delete");
        _player.WaitFor(() => Player.Seen("Files/Replay") is null, "the file to go");
        Assert.False(File.Exists(file));
        Assert.Empty(_game.Problems);
    }

    [Fact]
    public void A_number_of_players_keeps_those_who_are_there_and_what_cannot_be_played_says_why()
    {
        Open();
        Roster[1].model = 14;
        _player.Type("DeveloperLobby/Count", "4");
        // Shrinking from six to four keeps the front seats with their changes: seat 1 still has
        // model 14, the others the 2 they began with.
        Assert.Equal([2u, 14u, 2u, 2u], Roster.Select(player => player.model));
        // Nine players are too many, and the roster stays at four.
        _player.Type("DeveloperLobby/Count", "9");
        Assert.Equal(4, Roster.Count);

        _player.Click("DeveloperLobby/Start");
        // Four players do not suit the chosen mode, which needs six, so a message appears instead
        // of a match. It has to be closed before the next start.
        _player.WaitFor(() => Player.Words.Any(words => words.StartsWith("This mode has 6", StringComparison.Ordinal)), "why");
        _player.Click("Buttons/OnlyOk");
        Lobby.gameModeDropdown.Value = (int)ZanraLobby2Game.GameMode.MULTI_3ON3_AI0;
        _player.Click("DeveloperLobby/Start");
        _player.WaitFor(() => Player.Words.Any(words => words.Contains("--join", StringComparison.Ordinal)), "the way");
    }

    /// <summary>
    /// The length is held in a static value that outlives a match. It survives the return to the
    /// lobby, where the field still shows 20, and is put back to MATCH_DURATION on the way to the
    /// title.
    /// </summary>
    [Fact]
    public void A_length_counts_only_for_its_own_matches()
    {
        Open();
        _player.Type("DeveloperLobby/Seconds", "20");
        _player.Click("DeveloperLobby/Start");
        _player.WaitFor(() => GameManager.Instance?.m_bLoadedAll == true, "the match");
        Assert.Equal(20, GameTime.matchDuration);
        UIGame.OnQuitGame();
        Assert.Equal("20", _player.See("DeveloperLobby/Seconds").Get<InputField>()!.Text);
        _player.Click("Frame/Back");
        _player.WaitFor(() => Scene.Active.Name == "title", "the title");
        Assert.Equal(GameTime.MATCH_DURATION, GameTime.matchDuration);
    }

    private void Open()
    {
        Scene.Load("assets/zanralobby/scene/developerLobby.scene");
        _player.See("DeveloperLobby/Start");
        _game.Play(0.2);
    }
}
