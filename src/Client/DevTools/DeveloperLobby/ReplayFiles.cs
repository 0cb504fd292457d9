using Sideline;

namespace Zanra;

/// <summary>Lists the replays that this machine has stored, the newest first.</summary>
public sealed class ReplayFiles : Component
{
    public Template entry = null!;

    /// <summary>Shown where there are none.</summary>
    public SceneObject Nothing = null!;

    protected override void OnStart()
    {
        FileInfo[] files = ReplayManager.StoredFiles();
        Nothing.Active = files.Length == 0;
        foreach (FileInfo file in files)
        {
            entry.Copy(Object).Get<UIReplayFile>()!.SetFileInfo(file);
        }
    }
}
