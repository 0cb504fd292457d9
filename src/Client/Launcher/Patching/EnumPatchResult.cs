namespace Zanra.Engine;

/// <summary>How the patcher's work ended.</summary>
public enum EnumPatchResult
{
    Succeeded = 0,
    FailedDownloadRemoteVersion = 1,
    FailedNeedReinstall = 2,
    FailedDownloadPatchList = 3,
    FailedParsePatchList = 4,
    FailedDownloadPatch = 5,
    FailedUnknown = 6,
    NeedRelaunch = 7,
}
