using Sideline;

namespace Zanra;

/// <summary>Marks what a script uses to show a shooter's chance.</summary>
public sealed class DisplayShootPercent : Component;
