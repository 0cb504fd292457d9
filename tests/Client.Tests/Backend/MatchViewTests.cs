using Sideline;

public sealed class MatchViewTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(true, -200)]
    [InlineData(false, 0)]
    public void ANumeralSlidesInRestsAndIsHiddenWhereItsSecondMoveEnds(bool slidesOut, float lastX)
    {
        GameReadyGo numeral = new SceneObject("Three").Add<GameReadyGo>();
        (numeral.MoveObj, numeral.StartPositionX, numeral.TweenMoveX2) = (numeral.Object, 200, -200);
        (numeral.TweenDuration, numeral.TweenDelay2, numeral.TweenDelay3, numeral.TweenDuration2)
            = (0.2f, 0.3f, 0.4f, 0.2f);
        numeral.Reset();
        numeral.SetTweenStart(true, slidesOut);
        _game.Run(0.1);
        Assert.InRange(numeral.Transform.LocalPosition.X, 70, 130);
        _game.Run(0.55);
        Assert.Equal((0f, true), (numeral.Transform.LocalPosition.X, numeral.Object.Active));
        _game.Run(0.3);
        Assert.Equal((lastX, false), (numeral.Transform.LocalPosition.X, numeral.Object.Active));
    }

    [Fact]
    public void ALineOfTheBarrageFadesAtBothEdgesAndIsFreeWhenItHasCrossed()
    {
        SceneObject thing = new("Line");
        thing.Transform.LocalPosition = new(200, 40, 0);
        Match_Danmu line = thing.Add<Match_Danmu>();
        (line.content, line.pos) = (thing.Add<Label>(), thing.Add<TweenPosition>());
        (line.pos.isEffect, line.pos.isStart, line.pos.target_v) = (true, false, new(-1100, 0, 0));
        int done = 0;
        line.Done = () => done++;
        line.StartPlay("Nice!");
        foreach ((float x, float alpha) in new[] { (50f, 0.5f), (-400f, 1f), (-950f, 0.5f) })
        {
            OnlineGame.PlayUntil(_game.Engine, () => thing.Transform.LocalPosition.X <= x);
            Assert.Equal(alpha, line.content.Alpha, 0.04f);
        }

        _game.Run(1);
        Assert.Equal((1, false, false, 40f), (done, line.IsPlaying(), thing.Active, thing.Transform.LocalPosition.Y));
    }
}
