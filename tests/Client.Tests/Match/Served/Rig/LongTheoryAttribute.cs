/// <summary>A table of network matches that takes too long for every run: NETWORK_TESTS=all plays it.</summary>
internal sealed class LongTheoryAttribute : TheoryAttribute
{
    public LongTheoryAttribute()
    {
        Skip = IsPlayed ? null : "NETWORK_TESTS=all plays this.";
    }

    public static bool IsPlayed => Environment.GetEnvironmentVariable("NETWORK_TESTS") == "all";
}
