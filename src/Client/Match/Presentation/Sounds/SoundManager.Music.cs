using System.Collections;
using Sideline;

namespace Zanra;

/// <content>Music: one track after the other, never the same twice in a row.</content>
public partial class SoundManager
{
    private readonly List<SoundClip> m_defaultBGMList = [];

    private bool isPlayingBGM;

    public void LoadBGM() => m_defaultBGMList.AddRange(AssetBundleLoader.LoadAllAsset<SoundClip>(MusicFolder) ?? []);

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
        int others = m_defaultBGMList.Count(track => track != _bgm?.Clip);
        return others == 0
            ? null
            : m_defaultBGMList.Where(track => track != _bgm?.Clip).ElementAt(Chance.Show.Range(0, others));
    }

    public void PlayBGM()
    {
        if (isPlayingBGM || _bgm == null)
        {
            return;
        }

        isPlayingBGM = true;
        PlayNextTrack();
    }

    public void Loading_Sound(string clip)
    {
        if (_bgm == null || Find(SOUND_TYPE.ETC, clip) is not { } effect)
        {
            return;
        }

        _bgm.Clip = effect.audioClip;
        if (!isBGMMuted)
        {
            _bgm.Play();
        }
    }

    public void Training_Sound(string clip) => Loading_Sound(clip);

    private void PlayNextTrack()
    {
        _bgm!.Clip = SelectBGM() ?? _bgm.Clip;
        _bgm.Play();
        if (_bgm.Clip is { } playing)
        {
            Run(YieldPlayTime(playing.Length, PlayNextTrack));
        }
    }

    private static IEnumerator YieldPlayTime(double seconds, Action callback)
    {
        yield return Wait.Seconds(seconds);
        callback();
    }
}
