using Sideline;
using Zanra;
using State = Zanra.GameBehaviour.ID;

/// <summary>A match of six from its opening to the next one, played and looked through as a player would.</summary>
public sealed class WholeShowTests
{
    private const int AllEffects = 1;
    private const int NoEffects = 3;

    private static readonly Control s_shoot = new(Key.J, PadButton.A);
    private static readonly Control s_confirm = new(Key.Enter, PadButton.A);
    private static readonly Control s_back = new(Key.Escape, PadButton.B);
    private static readonly Control s_skills = new(Key.H, PadButton.RightStick);

    private static readonly Control[] s_moves =
    [
        s_shoot, new(Key.K, PadButton.X), new(Key.L, PadButton.Y), new(Key.I, PadButton.B),
        new(Key.U, PadButton.RightTrigger),
    ];

    private static readonly (string Name, Control Opens, Control Closes)[] s_panels =
    [
        ("InMatchOptions", new(Key.O, PadButton.Start), s_back),
        ("Scores", new(Key.G, PadButton.Select), s_back),
        ("Skills", s_skills, s_skills),
    ];

    /// <summary>Statistics, mentors, tasks and quick chat: none of them takes the keys in a match alone.</summary>
    private static readonly Control[] s_glances =
    [
        new(Key.P, PadButton.Down), new(Key.M, PadButton.LeftStick), new(Key.N, PadButton.Left),
        new(Key.T, PadButton.Up),
    ];

    [Fact]
    public void Nothing_is_missing_and_neither_the_pad_nor_the_show_changes_the_match()
    {
        using LogLines complaints = new(LogLevel.Warning);
        Assert.Equal(Play(byPad: false, hasShow: true), Play(byPad: true, hasShow: false));
        Assert.True(complaints.Lines is [], string.Join('\n', complaints.Lines.Distinct()));
    }

    /// <summary>Answers the match's fingerprint after every press.</summary>
    private static List<ulong> Play(bool byPad, bool hasShow)
    {
        using HeadlessMatch match = new(seed: 5, QuickStart.GameMode._3v3, lobby: _ =>
        {
            GlobalConfigureManager.IN_GAME_EFFECT = hasShow ? AllEffects : NoEffects;
            GlobalConfigureManager.OPEN_BACKGROUND_MUSIC = GlobalConfigureManager.OPEN_ENVIRONMENT_MUSIC = hasShow;
        });
        match.Engine.ProblemFound += problem => Log.Error($"{problem.Text} {problem.Error}");
        JoypadManager.Setup();
        InputState input = match.Engine.Input;
        input.PlugPad(byPad);
        match.PlayUntil(State.Playing, 15);
        foreach ((string name, Control opens, Control closes) in s_panels)
        {
            Press(opens, 0.1);
            Assert.Equal(name, match.Engine.Focus.Keeper?.Object.Name);
            Press(closes, 0.1);
            Assert.Null(match.Engine.Focus.Keeper);
        }

        Array.ForEach(s_glances, glance => Press(glance, 0.6));
        List<ulong> prints = [];
        HashSet<CharacterBehaviour.ID> moves = [];
        for (Random whim = new(3); match.State != State.MatchResult;)
        {
            Assert.True(prints.Count < 2000, "The match has no end.");
            Steer(whim.Next(-1, 2), whim.Next(-1, 2));
            Press(s_moves[whim.Next(s_moves.Length)], 0.1 * whim.Next(1, 7));
            moves.Add(match.User.state.behaviour);
            prints.Add(match.Fingerprint());
        }

        Assert.True(moves.Count > 5, $"The user did no more than {string.Join(", ", moves)}.");
        Steer(0, 0);
        match.PlayUntil(() => GameManager.Instance is null or { IsPlayhighlightRunning: true }, 20);
        match.Play(3);
        if (GameManager.Instance is { IsPlayhighlightRunning: true })
        {
            Press(s_confirm, 0.1);
        }

        match.PlayUntil(() => Scene.Find<PlainResult>() != null, 10);
        match.Play(4);
        Press(s_shoot, 0.2);
        match.PlayUntil(() => GameManager.Instance != null && match.State == State.Jumpball, 15);
        return prints;

        void Press(Control control, double seconds)
        {
            Set(control, true);
            match.Play(seconds);
            Set(control, false);
            match.Play(0.15);
        }

        void Set(Control control, bool isDown)
        {
            if (byPad)
            {
                (isDown ? input.Press : (Action<PadButton>)input.Release)(control.Button);
            }
            else
            {
                (isDown ? input.Press : (Action<Key>)input.Release)(control.Key);
            }
        }

        void Steer(int right, int up)
        {
            if (byPad)
            {
                match.Tilt(right, up);
                return;
            }

            Set(new Control(Key.D, default), right > 0);
            Set(new Control(Key.A, default), right < 0);
            Set(new Control(Key.W, default), up > 0);
            Set(new Control(Key.S, default), up < 0);
        }
    }

    private sealed record Control(Key Key, PadButton Button);
}
