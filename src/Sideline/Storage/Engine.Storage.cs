namespace Sideline;

/// <content>Folders and preferences.</content>
public sealed partial class Engine
{
    // Often enough to lose nothing worth mentioning, seldom enough for a dragged slider.
    private const double SecondsBetweenSaves = 2;

    private string? _dataFolder;
    private string? _contentFolder;
    private Preferences? _preferences;
    private bool _hasOwnFolder;
    private double _nextSave;

    /// <summary>
    /// Where the game keeps what outlives it. Until the program names a folder it is one of this engine alone, so
    /// that no test meets what another left.
    /// </summary>
    public string DataFolder
    {
        get
        {
            if (_dataFolder is null)
            {
                _dataFolder = Directory.CreateTempSubdirectory("sideline-").FullName;
                _hasOwnFolder = true;
            }

            return _dataFolder;
        }

        set
        {
            CloseStorage();
            try
            {
                _dataFolder = Directory.CreateDirectory(value).FullName;
                SafeFile.DropLostDrafts(_dataFolder);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                string reason = File.Exists(value)
                    ? "is a file: move it away, or name another folder."
                    : $"cannot be made: {error.Message}";
                throw new IOException($"The data folder \"{value}\" {reason}", error);
            }
        }
    }

    /// <summary>For files that may vanish between two starts.</summary>
    public string CacheFolder => Directory.CreateDirectory(Path.Combine(DataFolder, "cache")).FullName;

    /// <summary>Where the shipped bundles lie.</summary>
    public string ContentFolder
    {
        get => _contentFolder ??= Folders.FindContent();
        set => _contentFolder = value;
    }

    /// <summary>The small values kept in the data folder. They are written by themselves soon after a change.</summary>
    public Preferences Preferences => _preferences ??= new Preferences(Path.Combine(DataFolder, "preferences"));

    /// <summary>Whether the last attempt to write the preferences failed, as on a full disk.</summary>
    public bool LosesPreferences { get; private set; }

    private void SavePreferences()
    {
        if (_preferences is { IsChanged: true } && Clock.Real >= _nextSave)
        {
            _nextSave = Clock.Real + SecondsBetweenSaves;
            TrySave(_preferences);
        }
    }

    private void CloseStorage()
    {
        if (_hasOwnFolder)
        {
            if (Directory.Exists(_dataFolder))
            {
                Directory.Delete(_dataFolder, recursive: true);
            }
        }
        else if (_preferences is not null)
        {
            TrySave(_preferences);
        }

        _hasOwnFolder = false;
        _dataFolder = null;
        _preferences = null;
    }

    private void TrySave(Preferences preferences)
    {
        try
        {
            preferences.Save();
            LosesPreferences = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (!LosesPreferences)
            {
                LosesPreferences = true;
                Report(new Problem($"The preferences cannot be written: {error.Message}"));
            }
        }
    }
}
