using Sideline;
using Zanra;

namespace Coach;

/// <summary>One whole match between two brains, without a window and without a person.</summary>
public sealed class Bout : IDisposable
{
    /// <summary>No whole match takes so many frames for a second of its clock, extra time and all.</summary>
    private const int MostFrames = 60 * 20;

    private readonly GameProcess _game;
    private readonly float _seconds;
    private readonly Person? _person;

    /// <summary>Loads the match up to its opening.</summary>
    /// <param name="seed">The same seed gives the same match.</param>
    /// <param name="players">
    /// The characters of the first side, then as many of the second. A stage of the story wants the person's alone.
    /// </param>
    /// <param name="home">Who plays the first side.</param>
    /// <param name="away">Who plays the second.</param>
    /// <param name="seconds">How long the match lasts.</param>
    public Bout(ulong seed, int[] players, Brain home, Brain away, float seconds = GameTime.MATCH_DURATION)
    {
        (_game, _seconds) = (new GameProcess(seed), seconds);
        if (away.Stage > 0)
        {
            Career.GoTo(away.Stage, players[0]);
        }
        else
        {
            SetUp(players, home, away);
        }

        GameTime.matchDuration = seconds;
        PlayUntil(() => GameManager.Instance?.state.behaviour == GameBehaviour.ID.Opening);
        home.TakeOver(0);
        away.TakeOver(1);
        _person = home.IsPerson ? new Person(Engine.Input, home.Name) : null;
    }

    public Engine Engine => _game.Engine;

    /// <summary>Plays to the end, and answers what each side did.</summary>
    public BoxScore[] Play()
    {
        Scorekeeper keeper = new();
        PlayUntil(() =>
        {
            keeper.Watch();
            return GameManager.Current.state.behaviour == GameBehaviour.ID.MatchResult;
        });
        return keeper.Close();
    }

    /// <summary>Plays until something is the case.</summary>
    /// <exception cref="InvalidOperationException">The game had a problem, or it never came to that.</exception>
    public void PlayUntil(Func<bool> isDone)
    {
        for (int frame = 0; !isDone(); frame++)
        {
            _person?.Play();
            _game.Engine.Step();
            if (_game.Problems is [Problem problem, ..])
            {
                throw new InvalidOperationException(problem.Text, problem.Error);
            }

            if (frame > MostFrames * MathF.Max(_seconds, GameTime.MATCH_DURATION))
            {
                throw new InvalidOperationException($"The match hangs in {GameManager.Instance?.state.behaviour}.");
            }
        }
    }

    public void Dispose() => _game.Dispose();

    private void SetUp(int[] players, Brain home, Brain away)
    {
        int size = players.Length / 2;
        List<QuickStart.CharacterPair> field =
            [.. players.Select(id => new QuickStart.CharacterPair { character = (QuickStart.Character)id })];
        Brain.Prepare(home, away, (ZanraLobby2Game.GameMode)(size - 1));
        new SceneObject("QuickStart").Add<QuickStart>(start =>
            (start.gameMode, start.stage, start.homeTeam, start.awayTeam) =
                ((QuickStart.GameMode)(size - 1), 3, field[..size], field[size..]));
        _game.Engine.Step();
        Brain.Prepare(home, away, (ZanraLobby2Game.GameMode)(size - 1));

        ZanraLobby2Game match = ZanraLobby2Game.Instance;
        foreach (ZanraLobby2Game.CharacterInfo player in home.IsPerson ? [] : match.characters)
        {
            player.type = ZanraLobby2Game.CharacterType.AI_ORIGINAL;
        }

        if (away.Name == Brain.Title)
        {
            match.characters.Clear();
            match.characters.AddRange(ZanraGameTitleStart.OfflinePlayers());
        }

        match.characters.ForEach(player => (player.team == 0 ? home : away).Equip(player));
        match.Save();
    }
}
