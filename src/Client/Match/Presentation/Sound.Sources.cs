using Sideline;

namespace Zanra;

/// <content>Sounds at a place of the scene.</content>
public static partial class Sound
{
    public static void Play(string clip, SoundSource? source) => Play(clip, source, false);

    /// <summary>Plays a sound at a place; some differ for the player who is watched.</summary>
    public static void Play(string clip, SoundSource? source, bool isUser)
    {
        if (source != null)
        {
            SoundManager.Instance.OrNull()?.Play(clip, source, isUser);
        }
    }
}
