using System.Collections;
using Quorra;
using Sideline;

/// <content>Scenes, routines, pools, files and the device.</content>
public static partial class LuaUtil
{
    public static string ApplicationPersistentDataPath => Folders.Data;

    /// <summary>Loads a scene at once: with mode 0 in place of the others, with 1 beside them.</summary>
    public static void LoadScene(string bundlePath, string name, int mode)
        => UISceneMgr.instance.LoadSceneWithBundlePath(bundlePath, name, isAdded: mode == 1);

    public static void LoadSceneAsync(
        string name, int view, LuaFunction? during = null, LuaFunction? after = null, LuaFunction? before = null)
        => UISceneMgr.instance.LoadSceneAsync(
            name,
            (SceneLoading.LoadingType)view,
            during is null ? null : () => during.Call(),
            after is null ? null : () => after.Call(),
            before is null ? null : () => before.Call());

    public static void UnloadScene(string name, Component runner, float seconds)
        => runner.Run(UnloadSceneCoroutine(name, seconds));

    public static IEnumerator UnloadSceneCoroutine(string name, float seconds)
        => DelayExecuteCoroutine(
            () => Engine.Current.Scenes.All.FirstOrDefault(scene => scene.Name == name)?.Unload(), seconds);

    public static void DelayExecute(Action action, Component runner, float seconds)
        => runner.Run(DelayExecuteCoroutine(action, seconds));

    public static IEnumerator DelayExecuteCoroutine(Action action, float seconds)
    {
        yield return seconds > 0 ? Wait.Seconds(seconds) : null;
        action();
    }

    public static void StartEngineRoutine(Component? runner, IEnumerator routine) => runner.OrNull()?.Run(routine);

    /// <summary>Starts a routine that outlives every scene.</summary>
    public static void GameStartCoroutine(IEnumerator routine) => GameManager.Instance?.GameStartRoutine(routine);

    /// <summary>Ends the downloads of a hot update.</summary>
    public static void StopThread() => AppFacade.Instance.GetManager<ThreadManager>(ManagerName.Thread)?.StopThread();

    /// <summary>Has an object go back to the pool a moment after each time it is shown.</summary>
    public static void SetObjectRecyle(SceneObject obj)
        => obj.GetOrAdd<ObjectRecyle>().SetData(used => ObjectPool.Instance.Recycle(used));

    public static PoolManager? GetPoolManager() => AppFacade.Instance.GetManager<PoolManager>(ManagerName.Pool);

    /// <summary>Nothing: the build's configuration switches the log.</summary>
    public static void SetLogEnable(bool isOn)
    {
    }

    public static bool LongTimeDebug() => false;

    public static string ReadAllText(string path) => File.ReadAllText(path);

    public static void WriteAllText(string path, string text) => File.WriteAllText(path, text);

    public static bool FileExists(string? path) => File.Exists(path);

    public static object? JavaObjectCallWithReturnType(
        DeviceObject target, Type type, string method, params object?[] args)
        => AsResult(target.Call(method, args), type);

    public static object? JavaObjectCallStaticWithReturnType(
        DeviceObject target, Type type, string method, params object?[] args)
        => AsResult(target.CallStatic(method, args), type);

    public static object? JavaObjectGetWithReturnType(DeviceObject target, Type type, string field)
        => AsResult(target.Get(field), type);

    public static object? JavaObjectGetStaticWithReturnType(DeviceObject target, Type type, string field)
        => AsResult(target.GetStatic(field), type);

    /// <summary>Hands a stream to whatever plays videos on this device.</summary>
    public static void PlayStreamingVideo(string url)
    {
        DeviceObject intent = DeviceObject.New("android.content.Intent", "android.intent.action.VIEW");
        intent.Call("setDataAndType", new DeviceObject("android.net.Uri").CallStatic("parse", url), "video/*");
        DeviceObject.Activity.Call("startActivity", intent);
    }

    /// <summary>Any type but the five plain ones asks for an object of the device.</summary>
    private static object? AsResult(object? answer, Type type)
        => type == typeof(int) || type == typeof(float) || type == typeof(double) || type == typeof(string)
            || type == typeof(short)
            ? ConvertType([answer], [type])[0]
            : answer is null or DeviceObject ? answer : new DeviceObject(answer.GetType().Name) { Value = answer };
}
