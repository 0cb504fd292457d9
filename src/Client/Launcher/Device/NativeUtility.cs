using Sideline;

/// <summary>Vibration, for which each kind of device has its own class.</summary>
public class NativeUtility : Component
{
    private static NativeUtility? instance_;

    /// <summary>The one of the present scene, which is made when it is first needed.</summary>
    public static NativeUtility instance
    {
        get
        {
            if (instance_ == null)
            {
                instance_ = Scene.Find<AndroidUtility>()
                    ?? new SceneObject(nameof(NativeUtility)).Add<AndroidUtility>();
                instance_.Initialize();
            }

            return instance_;
        }
    }

    /// <summary>Whether the player has switched vibration on.</summary>
    public bool enableVibrate => GlobalConfigureManager.OPEN_VIBRATION;

    public virtual void Initialize()
    {
    }

    /// <summary>Vibrates the device for a moment, the longer the higher the intensity from 0 to 2.</summary>
    public virtual void Vibrate(int intensity)
    {
    }
}
