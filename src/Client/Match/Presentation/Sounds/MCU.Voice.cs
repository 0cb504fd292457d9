using Sideline;

namespace Zanra;

/// <content>One recording of a line.</content>
public partial class MCU
{
    public sealed class Voice(string behaviour, SoundClip audioClip, Voice.Timing timing, Voice.Type type)
    {
        public readonly string _behaviour = behaviour;
        public readonly SoundClip _audioClip = audioClip;
        public readonly Timing _timing = timing;
        public readonly Type _type = type;

        public enum Timing
        {
            /// <summary>Also spoken whenever a player enters the action that the line is named after.</summary>
            DEFAULT = 0,

            /// <summary>Spoken only when it is asked for.</summary>
            CUSTOM = 1,
        }

        /// <summary>Which variant of its moment a line is for; one without any serves them all.</summary>
        public enum Type
        {
            Null = 0,
            TwoPoint = 1,
            ThreePoint = 2,
            OneHanded = 3,
            TwoHanded = 4,
            OurTieScore = 5,
            YourTieScore = 6,
            Reversal = 7,
            Five = 8,
            Four = 9,
            Three = 10,
            Two = 11,
            One = 12,
            BuzzerBeater = 13,
            OurBuzzerBeater = 14,
            YourBuzzerBeater = 15,
            Win = 16,
            Lose = 17,
            DunkFail = 18,
        }
    }
}
