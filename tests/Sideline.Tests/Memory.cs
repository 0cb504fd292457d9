namespace Sideline.Tests;

/// <summary>What a piece of work takes from the heap.</summary>
public static class Memory
{
    private const int MostTries = 5;

    /// <summary>
    /// The bytes that some work takes every time. The runtime itself may take some during one of the tries, when it compiles
    /// something better.
    /// </summary>
    /// <param name="work">Has been done before, so that all is loaded.</param>
    /// <param name="few">No more is sought when it has taken no more than this.</param>
    public static long TakenBy(Action work, long few = 0)
    {
        long least = long.MaxValue;
        for (int tries = 0; tries < MostTries && least > few; tries++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        return least;
    }
}
