/// <summary>Play must not be interrupted by the collection of memory.</summary>
public sealed class MatchSpeedTests
{
    [Fact]
    public void A_second_of_play_takes_hardly_any_memory()
    {
        using HeadlessMatch match = new();
        match.Begin(match.User);
        match.Play(2);
        long before = GC.GetAllocatedBytesForCurrentThread();
        match.Play(1);
        long perSecond = GC.GetAllocatedBytesForCurrentThread() - before;

        // The opponent's decisions make a few small objects each. One more object a frame goes over this.
        Assert.True(perSecond < 4000, $"A second took {perSecond} bytes.");
    }
}
