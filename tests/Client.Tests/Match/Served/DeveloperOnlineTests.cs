using Zanra;

/// <summary>What a developer sees of the match server while he plays on it.</summary>
public sealed class DeveloperOnlineTests
{
    private const int Near = 2;

    [Fact]
    public void TheServersPlacesItsGaugeAndItsReadingsReachHisOverlays()
    {
        using Arena arena = new(Arena.RoomOf(GameMode.MULTI_1ON1, humans: 1, seconds: 120), milliseconds: 50);
        Machine client = arena.Join(1);
        arena.PlayUntil(() => arena.State == GameBehaviour.ID.Playing, 20, "the jump ball");
        client.Do(static () =>
        {
            Here.LetComputerPlay();
            DeveloperMode.Begin();
            GameManager.Current.ui.EnableDebugUI();
            DebugUI.Instance!.OnDebugButton();
            UIStatisticInfo.Instance!.OnShowStatistic();
        });

        arena.PlayUntil(
            () => client.Ask(static () => UIStatisticInfo.Instance!.textPanel!.Text.Contains("ServerLog")),
            60,
            "a reading of the server's");
        Assert.NotEqual("", client.Ask(static () => DebugUI.debugVimorGageText!.Text));
        arena.PlayUntil(() => arena.State == GameBehaviour.ID.Playing, 20, "play");
        arena.Play(1);
        Assert.All(
            client.Ask(static () => Character.GetAll().ConvertAll(
                player => VectorEx.DistanceYZero(player.position, player.serverCharPos.Transform.Position))),
            static distance => Assert.InRange(distance, 0, Near));
    }
}
