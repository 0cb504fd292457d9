/// <summary>Vibration on a device that knows only one kind of it.</summary>
public sealed class IOSUtility : NativeUtility
{
    public override void Vibrate(int intensity)
    {
        if (enableVibrate)
        {
            new DeviceObject(DeviceCalls.Vibration).CallStatic("Vibrate");
        }
    }
}
