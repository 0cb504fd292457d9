using Sideline;

/// <summary>Hears what the clips of a preview say. Only their sounds matter here.</summary>
public sealed class KoSkillReviewAnimEventHandler : Component
{
    public KoSkillReviewSoundManager? sounds;

    public void OnAnimSound(string name) => sounds.OrNull()?.Play(name, playOver: true);

    public void OnBallAnimSound(string name) => sounds.OrNull()?.Play(name, playOver: true);

    public void OnAnimEvent(string name)
    {
        // A preview has neither actions nor effects nor a camera that follows.
    }

    /// <inheritdoc cref="OnAnimEvent"/>
    public void OnAnimEffect(string name)
    {
    }

    /// <inheritdoc cref="OnAnimEvent"/>
    public void OnCameraEvent(string name)
    {
    }
}
