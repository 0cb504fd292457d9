namespace Zanra;

/// <summary>A special move: <see cref="VimorRageShot"/> with a buff of its own.</summary>
public class VimorBBoom : VimorRageShot
{
    public override ID charBehavID => ID.VimorBBoom;

    public override CharacterBuff.ID buffID => CharacterBuff.ID.VimorBBoom;
}
