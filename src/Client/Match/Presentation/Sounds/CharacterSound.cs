using Sideline;

namespace Zanra;

/// <summary>What is heard of a player where he is: his voice, and his steps, contacts and catches.</summary>
public partial class CharacterSound : Component
{
    public const string DUNK = "Dunk";
    public const string TWO_POINT = "Two Point";
    public const string THREE_POINT = "Three Point";
    public const string PASS_REQUEST = "Pass_Request";
    public const string WIN = "Win";
    public const string LOSE = "Lose";

    /// <summary>How many effects can be heard of him at once.</summary>
    public int sfxAudioSrcCount = 1;

    private Character? character;
    private SoundSource? voiceAudioSrc;
    private SoundSource[] sfxAudioSrcs = [];

    public bool Initialize()
    {
        Array.ForEach(sfxAudioSrcs, static source => source.Destroy());
        sfxAudioSrcs = new SoundSource[sfxAudioSrcCount];
        for (int i = 0; i < sfxAudioSrcs.Length; i++)
        {
            sfxAudioSrcs[i] = Object.Add<SoundSource>(
                source => (source.IsPositioned, source.Near) = (true, voiceAudioSrc?.Near ?? source.Near));
        }

        return character != null && voiceAudioSrc != null;
    }

    public void StopAll()
    {
        voiceAudioSrc.OrNull()?.Clip = null;
        foreach (SoundSource source in sfxAudioSrcs)
        {
            source.OrNull()?.Clip = null;
        }
    }

    /// <summary>Has the player say one of his lines for a moment, if he has any.</summary>
    public void CharacterStateSound(string line) => SoundManager.Instance?.CharacterStateSound(line, character, false);

    /// <summary>Has the player give voice to a ready phrase.</summary>
    public void ChatSound(string messageKey) => CharacterStateSound(messageKey);

    public void OnCharacterStateChanged(CharacterState state)
    {
        if (GameManager.Instance is { onQuitGame: false, state.behaviour: not GameBehaviour.ID.MatchResult }
            && MomentOf(state) is { Length: > 0 } moment)
        {
            CharacterStateSound(moment);
        }
    }

    public bool IsPlayingSFX(int index)
        => index >= 0 && index < sfxAudioSrcs.Length && sfxAudioSrcs[index].OrNull() is { IsPlaying: true };

    /// <summary>Whether the last of his sources that holds a clip is playing it.</summary>
    public bool IsPlayingSFX(SoundClip clip)
        => IsPlayingSFX(Array.FindLastIndex(sfxAudioSrcs, source => source.OrNull()?.Clip == clip));

    /// <summary>
    /// Plays an effect on a free source, or in place of the first one's. The user's own player is heard in full.
    /// </summary>
    public void PlaySFX(SoundClip? clip, float volume)
    {
        SoundSource? source = Array.Find(sfxAudioSrcs, static each => each.OrNull() is { IsPlaying: false })
            ?? sfxAudioSrcs.FirstOrDefault();
        Sound.Play(source, clip, character == Character.user ? 1 : volume);
    }

    public void PlayVoice(SoundClip? clip) => Sound.Play(voiceAudioSrc, clip);

    protected override void OnCreated()
    {
        character = Get<Character>();
        voiceAudioSrc = Get<SoundSource>();
    }

    protected override void OnDestroyed() => StopAll();

    private static string? MomentOf(CharacterState state)
    {
        if (state.behaviour != CharacterBehaviour.ID.Ceremony)
        {
            return state.giveMeTheBall || state.motionstate == CharacterMove.Call ? PASS_REQUEST : state.charanim;
        }

        return Ball.Instance?.state is not { } shot ? null
            : shot.threePoint ? THREE_POINT
            : CharacterBehaviourEx.IsAction(shot.charBehaviour, CharacterState.ActionType.Dunk) ? DUNK
            : TWO_POINT;
    }
}
