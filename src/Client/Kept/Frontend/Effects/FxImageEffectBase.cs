using Sideline;

/// <summary>Something that is done to the whole picture of the camera beside it, while it is switched on.</summary>
public abstract class FxImageEffectBase : Component
{
    protected Camera? Eye => Get<Camera>();
}
