namespace Zanra.Engine;

/// <summary>What patches have done to a file.</summary>
public enum EnumFilePatchStatus
{
    NotPatched = 0,
    Patched = 1,
    Deleted = 2,
}
