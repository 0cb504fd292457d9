namespace Zanra.Engine;

/// <summary>How far the copying of files out of the package is.</summary>
public enum EnumCopySyncLoadFileStatus
{
    CopyFile = 0,
    Done = 1,
}
