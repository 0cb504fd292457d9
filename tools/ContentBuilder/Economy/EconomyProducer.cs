using Config;

namespace Sideline.ContentBuilder;

/// <summary>
/// Turns prices, rewards and levels into the record files and tables that the client reads. The back end reads the same
/// figures where they are written, so the two cannot disagree.
/// </summary>
public sealed class EconomyProducer : IProducer
{
    private const string Room = "Economy/";

    /// <summary>
    /// The layout of the records is found by reflection in the game's code. The work takes milliseconds.
    /// </summary>
    public string Version { get; } = typeof(RecordFile).Module.ModuleVersionId.ToString();

    /// <inheritdoc/>
    public bool Takes(string path) => path.StartsWith(Room, StringComparison.Ordinal);

    /// <inheritdoc/>
    public bool Reads(string path) => Takes(path) || Economy.Borrowed.Contains(path);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files)
    {
        if (files.Any(file => Takes(file.Path)))
        {
            yield return new Job(
                "economy", files, () => Production.Try(made => made.Assets.AddRange(new Economy(files).All())));
        }
    }
}
