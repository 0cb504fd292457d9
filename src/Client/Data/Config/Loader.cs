namespace Config;

/// <summary>Fills the tables of records from their files, group by group, when somebody first needs them.</summary>
public static class Loader
{
    private static readonly Dictionary<Group, Pair[]> groupLoaders = new()
    {
        [Group.CharacterData] = Only<CharacterData>(),
        [Group.CharacterExp] = Only<CharacterExp>(),
        [Group.ExpPotion] = Only<ExpPotion>(),
        [Group.MvpRule] = Only<MvpRule>(),
        [Group.QuickMessage] = Only<QuickMessage>(),
        [Group.Training] = Only<TrainingTeam>(),
        [Group.TrainingBook] = Only<TrainingBook>(),
        [Group.TrainingLevel] = Only<TrainingLevel>(),
        [Group.UserExp] = Only<UserExp>(),
    };

    private static readonly bool[] loadState = new bool[groupLoaders.Count];

    public enum Group
    {
        CharacterData = 0,
        CharacterExp = 1,
        ExpPotion = 2,
        MvpRule = 3,
        QuickMessage = 4,
        Training = 5,
        TrainingBook = 6,
        TrainingLevel = 7,
        UserExp = 8,
    }

    public static bool IsGroupLoaded(Group group) => loadState[(int)group];

    /// <summary>
    /// Reads a group unless it is loaded. An error reaches the caller, and the next call tries again.
    /// </summary>
    public static void LoadGroup(Group group)
    {
        if (IsGroupLoaded(group))
        {
            return;
        }

        loadState[(int)group] = true;
        try
        {
            Array.ForEach(groupLoaders[group], Read);
            Array.ForEach(groupLoaders[group], pair => pair.linker?.Invoke());
        }
        catch
        {
            loadState[(int)group] = false;
            throw;
        }
    }

    public static void UnloadGroup(Group group)
    {
        if (IsGroupLoaded(group))
        {
            loadState[(int)group] = false;
            Array.ForEach(groupLoaders[group], pair => pair.unloader?.Invoke());
        }
    }

    private static Pair[] Only<T>()
        where T : Table<T>
        => [new(typeof(T).Name, Table<T>.Load, Table<T>.Unload, null)];

    private static void Read(Pair pair)
    {
        string file = pair.name + RecordFile.Ending;
        Sideline.TextAsset asset = AssetBundleLoader.LoadTextAsset(RecordFile.Folder, file)
            ?? throw new FileNotFoundException($"There is no record file \"{file}\".");

        // A copy, because the bundle hands out the same bytes again.
        using BinaryReader reader = new(new MemoryStream(Decrypt(asset.Bytes.ToArray())));
        pair.loader(reader);
    }

    private static byte[] Decrypt(byte[] bytes) => RecordFile.Scramble(bytes);

    /// <summary>A file of a group.</summary>
    /// <param name="name">The file's name without its ending.</param>
    /// <param name="loader">Fills its table.</param>
    /// <param name="unloader">Empties its table.</param>
    /// <param name="linker">Ties its records to others, once the whole group is read.</param>
    public sealed record Pair(string name, Action<BinaryReader> loader, Action? unloader, Action? linker);
}
