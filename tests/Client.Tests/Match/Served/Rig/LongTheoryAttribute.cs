/// <summary>A table of network matches that takes too long for every run: NETWORK_TESTS=all plays it.</summary>
internal sealed class LongTheoryAttribute : TheoryAttribute
{
    public LongTheoryAttribute()
    {
        Skip = IsPlayed ? null : "NETWORK_TESTS=all plays this.";
    }

    public static bool IsPlayed => Environment.GetEnvironmentVariable("NETWORK_TESTS") == "all";

    /// <summary>A whole match is the same each time, so NETWORK_SEED=2 and so on play others.</summary>
    public static ulong Seed
        => ulong.TryParse(Environment.GetEnvironmentVariable("NETWORK_SEED"), out ulong seed) ? seed : 1;
}
