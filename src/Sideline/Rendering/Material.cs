namespace Sideline;

/// <summary>A finish that is laid over a figure for a while: a flash, a ghost, a highlight.</summary>
/// <param name="Name">What it is called.</param>
/// <param name="Tint">Its colour, as strong as its alpha.</param>
public sealed record Material(string Name, Color Tint) : IAsset;
