/// <summary>Play must not be interrupted by the collection of memory.</summary>
public sealed class MatchSpeedTests
{
    /// <summary>
    /// One more object a frame goes over the first limit. The second leaves room for an opponent who turns at each of
    /// his ten decisions, because every new state is sent and recorded.
    /// </summary>
    [Theory]
    [InlineData(false, 1400)]
    [InlineData(true, 14000)]
    public void A_second_of_play_takes_hardly_any_memory(bool isDefended, int mostBytes)
    {
        using HeadlessMatch match = new();
        match.Begin(match.User);
        if (!isDefended)
        {
            match.Bench(match.Opponent, 7, 1);
        }

        match.Play(2);
        long before = GC.GetAllocatedBytesForCurrentThread();
        match.Play(1);
        long perSecond = GC.GetAllocatedBytesForCurrentThread() - before;

        Assert.True(perSecond < mostBytes, $"A second took {perSecond} bytes.");
    }
}
