using Sideline;

/// <summary>Marks words in the world whose font needs no looking up.</summary>
public sealed class TextMeshFontAutoReference : Component;
