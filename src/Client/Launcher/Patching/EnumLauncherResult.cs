namespace Zanra.Engine;

/// <summary>How the launch ended.</summary>
public enum EnumLauncherResult
{
    Succeeded = 0,
    Failed = 1,
}
