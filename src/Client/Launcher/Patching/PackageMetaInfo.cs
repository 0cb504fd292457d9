/// <summary>Limits that a release tool may note beside a list of files. The patcher does not read them.</summary>
public record struct PackageMetaInfo(
    int recentPatchCount, int recentMaxFile, int recentMaxSize, int oldMaxFile, int oldMaxSize);
