using Sideline;
using Zanra;
using Zanra.Network;

/// <summary>How the client judges its way to the match server.</summary>
public sealed class NetworkClockTests : IDisposable
{
    private readonly HeadlessMatch _match = new();

    [Theory]
    [InlineData(1, new[] { 0.25f }, true)]
    [InlineData(1, new[] { 0.25f, 0.249f }, false)]
    [InlineData(5, new[] { 0.1f, 0.1f, 0.1f, 0.1f, 2f }, false)]
    [InlineData(3, new[] { 0.3f, 0.3f, 0.3f }, true)]
    public void A_slow_network_is_told_and_a_single_hiccup_is_not(int judgedTogether, float[] latencies, bool isTold)
    {
        GameModeHelper.SetGameMode(GameMode.MULTI_1ON1);
        GameTimeSynchronizer clock = _match.Manager.gameTimeSynchronizer;
        clock.EnableBadNetDisplayUI();
        Define.BAD_NET_JUDGEMENT_PING_COUNT = judgedTogether;
        foreach (float latency in latencies)
        {
            clock.HandleBadNetUser(latency);
        }

        Assert.Equal(isTold, clock.isBadNetUIDisplaying);
        clock.DisableBadNetDisplayUI();
        Assert.False(clock.isBadNetUIDisplaying);
    }

    /// <summary>Frames end when they end, and yet no ping is left out in the long run.</summary>
    [Theory]
    [InlineData(0.0166)]
    [InlineData(0.07)]
    public void One_ping_a_second_goes_out_however_long_the_frames_are(double frame)
    {
        const int Seconds = 40;
        MatchServer server = MatchServer.TakeOver(GameMode.MULTI_1ON1);
        for (double end = Time.Real + Seconds; Time.Real < end;)
        {
            _match.Engine.Step(frame);
        }

        uint[] pings = [.. server.Heard.Select(heard => heard.Message).OfType<Ping>().Select(ping => ping.index)];
        Assert.InRange(pings.Length, Seconds, Seconds + 1);
        Assert.Equal(Enumerable.Range(0, pings.Length), pings.Select(index => (int)index));
    }

    public void Dispose() => _match.Dispose();
}
