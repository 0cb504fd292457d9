namespace Quorra;

/// <summary>
/// Keeps the name under which scripts look for sound; the client plays it through <see cref="AudioManager"/>.
/// </summary>
public sealed class SoundManager : Manager;
