using Sideline;

namespace Zanra;

/// <content>Where the basket is heard.</content>
public sealed partial class Stage
{
    public SoundSource? rimAudioSource;
    public SoundSource? netAudioSource;
}
