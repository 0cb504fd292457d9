using System.Numerics;

namespace Sideline;

/// <summary>A box whose sides follow the axes.</summary>
/// <param name="Centre">Its middle.</param>
/// <param name="Size">Its whole length along each axis.</param>
public readonly record struct Bounds(Vector3 Centre, Vector3 Size);
