using Sideline;

/// <summary>Plays one sound when its object is shown and another when it is hidden.</summary>
public sealed class PanelSoundHelp : Component
{
    [Names(NameKind.Sound)] public string OpenSoundName = "";
    [Names(NameKind.Sound)] public string CloseSoundName = "";

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        if (OpenSoundName.Length > 0)
        {
            AudioManager.Instance.PlayClip(OpenSoundName);
        }
    }

    /// <summary>This also runs while everything is torn down, when nothing may be made or played any more.</summary>
    protected override void OnDisabled()
    {
        if (CloseSoundName.Length > 0 && AudioManager.IsCreated() && AudioManager.Instance.IsRunning)
        {
            AudioManager.Instance.PlayClip(CloseSoundName);
        }
    }
}
