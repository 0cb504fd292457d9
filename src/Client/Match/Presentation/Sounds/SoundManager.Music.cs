using System.Collections;
using Sideline;

namespace Zanra;

/// <content>Music: one track after the other, never the same twice in a row.</content>
public partial class SoundManager
{
    /// <summary>Tracks that belong to a character, by his model's index. The game itself brings none.</summary>
    public readonly Dictionary<int, SoundClip> m_characterBGMList = [];

    /// <summary>Characters' own tracks go before the common ones.</summary>
    public bool m_playCharacterBGM = true;

    private readonly List<SoundClip> m_defaultBGMList = [];

    /// <summary>The models of this match whose own tracks are played.</summary>
    private readonly List<int> m_activatedCharacterList = [];

    private bool isPlayingBGM;

    public bool UsePlayCharacterBGM() => m_playCharacterBGM;

    public void LoadBGM()
    {
        m_activatedCharacterList.Clear();
        m_defaultBGMList.AddRange(ClipsIn(MusicFolder));
    }

    /// <summary>Chooses whose music is played: the user's alone if he has any, else that of all who have.</summary>
    public void AddCharacterBGM(List<CharacterInfo> roster)
    {
        m_activatedCharacterList.Clear();
        m_activatedCharacterList.AddRange(
            Character.user is { } user && m_characterBGMList.ContainsKey(user.modelIndex)
                ? [user.modelIndex]
                : roster.Select(player => (int)player.model).Where(m_characterBGMList.ContainsKey).Distinct());
    }

    public void UnloadBGM()
    {
        m_defaultBGMList.Clear();
        if (_bgm != null)
        {
            _bgm.Stop();
            _bgm.Clip = null;
        }
    }

    /// <summary>A track other than the one in progress, or none when there is no other.</summary>
    public SoundClip? SelectBGM()
    {
        SoundClip? playing = _bgm?.Clip;
        bool isPersonal = m_playCharacterBGM && m_activatedCharacterList.Count > 0 && m_characterBGMList.Count > 0;
        if (isPersonal && m_activatedCharacterList.Count == 1 && playing is not null)
        {
            return playing;
        }

        IEnumerable<SoundClip> tracks = isPersonal
            ? m_activatedCharacterList.Select(m_characterBGMList.GetValueOrDefault).OfType<SoundClip>()
            : m_defaultBGMList;
        List<SoundClip> others = [.. tracks.Where(track => track != playing)];
        return others.Count == 0 ? null : RandomEx.Select(others, Chance.Show);
    }

    public void PlayBGM()
    {
        if (isPlayingBGM || _bgm == null)
        {
            return;
        }

        if (m_activatedCharacterList.Count == 0)
        {
            AddCharacterBGM(GameManager.Instance?.characterInfos ?? []);
        }

        isPlayingBGM = true;
        PlayNextTrack();
    }

    public void Loading_Sound([Names(NameKind.Extra)] string clip)
    {
        if (_bgm == null || Find(SOUND_TYPE.ETC, clip) is not { } effect)
        {
            return;
        }

        // Who has switched the music off may switch it on meanwhile.
        _bgm.Clip = effect.audioClip;
        _bgm.Play();
    }

    public void Training_Sound(string clip) => Loading_Sound(clip);

    /// <summary>The source repeats its track by itself while no other follows.</summary>
    private void PlayNextTrack()
    {
        SoundClip? earlier = _bgm!.Clip;
        _bgm.Clip = SelectBGM() ?? earlier;
        if (_bgm.Clip != earlier || !_bgm.IsPlaying)
        {
            _bgm.Play();
        }

        if (_bgm.Clip is { } playing)
        {
            Run(YieldPlayTime(playing.Length, PlayNextTrack));
        }
    }

    /// <summary>As long as a sound lasts, which slow motion doesn't lengthen.</summary>
    private static IEnumerator YieldPlayTime(double seconds, Action callback)
    {
        yield return Wait.PlayedSeconds(seconds);
        callback();
    }
}
