using System.Collections;
using Quorra;
using Sideline;

/// <summary>
/// The front end's sound: one piece of music, short effects by name on as many channels as are needed, and one voice.
/// </summary>
[Patchable]
public sealed partial class AudioManager : SingletonMono<AudioManager>
{
    /// <summary>Where all sounds of the lobby lie.</summary>
    public const string Folder = "assets/zanrashare/res/sounds/";

    private const string BuiltInFolder = "sounds";
    private const string EffectRootName = "efeect_root";

    private Dictionary<string, SoundClip>? audioClipDic;
    private readonly List<SoundSource> audioSourcePool = [];
    private SceneObject? efeect_root;
    private bool inited;

    /// <summary>The path of a sound by its name; a path stays as it is.</summary>
    public static string PathOf(string name)
        => name.StartsWith("assets/", StringComparison.Ordinal) ? name : $"{Folder}{name}.ogg";

    /// <summary>Gets ready to play, unless it is.</summary>
    public void Initialize()
    {
        if (inited)
        {
            return;
        }

        audioClipDic = new Dictionary<string, SoundClip>(StringComparer.Ordinal);
        foreach (SoundClip clip in BuiltInResources.LoadAll<SoundClip>(BuiltInFolder))
        {
            audioClipDic.TryAdd(clip.Name, clip);
        }

        efeect_root = new SceneObject(EffectRootName, Object);
        inited = true;
    }

    /// <summary>Lets everything go before a match; <see cref="Initialize"/> brings it back.</summary>
    public void OnDestroyMgr()
    {
        audioClip = null;
        foreach (SoundSource? channel in audioSourcePool.Append(audioSource).Append(_characterAudio))
        {
            if (channel != null)
            {
                channel.Stop();
                channel.Clip = null;
            }
        }

        foreach (SoundClip clip in (IEnumerable<SoundClip>?)audioClipDic?.Values ?? [])
        {
            clip.Release();
        }

        audioClipDic?.Clear();
        audioSourcePool.Clear();
        efeect_root.OrNull()?.Destroy();
        efeect_root = null;
        _characterAudio.OrNull()?.Destroy();
        _characterAudio = null;
        OnDispose();

        // The lobby's music is large, and the match that follows should not have to collect it while it is played.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
        inited = false;
    }

    /// <summary>
    /// Loads a clip by name or path and remembers it. A variant that is missing gives way to the first one.
    /// </summary>
    public SoundClip? LoadSound(string name)
    {
        SoundClip? clip = Load(PathOf(name));
        if (clip is not null)
        {
            audioClipDic?.TryAdd(name, clip);
            return clip;
        }

        return name.Length == 0 ? null : Load(PathOf(name[..^1] + "1"));
    }

    /// <summary>Destroys an object once a clip would have been played.</summary>
    public IEnumerator PlayClipEndDestroy(SoundClip? clip, SceneObject? obj)
    {
        if (clip is not null && obj != null)
        {
            yield return Wait.Seconds(clip.Length * Time.Scale);
            obj.OrNull()?.Destroy();
        }
    }

    /// <summary>Nothing: channels are kept.</summary>
    public void ClearNoUseAudioSource()
    {
    }

    /// <summary>Nothing: clips are kept.</summary>
    public void ClearChach()
    {
    }

    /// <inheritdoc/>
    protected override void OnCreated() => Initialize();

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (KoGameMainUIStart.Instance != null && audioSource is { Clip: not null, IsPlaying: false } && IsPlayBGM)
        {
            audioSource.Clip = null;
            Util.CallMethod("Game", "PlayLobbySound");
        }
    }

    private static SoundClip? Load(string path) => AssetBundleLoader.LoadAsset<SoundClip>(path);

    private SoundClip? Cached(string name) => audioClipDic?.GetValueOrDefault(name);
}
