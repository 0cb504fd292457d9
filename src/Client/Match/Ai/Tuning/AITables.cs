using Sideline;
using Tables;

namespace Zanra;

/// <summary>The files that tune the AI.</summary>
internal static class AITables
{
    private const string Folder = "assets/zanrashare/res/tables/";

    /// <summary>The text of a file in the folder of the tables; empty when there is no such file.</summary>
    public static string Text(string name) => AssetBundleLoader.LoadTextAsset(Folder, name)?.Text ?? "";

    /// <summary>Steps a reader through the rows behind the header, passing over those with too few cells.</summary>
    public static IEnumerable<CsvReader> Rows(CsvReader reader, int cells)
    {
        reader.Read();
        while (reader.Read())
        {
            if (reader.Count >= cells)
            {
                yield return reader;
            }
            else if (reader.Count > 0)
            {
                Log.Warning($"Line {reader.Line} of a table of the AI has {reader.Count} cells instead of {cells}.");
            }
        }
    }
}
