namespace Zanra;

/// <summary>The effects that play on a player.</summary>
[StandIn("No effects play on a player: neither marked nor wide open.")]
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
