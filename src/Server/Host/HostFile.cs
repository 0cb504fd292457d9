namespace BackEnd;

/// <summary>A text file in the server's folder, which its host may write, change and delete while everybody plays.</summary>
internal sealed class HostFile
{
    private readonly World _world;
    private readonly string _path;
    private (DateTime Written, long Length) _read;
    private (DateTime Written, long Length) _seen;
    private bool _isUnreadable;

    /// <param name="world">Whose folder it lies in.</param>
    /// <param name="name">What it is called.</param>
    public HostFile(World world, string name)
    {
        (_world, _path) = (world, Path.Combine(world.Options.Folder, name));
        _seen = Look();
        Read(_seen);
    }

    /// <summary>There are other <see cref="Lines"/> than before.</summary>
    public event Action? Changed;

    /// <summary>Those that say something; none without a file.</summary>
    public string[] Lines { get; private set; } = [];

    /// <summary>Looks for changes, once a second.</summary>
    public void Follow()
    {
        // A file that has changed since the last look may still be half written.
        (DateTime, long) present = Look();
        bool isSettled = present == _seen;
        _seen = present;
        if (isSettled && present != _read && Read(present))
        {
            Changed?.Invoke();
        }
    }

    private (DateTime Written, long Length) Look()
    {
        FileInfo file = new(_path);
        return file.Exists ? (file.LastWriteTimeUtc, file.Length) : default;
    }

    /// <summary>While it cannot be read, what it said before still holds.</summary>
    private bool Read((DateTime, long) present)
    {
        try
        {
            Lines = File.Exists(_path)
                ? [.. File.ReadAllLines(_path).Select(Call.OneLine).Where(line => line.Length > 0)]
                : [];
            (_read, _isUnreadable) = (present, false);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (!_isUnreadable)
            {
                _world.Options.Log($"\"{Path.GetFileName(_path)}\" cannot be read: {error.Message}");
            }

            _isUnreadable = true;
        }

        return !_isUnreadable;
    }
}
