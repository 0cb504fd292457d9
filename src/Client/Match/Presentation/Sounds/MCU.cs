using System.Collections;
using Sideline;
using CollectionType = Zanra.MCU.MCVoiceCollection.MCVoiceCollectionType;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>
/// The announcer's voice; the name stands for master of ceremonies. All of them share their lines: the sound manager's
/// loads them, and the referee's speaks them. There is no queue: a line is spoken at once or never.
/// </summary>
public partial class MCU : Component
{
    public const string Folder = "Assets/ZanraCharacterSystem/Res/AudioClip/MCU";

    /// <summary>Whose recordings are spoken.</summary>
    public CollectionType m_selectedCollectionType;

    /// <summary>What is seen of the announcer. His voice goes on while it is hidden.</summary>
    public SceneObject? model;

    private static readonly Dictionary<string, MCVoiceCollection> m_voiceCollection =
        new(StringComparer.OrdinalIgnoreCase);

    public SoundSource? audioSource { get; private set; }

    /// <summary>A line is being spoken.</summary>
    public bool IsSpeaking => audioSource.OrNull() is { IsPlaying: true };

    public static void AddVoiceCollection(MCVoiceTable.Row row, Voice voice, CollectionType collectionType)
    {
        if (!m_voiceCollection.TryGetValue(row.Behaviour, out MCVoiceCollection? collection))
        {
            m_voiceCollection.Add(row.Behaviour, collection = new MCVoiceCollection(voice._behaviour));
        }

        collection.AddCollection(collectionType, voice);
    }

    public IEnumerator Initialize()
    {
        foreach (SoundClip clip in SoundManager.ClipsIn(Folder))
        {
            if (MCVoiceTable.Find_FileName(clip.Name) is { } male)
            {
                Register(clip, male, CollectionType.Male);
            }
            else if (MCVoiceTable.Find_Female(clip.Name) is { } female)
            {
                Register(clip, female, CollectionType.Female);
            }
            else if (MCVoiceTable.Find_Eng(clip.Name) is { } english)
            {
                Register(clip, english, CollectionType.English);
            }
        }

        yield return null;
    }

    public void Uninitialize()
    {
        StopSound();
        audioSource.OrNull()?.Clip = null;
        m_voiceCollection.Clear();
    }

    public void PlaySound(string key, Voice.Type type) => PlaySoundMore(key, type, true, false);

    public void PlaySound(ID id, Voice.Type type) => PlaySoundMore(id, type, true, false);

    public void PlaySoundMore(ID id, Voice.Type type, bool isStopPlaying, bool isIgnorePlaying)
        => PlaySoundMore(KeyOf(id), type, isStopPlaying, isIgnorePlaying);

    [Overload(0)]
    public void PlaySoundMore(string key, Voice.Type type, bool isStopPlaying, bool isIgnorePlaying)
    {
        if (CanPlay() && GetAudioClip(key, type) is { } clip)
        {
            PlayAudioClip(clip, isStopPlaying, isIgnorePlaying);
        }
    }

    /// <summary>Speaks in place of the line in progress, unless told to give way to it and not to stop it.</summary>
    public void PlayAudioClip(SoundClip clip, bool isStopPlaying, bool isIgnorePlaying)
    {
        if (audioSource == null || (IsSpeaking && isIgnorePlaying && !isStopPlaying))
        {
            return;
        }

        audioSource.Clip = clip;
        audioSource.Volume = GlobalConfigureManager.SET_ENVIRONMENT_MUSIC_VOLUME;
        audioSource.Play();
    }

    public SoundClip? GetAudioClip([Names(NameKind.Call)] string key, Voice.Type type)
        => m_voiceCollection.GetValueOrDefault(key)?.GetAudioClip(m_selectedCollectionType, type);

    public bool CanPlay()
        => audioSource != null
            && !ReplayManager.isHighlightMode
            && !GameModeHelper.isNotMainMode
            && SoundManager.Instance is not { isSFXMuted: true };

    public void StopSound() => audioSource.OrNull()?.Stop();

    /// <summary>Whether the line of an action is spoken unasked whenever a player enters it.</summary>
    public bool IsDefaultTiming(ID id) => m_voiceCollection.GetValueOrDefault(KeyOf(id)) is { m_isDefaultTiming: true };

    /// <summary>For scripts: only actions are announced unasked, never other moments.</summary>
    public bool IsDefaultTiming(string key) => false;

    /// <summary>For scripts: speaks nothing, since the referee does that by himself.</summary>
    public bool PlayDefaultTimingSound(ID id) => true;

    protected override void OnCreated()
    {
        audioSource = Get<SoundSource>();
        audioSource?.PlaysWhenEnabled = false;
    }

    private static string KeyOf(ID id) => Enum.GetName(id) ?? "";

    private static void Register(SoundClip clip, MCVoiceTable.Row row, CollectionType collectionType)
    {
        row.Behaviour = row.Behaviour.ToLowerInvariant();
        if (Define.m_CountryCode == Define.CountryCodeEnum.KOR && row.Behaviour == "driveinjumpshot")
        {
            return;
        }

        Enum.TryParse(row.Timing, ignoreCase: true, out Voice.Timing timing);
        Enum.TryParse(row.Type, ignoreCase: true, out Voice.Type type);
        AddVoiceCollection(row, new Voice(row.Behaviour, clip, timing, type), collectionType);
    }
}
