namespace Sideline.ContentBuilder;

/// <summary>
/// One piece of a producer's work. Jobs run side by side, and their results are kept until an input changes.
/// </summary>
/// <param name="Name">Short, unlike that of any other job, and fit for a file name.</param>
/// <param name="Inputs">Every file that the result depends on.</param>
/// <param name="Make">Does the work.</param>
public sealed record Job(string Name, IReadOnlyCollection<SourceFile> Inputs, Func<Production> Make);
