using Sideline;

/// <summary>What the device itself can do. A desktop computer does not vibrate.</summary>
public partial class NativeUtility : Component
{
    public static NativeUtility? instance;

    /// <summary>Vibrates the device for a moment, the longer the higher the intensity.</summary>
    public virtual void Vibrate(int intensity)
    {
        // A desktop computer has no motor.
    }
}
