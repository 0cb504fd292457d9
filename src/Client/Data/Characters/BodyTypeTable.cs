/*
 * Gives each body shape, to which CharacterTable's rows refer, a weight class out of the sound
 * effects' BodyType.
 */
using Tables;

/// <summary>How heavy each body shape sounds.</summary>
[Table("assets/zanragame/res/tables/bodytype.csv")]
public static partial class BodyTypeTable
{
    public sealed class Row
    {
        [Key, Needs("MD")] public string bodyType = "";
        [MemberOf<Zanra.SoundManager.SoundEffect.BodyType>] public string weightClass = "";
    }
}
