using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>
/// The match's sounds: effects by key on a source of their own, on the ball's, the ring's or a player's, the crowd, and
/// the music. Everything is loaded before the match, so that playing never reads a file.
/// </summary>
public partial class SoundManager : Singleton<SoundManager>
{
    public const string EffectFolder = "Assets/ZanraGame/Res/SoundEffects";
    public const string ExtraFolder = "Assets/ZanraGame/Res/SoundEffects/Etc";
    public const string MusicFolder = "Assets/ZanraGame/Res/BGM";

    public readonly Dictionary<string, List<SoundEffect>> soundBundle = [];
    public readonly Dictionary<string, List<SoundEffect>> soundETCBundle = [];

    public bool isSFXMuted;
    public bool isBGMMuted;

    /// <summary>Where effects without a place are played.</summary>
    public SoundSource? se;

    /// <summary>Where the crowd is heard.</summary>
    public SoundSource? gallery;

    public SoundSource? _bgm;

    /// <summary>Which sounds a key is looked for among.</summary>
    public enum SOUND_TYPE
    {
        EFFECT,
        ETC,
    }

    public SoundSource? bgm => _bgm;

    /// <summary>Loads and unloads the announcer's lines; the referee's own speaks them.</summary>
    public MCU? mcu => Get<MCU>();

    public IEnumerator Initialize()
    {
        isSFXMuted = !GlobalConfigureManager.OPEN_ENVIRONMENT_MUSIC;
        SoundEffect.ReadBodyTypes();
        LoadBGM();
        SettingEffectSounds();
        yield return null;
    }

    public IEnumerator InitializeETC()
    {
        isBGMMuted = !GlobalConfigureManager.OPEN_BACKGROUND_MUSIC;
        if (_bgm != null)
        {
            _bgm.IsMuted = isBGMMuted;
            _bgm.Volume = GlobalConfigureManager.SET_BACKGROUND_MUSIC_VOLUME;
        }

        SettingETCSounds();
        yield return null;
    }

    public void Uninitialize()
    {
        StopRoutines();
        UnloadBGM();
        UnloadEffectSounds();
        UnloadCharacterSounds();
        mcu.OrNull()?.Uninitialize();
        UnloadAudioSource();
    }

    public void SettingEffectSounds()
        => Gather(EffectFolder, soundBundle, static clip => SoundTable.Find_clipName(clip) is { } row
            ? (row.gameSound,
                Enum.TryParse(row.bodyType, ignoreCase: true, out SoundEffect.BodyType weight) ? weight : default)
            : default);

    public void SettingETCSounds()
        => Gather(ExtraFolder, soundETCBundle, static clip => (ETCSoundTable.Find_clipName(clip)?.gameSound, default));

    public void UnloadETCSounds() => Unload(soundETCBundle);

    public void UnloadEffectSounds() => Unload(soundBundle);

    public void UnloadAudioSource()
    {
        if (gallery != null)
        {
            gallery.Stop();
            gallery.Clip = null;
        }
    }

    /// <summary>
    /// The sounds of a folder. Nobody hears a match server, which would spend half its memory on them.
    /// </summary>
    internal static List<SoundClip> ClipsIn(string folder)
        => GameModeHelper.isMatchServer ? [] : AssetBundleLoader.LoadAllAsset<SoundClip>(folder) ?? [];

    private static void Gather(
        string folder, Dictionary<string, List<SoundEffect>> sounds,
        Func<string, (string? Key, SoundEffect.BodyType Weight)> find)
    {
        float volume = GlobalConfigureManager.SET_ENVIRONMENT_MUSIC_VOLUME;
        foreach (SoundClip clip in ClipsIn(folder))
        {
            (string? key, SoundEffect.BodyType weight) = find(clip.Name);
            if (string.IsNullOrEmpty(key))
            {
                continue;
            }

            if (!sounds.TryGetValue(key, out List<SoundEffect>? variants))
            {
                sounds.Add(key, variants = []);
            }

            variants.Add(new SoundEffect(clip, volume, weight));
        }
    }

    private static void Unload(Dictionary<string, List<SoundEffect>> sounds)
    {
        foreach (List<SoundEffect> variants in sounds.Values)
        {
            variants.ForEach(static variant => variant.audioClip = null);
            variants.Clear();
        }

        sounds.Clear();
    }
}
