namespace Zanra;

/// <summary>Measures parts of the game for its developers.</summary>
[StandIn("Nothing is measured.")]
public static partial class ZanraProfiler
{
    public static void BeginDiagnosticsCodeTime()
    {
    }
}
