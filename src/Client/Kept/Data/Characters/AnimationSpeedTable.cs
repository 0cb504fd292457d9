/*
 * Pairs the name of an animation clip, the row's key, with its speed.
 */
using Tables;

/// <summary>Playback speeds of animations.</summary>
[Table("assets/zanragame/res/tables/animationspeed.csv")]
public static partial class AnimationSpeedTable
{
    public sealed class Row
    {
        [Key, Clip] public string name = "";
        public float speed;
    }
}
