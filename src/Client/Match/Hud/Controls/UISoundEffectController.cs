using Sideline;

namespace Zanra;

/// <summary>Lets a control's template play a sound of the match.</summary>
public partial class UISoundEffectController : Component
{
    public SoundManager? soundManager => SoundManager.Instance;

    public void PlaySFX(string clip) => soundManager?.PlaySFX(clip);
}
