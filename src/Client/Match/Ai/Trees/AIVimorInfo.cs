namespace Zanra;

/// <summary>The special move that a tree starts for a character.</summary>
/// <param name="charID">Whose it is, by his id in the character table.</param>
/// <param name="vimorName">The action's name.</param>
/// <param name="leapsBack">By how many metres it leads away from the ring before the ball flies.</param>
public readonly record struct AIVimorInfo(int charID, string vimorName, float leapsBack);
