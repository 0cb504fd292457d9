namespace Zanra.Engine;

/// <summary>What the patcher does, in this order.</summary>
public enum EnumPatchStatus
{
    CheckVersion = 0,
    CheckPatchList = 1,
    ConfirmDownloadPatch = 2,
    DownloadPatch = 3,
    Done = 4,
}
