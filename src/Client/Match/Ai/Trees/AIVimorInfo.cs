namespace Zanra;

/// <summary>The name of the special move that a tree starts for a character.</summary>
public readonly record struct AIVimorInfo(int charID, string vimorName);
