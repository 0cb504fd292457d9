namespace Zanra.Engine;

/// <summary>What the launcher does, in this order.</summary>
public enum EnumLauncherStatus
{
    LoadGameLauncher = 0,
    LoadCommon = 1,
    LoadMain = 2,
    PreloadResource = 3,
    Done = 4,
}
