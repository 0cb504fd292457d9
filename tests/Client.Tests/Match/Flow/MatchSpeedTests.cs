/// <summary>Play must not be interrupted by the collection of memory.</summary>
public sealed class MatchSpeedTests
{
    /// <summary>
    /// One more object a frame goes over the first limit. An opponent who plays may take some more for his ten decisions,
    /// and for each new state, because that is sent and recorded.
    /// </summary>
    [Theory]
    [InlineData(false, 1400)]
    [InlineData(true, 7000)]
    public void A_second_of_play_takes_hardly_any_memory(bool isDefended, int mostBytes)
    {
        using HeadlessMatch match = new();
        match.Begin(match.User);
        if (!isDefended)
        {
            match.Bench(match.Opponent, 7, 1);
        }

        // Later the opponent would go for the ball of somebody who only stands there.
        match.Play(1);

        // The runtime itself may take some in one of the seconds, when it compiles something better.
        for (int tries = 1; ; tries++)
        {
            (int states, long bytes) = PlayASecond(match);
            if (bytes < mostBytes + (4000 * states))
            {
                return;
            }

            Assert.True(tries < 5, $"A second with {states} new states took {bytes} bytes.");
        }
    }

    private static (int States, long Bytes) PlayASecond(HeadlessMatch match)
    {
        (int states, float latest) = (0, Latest(match));
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int frame = 0; frame < 60; frame++)
        {
            match.Play(1 / 60.0);
            states += Latest(match) == latest ? 0 : 1;
            latest = Latest(match);
        }

        return (states, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static float Latest(HeadlessMatch match)
        => match.User.state.time + match.Opponent.state.time + Zanra.Ball.Current.state.time;
}
