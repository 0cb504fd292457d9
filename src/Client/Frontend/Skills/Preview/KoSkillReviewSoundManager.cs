using Sideline;

/// <summary>
/// The sounds of the preview: a source for each, on an object that is called like the sound. The clips have names of
/// their own, because the match has them too.
/// </summary>
public sealed class KoSkillReviewSoundManager : Component
{
    public SoundClip? bgm;

    private Dictionary<string, SoundSource> _sources = [];

    /// <summary>Plays a sound.</summary>
    /// <param name="name">In any case.</param>
    /// <param name="playOver">Whether it begins anew while it is heard.</param>
    public void Play(string name, bool playOver)
    {
        if (!_sources.TryGetValue(name.ToLowerInvariant(), out SoundSource? source))
        {
            Log.Warning($"can't find sound {name}");
        }
        else if (playOver || !source.IsPlaying)
        {
            Zanra.Sound.Play(source, source.Clip);
        }
    }

    /// <inheritdoc/>
    protected override void OnCreated() => _sources = Object.GetAllInChildren<SoundSource>()
        .Where(source => source.Clip is not null)
        .ToDictionary(source => source.Object.Name.ToLowerInvariant());
}
