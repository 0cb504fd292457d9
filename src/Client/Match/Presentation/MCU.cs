/*
 * Takes requests for spoken lines and plays none: PlaySound hands over to PlaySoundMore, whose
 * body is empty, and IsSpeaking stays false.
 */
using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>The announcer and his voice; the name stands for master of ceremonies.</summary>
[StandIn("The announcer keeps silent.")]
public partial class MCU : Component
{
    /// <summary>The announcer's body.</summary>
    public SceneObject? model;

    /// <summary>A line is being spoken.</summary>
    public bool IsSpeaking => false;

    public IEnumerator Initialize()
    {
        // Makes the method an iterator that ends at its first step, without waiting a frame.
        yield break;
    }

    public void PlaySound(string key, Voice.Type type) => PlaySoundMore(key, type, true, false);

    public void PlaySoundMore(string key, Voice.Type type, bool isStopPlaying, bool isIgnorePlaying)
    {
    }

    /// <summary>One spoken line.</summary>
    public partial class Voice
    {
        /// <summary>
        /// The numbers are not the seconds that the names count: Five is 8 and One is 12, so a
        /// countdown's value is 13 minus the seconds left.
        /// </summary>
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
