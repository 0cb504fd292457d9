using Sideline;

/// <summary>The texts and tables of the lobby, kept in memory by the lower-cased names of their files.</summary>
public sealed partial class PublicDataManager
{
    public static readonly Dictionary<string, TextAsset?> LocalTextData = [];
    public static readonly Dictionary<string, TextAsset?> LocalTableData = [];

    /// <summary>The texts whose names are numbers: the emoji.</summary>
    public static readonly List<string> AllEmojiIDs = [];
}
