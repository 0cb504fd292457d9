namespace Sideline.ContentBuilder;

/// <summary>What came of a job.</summary>
public sealed class Production
{
    /// <summary>The assets, under the paths by which the game asks for them.</summary>
    public List<BundleItem> Assets { get; } = [];

    /// <summary>What is wrong with the inputs; nothing of the job is kept while there is anything.</summary>
    public List<Mistake> Mistakes { get; } = [];

    /// <summary>Worth a look, but no reason to stop. Said only when the job runs.</summary>
    public List<string> Remarks { get; } = [];

    /// <summary>Does a job whose text may end the work with a mistake.</summary>
    internal static Production Try(Action<Production> work)
    {
        Production production = new();
        try
        {
            work(production);
        }
        catch (MistakeException error)
        {
            production.Mistakes.Add(error.Mistake);
        }

        return production;
    }
}
