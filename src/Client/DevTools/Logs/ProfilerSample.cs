/// <summary>Marks where a named stretch of code begins and ends, for a profiler that a developer attaches by a script.</summary>
[Patchable]
public static class ProfilerSample
{
    public static bool EnableProfilerSample = true;
    public static bool EnableFormatStringOutput = true;

    public static void BeginSample(string name)
    {
    }

    public static void BeginSample(string formatName, params object[] args)
    {
    }

    public static void EndSample()
    {
    }
}
