namespace Zanra;

/// <summary>The effects that play on a player.</summary>
public partial class CharacterEffect : EffectSystem
{
    public virtual bool Initialize() => true;

    public virtual void StartMark(float delay)
    {
    }

    public virtual void StartWideOpen(float delay)
    {
    }
}
