namespace Zanra;

/// <summary>Measures parts of the game for its developers.</summary>
public static partial class ZanraProfiler
{
    public static void BeginDiagnosticsCodeTime()
    {
    }
}
