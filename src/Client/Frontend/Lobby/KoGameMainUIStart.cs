using Sideline;

/// <summary>The lobby's main screen. There is none yet.</summary>
public sealed partial class KoGameMainUIStart : Component
{
    public static KoGameMainUIStart? Instance;

    /// <summary>Short words that float over the screen.</summary>
    public FloatingEffectPool? EffectPool;
}
