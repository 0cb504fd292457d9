using Sideline;

/// <summary>A service that creates its own object on first use and outlives every change of scenes.</summary>
/// <typeparam name="T">The service's own class.</typeparam>
public abstract class SingletonMono<T> : Component
    where T : Component, new()
{
    private static T? instance;

    /// <summary>The one instance, created when there is none. Not to be read while it is being created.</summary>
    public static T Instance
    {
        get
        {
            if (instance == null)
            {
                CreateSingleton();
            }

            return instance!;
        }
    }

    /// <summary>Whether there is an instance; asking creates none.</summary>
    public static bool IsCreated() => instance != null;

    /// <summary>The service's tear-down, which it calls itself.</summary>
    protected virtual void OnDispose()
    {
        // Most services have nothing to tear down.
    }

    private static void CreateSingleton()
    {
        instance = new SceneObject(typeof(T).FullName!).Add<T>();
        instance.OrNull()?.Object.Persist();
    }
}
