using Sideline;

namespace Zanra;

/// <content>Sounds at a place of the scene.</content>
public partial class SoundManager
{
    public void Play(string clip, SoundSource source, bool isUser)
    {
    }
}
