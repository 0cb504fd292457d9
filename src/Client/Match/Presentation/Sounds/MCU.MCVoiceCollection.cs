/*
 * Groups the recordings of one moment by speaker and then by type. MCU fills it through
 * AddCollection while it registers clips, and GetAudioClip later draws from the same dictionaries.
 */
using Sideline;

namespace Zanra;

/// <content>All recordings of one moment.</content>
public partial class MCU
{
    public sealed class MCVoiceCollection(string key)
    {
        public readonly string m_keyString = key;

        private readonly Dictionary<Voice.Type, List<Voice>> m_maleVoiceCollection = [];
        private readonly Dictionary<Voice.Type, List<Voice>> m_femaleVoiceCollection = [];
        private readonly Dictionary<Voice.Type, List<Voice>> m_engVoiceCollection = [];

        public enum MCVoiceCollectionType
        {
            Male = 0,
            Female = 1,
            English = 2,
        }

        /// <summary>One of the recordings, by whichever speaker, is spoken unasked.</summary>
        public bool m_isDefaultTiming { get; private set; }

        public void AddCollection(MCVoiceCollectionType collectionType, Voice voice)
        {
            Dictionary<Voice.Type, List<Voice>> voices = GetVoiceBundle(collectionType);
            // A list is made only when a recording is about to go into it, so GetAudioClip has
            // something to select from.
            voices.TryAdd(voice._type, []);
            voices[voice._type].Add(voice);
            // Once set, it stays set. A timing that MCU.Register cannot parse is left at 0, which
            // is DEFAULT, and so counts here too.
            m_isDefaultTiming |= voice._timing == Voice.Timing.DEFAULT;
        }

        /// <summary>Any recording of a type, or else any that has no type.</summary>
        public SoundClip? GetAudioClip(MCVoiceCollectionType collectionType, Voice.Type type)
        {
            Dictionary<Voice.Type, List<Voice>> voices = GetVoiceBundle(collectionType);
            // With lists for Null and Win, asking for Five draws from Null; with Win alone the
            // answer is null. Another speaker's recordings are not tried.
            List<Voice>? fitting = voices.GetValueOrDefault(type) ?? voices.GetValueOrDefault(Voice.Type.Null);
            return fitting is null ? null : RandomEx.Select(fitting, Chance.Show)._audioClip;
        }

        /// <summary>
        /// Returns the dictionary itself, not a copy, which is how AddCollection's additions reach
        /// the field.
        /// </summary>
        public Dictionary<Voice.Type, List<Voice>> GetVoiceBundle(MCVoiceCollectionType collectionType)
            => collectionType switch
            {
                MCVoiceCollectionType.Female => m_femaleVoiceCollection,
                MCVoiceCollectionType.English => m_engVoiceCollection,
                _ => m_maleVoiceCollection,
            };
    }
}
