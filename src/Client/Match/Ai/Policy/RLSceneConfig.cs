namespace Zanra;

/// <summary>The difficulty of a single match against exactly these characters, whose ids are sorted.</summary>
public sealed record RLSceneConfig(int difficulty, List<int> charIDs);
