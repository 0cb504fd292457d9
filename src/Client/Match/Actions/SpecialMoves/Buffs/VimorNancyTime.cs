namespace Zanra;

/// <summary>A special move: <see cref="VimorDefenseBuff"/> with a buff of its own.</summary>
public class VimorNancyTime : VimorDefenseBuff
{
    public override ID charBehavID => ID.VimorNancyTime;

    public override CharacterBuff.ID buffID => CharacterBuff.ID.VimorNancyTime;
}
