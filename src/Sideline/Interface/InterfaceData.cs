namespace Sideline;

/// <summary>Where a game keeps the look of its interface.</summary>
/// <param name="Styles">The style sheet.</param>
/// <param name="Icons">The icons.</param>
public sealed record InterfaceData(TextAsset Styles, TextAsset Icons);
