namespace Zanra.Engine;

/// <summary>How the copying of files out of the package ended.</summary>
public enum EnumCopySyncLoadFileResult
{
    Succeeded = 0,
    Failed = 1,
}
