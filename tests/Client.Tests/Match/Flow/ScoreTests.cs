using Zanra;
using ScoreState = Zanra.GameAnalyzer.ScoreState;

/// <summary>What a basket means for the score.</summary>
public sealed class ScoreTests : IDisposable
{
    private readonly HeadlessMatch _match = new();

    [Theory]
    [InlineData(0, 0, 3, 0, 60, ScoreState.FirstScore)]
    [InlineData(4, 5, 6, 5, 60, ScoreState.Reversal)]
    [InlineData(4, 6, 6, 6, 60, ScoreState.Tie)]
    [InlineData(5, 2, 8, 2, 60, ScoreState.ThreePoint)]
    [InlineData(4, 2, 6, 2, 60, ScoreState.Leading)]
    [InlineData(2, 8, 4, 8, 60, ScoreState.Chasing)]
    [InlineData(4, 4, 6, 4, 0, ScoreState.BuzzerBeater)]
    [InlineData(4, 5, 6, 5, 0, ScoreState.BuzzerBeater)]
    [InlineData(6, 4, 8, 4, 0, ScoreState.Leading)]
    public void A_basket_of_the_user_is_judged(
        int own, int other, int newOwn, int newOther, float left, ScoreState expected)
    {
        _match.Begin(_match.User);
        _match.Manager.analyzer.SetTeamScore(own, other, GameAnalyzer.Turn.Current);
        GameState goal = new() { behaviour = GameBehaviour.ID.GoalIn, matchRemainTime = left };
        goal.scores.AddRange(_match.User.team == 0 ? [newOwn, newOther] : [newOther, newOwn]);

        Assert.True(_match.Manager.analyzer.AnalyzeScore(goal, out ScoreState state, out int apart, out int ahead));
        Assert.Equal((expected, Math.Abs(newOwn - newOther), newOwn - newOther), (state, apart, ahead));
    }

    public void Dispose() => _match.Dispose();
}
