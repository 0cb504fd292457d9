/// <summary>Vibration through the device layer.</summary>
public sealed class AndroidUtility : NativeUtility
{
    private const long MillisecondsAStep = 50;

    private DeviceObject? androidJavaClass;
    private DeviceObject? activity;

    /// <summary>
    /// Has to run before Vibrate, which does nothing while the class object is null;
    /// NativeUtility.instance sees to that.
    /// </summary>
    public override void Initialize()
        => (androidJavaClass, activity) = (new DeviceObject(DeviceCalls.Vibration), DeviceObject.Activity);

    public override void Vibrate(int intensity)
    {
        if (enableVibrate)
        {
            // No wait, then 50, 100 or 150 ms for intensities 0, 1 and 2; an intensity of 7 counts
            // as 2.
            long[] waitAndLength = [0, MillisecondsAStep * (1 + Math.Clamp(intensity, 0, 2))];
            androidJavaClass?.CallStatic("Vibrate", activity, waitAndLength);
        }
    }
}
