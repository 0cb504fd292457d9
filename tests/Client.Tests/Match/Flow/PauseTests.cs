using Sideline;
using Zanra;
using Mode = ZanraLobby2Game.GameMode;

/// <summary>A match that nobody else plays waits while its player is asked something, or is away.</summary>
public sealed class PauseTests
{
    private static UIInMatchOptions Options => GameManager.Current.ui.option!;

    [Theory]
    [InlineData(Mode.SINGLE_1ON1)]
    [InlineData(Mode.SINGLE_2ON2)]
    [InlineData(Mode.SINGLE_3ON3)]
    [InlineData(Mode.TUTORIAL)]
    [InlineData(Mode.TRAINING)]
    [InlineData(Mode.BASIC_TRAINING)]
    public void After_a_pause_everything_goes_on_as_if_there_had_been_none(Mode mode)
        => Assert.Equal(Course(mode, pause: 0), Course(mode, pause: 9));

    [Fact]
    public void Whoever_is_away_finds_the_options_open_and_goes_on_by_himself()
    {
        using HeadlessMatch match = new();
        match.Begin(match.User);
        match.Engine.SetFocused(false);
        match.Play(2);
        Assert.False(Options.Object.Active);
        match.Play(2);
        float clock = match.MatchClock;
        match.Play(20);
        match.Engine.SetFocused(true);
        match.Play(1);
        Assert.Equal((true, clock), (Options.Object.Active, match.MatchClock));

        match.Hold(Key.Escape, 0.1);
        match.Play(3);
        Assert.False(Options.Object.Active);
        Assert.InRange(match.MatchClock, 0, clock - 2);

        // As a window does that was minimised.
        match.Engine.SetFocused(false);
        match.Play(0.1);
        match.Engine.Clock.Miss(10);
        match.Engine.SetFocused(true);
        match.Play(1);
        Assert.True(Options.Object.Active);
    }

    [Fact]
    public void A_machine_that_is_slow_to_draw_opens_no_options_and_one_that_has_slept_does()
    {
        using HeadlessMatch match = new();
        match.Begin(match.User);
        match.Engine.Clock.Miss(10);
        match.Play(1);
        Assert.False(Options.Object.Active);
        match.Engine.Clock.Miss(60);
        match.Play(1);
        Assert.True(Options.Object.Active);
    }

    /// <summary>Its battery is empty. One that only lies there may go.</summary>
    [Fact]
    public void A_match_waits_for_the_pad_that_its_player_uses()
    {
        using HeadlessMatch match = new();
        match.Begin(match.User);
        match.Engine.Input.PlugPad(true);
        match.Play(0.1);
        match.Engine.Input.PlugPad(false);
        match.Play(1);
        Assert.False(Options.Object.Active);

        match.Engine.Input.PlugPad(true);
        match.Engine.Input.Tilt(PadAxis.LeftX, 1);
        match.Play(0.1);
        match.Engine.Input.PlugPad(false);
        match.Play(1);
        Assert.True(Options.Object.Active);
    }

    [Fact]
    public void Whoever_turns_away_while_a_match_loads_finds_it_waiting()
    {
        using HeadlessMatch match = new(roster: _ =>
        {
            Engine.Current.SetFocused(false);
            Engine.Current.Step(5);
        });
        match.PlayUntil(() => Options.Object.Active, 20);
    }

    [Fact]
    public void The_press_that_closes_the_options_is_no_shot()
    {
        using HeadlessMatch match = new();
        match.Begin(match.User);
        HeadlessMatch.StopBrain(match.Opponent);
        match.Engine.Input.PlugPad(true);
        Options.OnInMatchOptionOpen();
        match.Play(0.5);
        match.Engine.Input.Press(PadButton.A);
        match.Play(0.02);
        Options.Object.Find("Window/Buttons/Close")!.Get<Touchable>()!.Click();
        match.Play(0.5);
        Assert.False(Options.Object.Active);
        Assert.Equal(BallBehaviour.ID.OWNED, match.Ball.state.behaviour);
        Assert.False(match.User.input.circle);
    }

    [Fact]
    public void No_match_among_people_waits_and_no_replay()
    {
        using HeadlessMatch match = new();
        foreach (Mode mode in Enum.GetValues<Mode>())
        {
            ZanraLobby2Game.Instance.gameMode = mode;
            ZanraLobby2Game.Instance.replay = false;
            Assert.False(GameModeHelper.isAlone && $"{mode}".StartsWith("MULTI", StringComparison.Ordinal));
            ZanraLobby2Game.Instance.replay = true;
            Assert.False(GameModeHelper.isAlone);
        }
    }

    /// <summary>What a match shows second by second, which a pause may have interrupted while much was going on.</summary>
    private static List<(ulong Match, bool Drives, float Gauge)> Course(Mode mode, double pause)
    {
        using HeadlessMatch match = mode switch
        {
            Mode.SINGLE_1ON1 => new(mode: QuickStart.GameMode._1v1),
            Mode.SINGLE_2ON2 => new(mode: QuickStart.GameMode._2v2),
            Mode.SINGLE_3ON3 => new(mode: QuickStart.GameMode._3v3),
            _ => HeadlessMatch.Alone(mode),
        };
        match.Play(9);
        match.Tilt(0.5f, 1);
        match.Hold(HeadlessMatch.Drive, 0.3);
        if (pause > 0)
        {
            Options.OnInMatchOptionOpen();
            match.Tilt(0, 0);
            match.Hold(HeadlessMatch.Shoot, pause);
            Options.OnInMatchOptionClose();
            match.Tilt(0.5f, 1);
        }

        List<(ulong, bool, float)> seen = [];
        for (int second = 0; second < 20; second++)
        {
            match.Play(0.5);
            CharacterSkill skill = match.User.skill;
            seen.Add((
                match.Fingerprint(),
                skill.cooldownTime?.IsWaitingCooldown(CharacterBehaviour.ID.Drivein, out _, true) == true,
                skill.vimor?.gauge ?? 0));
        }

        return seen;
    }
}
