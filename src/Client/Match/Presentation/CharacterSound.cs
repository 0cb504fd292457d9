using Sideline;

namespace Zanra;

/// <summary>What is heard of a player where he is: steps, contacts, catches.</summary>
public partial class CharacterSound : Component
{
    private SoundSource? _source;

    private SoundSource Source => _source.OrNull()
        ?? (_source = Get<SoundSource>() ?? Object.Add<SoundSource>(added => added.IsPositioned = true));

    public bool Initialize() => true;

    /// <summary>Plays an effect over whatever is heard of him; the user's own player is heard in full.</summary>
    public void PlaySFX(SoundClip clip, float volume)
    {
        float loudness = GlobalConfigureManager.SET_ENVIRONMENT_MUSIC_VOLUME;
        bool isUser = Character.IsUserCharacter(Get<Character>());
        Source.PlayOnce(clip, isUser ? loudness : loudness * volume);
    }

    public void StopAll() => _source.OrNull()?.Stop();

    [StandIn("Players have no voices.")]
    public void OnCharacterStateChanged(CharacterState state)
    {
    }

    /// <summary>Has the player say a ready phrase aloud.</summary>
    [StandIn("Players have no voices.")]
    public void ChatSound(string messageKey)
    {
    }

    /// <summary>Has the player say one of his lines.</summary>
    [StandIn("Players have no voices.")]
    public void CharacterStateSound(string line)
    {
    }
}
