namespace Quorra;

/// <summary>How a download goes.</summary>
/// <param name="currentLoadTotal">Bytes so far in this update.</param>
/// <param name="currentLoadSpeed">Kilobytes a second.</param>
public sealed record LoadInfo(double currentLoadTotal, double currentLoadSpeed);
