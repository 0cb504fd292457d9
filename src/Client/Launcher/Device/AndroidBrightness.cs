/// <summary>The brightness of the game's window, from 0.01 to 1. A desktop only remembers it.</summary>
public static class AndroidBrightness
{
    private const string Field = "screenBrightness";
    private const float OfTheSystem = -1;

    private static DeviceObject? Window => DeviceObject.Activity.Call("getWindow") as DeviceObject;

    private static DeviceObject? Attributes => Window?.Call("getAttributes") as DeviceObject;

    /// <summary>Never all dark, which would leave the player no way back.</summary>
    public static void SetScreenBrightness(float val) => Set(Math.Clamp(val, 0.01f, 1));

    /// <summary>-1 while the window follows the system.</summary>
    public static float GetScreenBrightness() => Attributes?.Get(Field) as float? ?? OfTheSystem;

    public static void RestoreScreenBrightness() => Set(OfTheSystem);

    private static void Set(float brightness) => DeviceObject.Activity.Call("runOnUiThread", () =>
    {
        Attributes?.Fields[Field] = brightness;
        Window?.Call("setAttributes", Attributes);
    });
}
