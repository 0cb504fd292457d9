using Zanra;

/// <summary>What the coach tells a newcomer in his first match, in which that one only stands and reads.</summary>
public sealed class CoachTests : IDisposable
{
    private readonly HeadlessMatch _match = new();

    public void Dispose() => _match.Dispose();

    [Fact]
    public void He_names_the_buttons_for_the_jump_ball_a_block_and_a_steal_once_and_in_time()
    {
        UIPlayHelper coach = _match.Manager.ui.plays.playHelper!;
        List<string> heard = [];
        int concededBefore = -1;
        for (double left = 60; left > 0; left -= 0.1)
        {
            _match.Play(0.1);
            if (coach.bubble.Object.Active && coach.dialogue.Text != heard.LastOrDefault())
            {
                heard.Add(coach.dialogue.Text);
                concededBefore = heard.Count == 2 ? _match.Score.Other : concededBefore;
            }
        }

        Assert.Equal(
            ["ress J to jump for it.", "ress J to block.", "ress K to steal."],
            heard.Select(line => line[line.IndexOf("ress ", StringComparison.Ordinal)..]));
        Assert.Equal(0, concededBefore);
    }

    [Fact]
    public void Who_keeps_a_ball_that_he_must_take_out_first_is_told_so()
    {
        UIPlayHelper coach = _match.Manager.ui.plays.playHelper!;
        _match.Bench(_match.Opponent, 7, 13);
        _match.Begin(_match.Opponent);
        _match.Throw(_match.Opponent, goalIn: false);
        _match.PlayUntil(() => _match.ShotClock > 19, 5);
        _match.Place(_match.User, 0, 8);
        _match.GiveBall(_match.User);
        _match.PlayUntil(GameBehaviour.ID.BallClear, 1);
        _match.Play(3);
        Assert.DoesNotContain("past the arc", coach.dialogue.Text);
        _match.Play(1.5);
        Assert.True(coach.bubble.Object.Active);
        Assert.Contains("past the arc", coach.dialogue.Text);
    }

    [Fact]
    public void Who_runs_against_his_man_is_told_the_ways_past_him()
    {
        UIPlayHelper coach = _match.Manager.ui.plays.playHelper!;
        _match.Begin(_match.User);
        _match.Place(_match.User, 0, 6);
        _match.Place(_match.Opponent, 0, 7);
        _match.Tilt(0, 1);
        _match.PlayUntil(() => coach.dialogue.Text.Contains("Turn aside", StringComparison.Ordinal), 10);
        Assert.True(coach.bubble.Object.Active);
    }
}
