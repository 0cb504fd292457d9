/// <summary>A table of network matches that takes too long for every run: NETWORK_TESTS=all plays it.</summary>
internal sealed class LongTheoryAttribute : TheoryAttribute
{
    public LongTheoryAttribute()
    {
        Skip = Environment.GetEnvironmentVariable("NETWORK_TESTS") == "all" ? null : "NETWORK_TESTS=all plays this.";
    }
}
