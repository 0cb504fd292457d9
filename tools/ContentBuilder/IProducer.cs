namespace Sideline.ContentBuilder;

/// <summary>
/// Makes assets that have no file of their own: clips out of moves, sounds out of patches, flights out of a recipe.
/// </summary>
public interface IProducer
{
    /// <summary>
    /// What decides the results besides the files and the code that the producer calls (<see cref="ReachedCode"/>): as
    /// a rule nothing, else what it finds by reflection or the version of a tool that it runs.
    /// </summary>
    string Version => "";

    /// <summary>Whether an authored file is this producer's: such files are not packed themselves.</summary>
    bool Takes(string path);

    /// <summary>
    /// Whether it wants to see an authored file: its own, and any of others that its work depends on.
    /// </summary>
    bool Reads(string path) => Takes(path);

    /// <summary>
    /// Divides the work into jobs. This runs at every build and must be quick; a job only runs when something that
    /// it reads has changed.
    /// </summary>
    IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files);
}
