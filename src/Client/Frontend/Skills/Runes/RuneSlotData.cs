/// <summary>The level at which a slot for runes opens.</summary>
public sealed class RuneSlotData
{
    public int pos;
    public int level;
}
