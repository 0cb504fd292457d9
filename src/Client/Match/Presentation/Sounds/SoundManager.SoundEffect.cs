using Sideline;

namespace Zanra;

/// <content>One variant of a sound.</content>
public partial class SoundManager
{
    public sealed class SoundEffect(SoundClip clip, float loudness, SoundEffect.BodyType weight)
    {
        /// <summary>The weight of each body shape, by the shape's name.</summary>
        public static Dictionary<string, BodyType> bodyTypeDictionary = [];

        /// <summary>Whose collisions a variant is for.</summary>
        public enum BodyType
        {
            None,
            Heavy,
            Light,
        }

        public BodyType bodyType => weight;

        public SoundClip? audioClip { get; set; } = clip;

        /// <summary>The effect volume of the moment in which the clip was loaded.</summary>
        public float volume => loudness;

        /// <summary>
        /// Plays the effect on a source, unless effects are off or the teams still wait for the match.
        /// </summary>
        public void Play(SoundSource source)
        {
            bool isWaiting = !GameModeHelper.isNotMainMode
                && GameManager.Instance?.state.behaviour == GameBehaviour.ID.MatchWaiting;
            if (SoundManager.Instance is not { isSFXMuted: false } || isWaiting)
            {
                return;
            }

            source.Clip = audioClip;
            source.Play();
            source.Volume = GlobalConfigureManager.SET_ENVIRONMENT_MUSIC_VOLUME;
        }

        internal static void ReadBodyTypes()
        {
            bodyTypeDictionary = [];
            foreach (BodyTypeTable.Row row in BodyTypeTable.GetRowList())
            {
                if (Enum.TryParse(row.weightClass, out BodyType weight))
                {
                    bodyTypeDictionary[row.bodyType] = weight;
                }
            }
        }
    }
}
