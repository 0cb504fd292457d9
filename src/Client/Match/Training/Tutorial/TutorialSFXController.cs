using Sideline;

namespace Zanra;

/// <summary>The sounds of the tutorial, on sources of their own.</summary>
public sealed partial class TutorialSFXController : Component
{
    public AudioSources audioSources = new();
    public AudioClips audioClips = new();

    /// <summary>Plays a clip on a source, instead of what that one plays.</summary>
    public void Play(SoundSource? audioSource, SoundClip? audioClip) => Sound.Play(audioSource, audioClip);

    [TemplateRecord]
    public sealed class AudioSources
    {
        public SoundSource? button;
        public SoundSource? success;
        public SoundSource? popup;
        public SoundSource? turnOver;
        public SoundSource? mcu;
        public SoundSource? others;
    }

    [TemplateRecord]
    public sealed class AudioClips
    {
        public SoundClip? buttonClick;
        public SoundClip? turnOver;
        public SoundClip? ballDribble;
        public SoundClip? success;
        public SoundClip? popup;
        public SoundClip[] rewards = [];

        /// <summary>What the announcer says when nothing happens.</summary>
        public SoundClip[] mcVoices = [];
        public SoundClip? exitButtonClick;
    }
}
