using Sideline;

/// <summary>Holds the sounds of a ball in the title's picture, for scripts to play. It does nothing itself.</summary>
public sealed class KoGameTitleBallCollider : Component
{
    public SoundSource? m_audioSource;
    public SoundClip[] m_AudioClips = [];
}
