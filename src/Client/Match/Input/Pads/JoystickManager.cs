using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Sideline;

namespace Zanra;

/// <summary>
/// Passes on what a platform's module for Bluetooth pads reports. A desktop has no such module, since its pads reach
/// the engine by themselves: the calls into it are empty on purpose.
/// </summary>
public sealed class JoystickManager : Component
{
    public const string CALLBACKTYPE_OnBLEStateChange = "OnBLEStateChange";
    public const string CALLBACKTYPE_OnBLEButtonOperation = "OnBLEButtonOperation";
    public const string CALLBACKTYPE_OnBLERockerOperation = "OnBLERockerOperation";

    /// <summary>Told a pad's name, and "Connected" or "Disconnected".</summary>
    public static Action<string?, string?>? OnJoystickStateChange;

    /// <summary>Told a button's name, and "Down" or anything else for its release.</summary>
    public static Action<string?, string?>? OnJoystickButtonOperation;

    /// <summary>Told a stick's name, "Move" or "End", and its tilt.</summary>
    public static Action<string?, string?, float, float>? OnJoystickRockerOperation;

    public static void Init()
    {
    }

    public static void SetCallbackModule(string moduleName)
    {
    }

    public static void Connect(int timeOutSeconds)
    {
    }

    public static void Disconnect()
    {
    }

    public static void Vibrate(int side)
    {
    }

    /// <summary>Takes one message of the module. One that cannot be read is reported and dropped.</summary>
    public void OnJoystickMsgCallback(string message)
    {
        try
        {
            Deliver(JObject.Parse(message));
        }
        catch (Exception error) when (error is JsonException or FormatException or ArgumentException)
        {
            Log.Warning($"A gamepad's message cannot be read: {error.Message}");
        }
    }

    private static void Deliver(JObject message)
    {
        string? name = (string?)message["name"];
        string? data = (string?)message["data"];
        switch ((string?)message["callbackType"])
        {
            case CALLBACKTYPE_OnBLEStateChange:
                OnJoystickStateChange?.Invoke(name, data);
                break;
            case CALLBACKTYPE_OnBLEButtonOperation:
                OnJoystickButtonOperation?.Invoke(name, data);
                break;
            case CALLBACKTYPE_OnBLERockerOperation:
                OnJoystickRockerOperation?.Invoke(name, data, Tilt("x"), Tilt("y"));
                break;
        }

        float Tilt(string axis)
            => data == "Move" ? float.Parse((string?)message[axis] ?? "", CultureInfo.InvariantCulture) : 0;
    }
}
