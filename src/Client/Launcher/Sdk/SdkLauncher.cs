using Sideline;

/// <summary>Starts the service that counts installations, once in a run.</summary>
public sealed class SdkLauncher
{
    private bool inited;

    public static SdkLauncher Instance { get; } = new();

    public void Init()
    {
        if (!inited)
        {
            inited = true;
            InitAttribution();
        }
    }

    public void InitAttribution()
    {
        const string Receiver = nameof(AttributionCallbacks);
        DeviceObject tracker = new(DeviceCalls.Attribution);
        tracker.CallStatic("setKey", SdkSettings.AttributionKey);
        tracker.CallStatic("setAppId", SdkSettings.PackageName);
        tracker.CallStatic("start", SdkSettings.AttributionKey, Receiver);
        (Scene.Find(Receiver) ?? new SceneObject(Receiver)).Add<AttributionCallbacks>();
    }

    public string GetAppStoreID() => SdkSettings.StoreId;

    /// <summary>Where the service would send its messages. On a desktop none comes.</summary>
    private sealed class AttributionCallbacks : Component;
}
