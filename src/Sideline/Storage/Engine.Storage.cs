namespace Sideline;

public sealed partial class Engine
{
    private string? _dataFolder;
    private Preferences? _preferences;

    /// <summary>
    /// Where the game keeps what outlives it. Until the program names a folder it is one of this process alone, so
    /// that no test meets what another left.
    /// </summary>
    public string DataFolder
    {
        get => _dataFolder ??= Directory.CreateTempSubdirectory("sideline-").FullName;
        set
        {
            Directory.CreateDirectory(value);
            _dataFolder = value;
            _preferences = null;
        }
    }

    /// <summary>The small values kept in the data folder.</summary>
    public Preferences Preferences => _preferences ??= new Preferences(Path.Combine(DataFolder, "preferences"));
}
