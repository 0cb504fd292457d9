using Sideline;

namespace Ko;

/// <summary>A scene's manager like <see cref="global::Singleton{T}"/> whose lookup other threads may share.</summary>
/// <typeparam name="T">The manager's own class.</typeparam>
public abstract class Singleton<T> : Component
    where T : Component
{
    private static readonly Lock _lock = new();
    private static T? _instance;
    private static bool applicationIsQuitting;

    /// <summary>The living instance, or <c>null</c>.</summary>
    public static T Instance
    {
        get
        {
            if (applicationIsQuitting)
            {
                _instance = null;
                applicationIsQuitting = false;
            }

            lock (_lock)
            {
                if (_instance == null)
                {
                    _instance = SceneSearch.Find<T>();
                }

                return _instance!;
            }
        }
    }

    /// <summary>Any instance that ends makes the next access look again. An override calls this.</summary>
    protected override void OnDestroyed()
    {
        applicationIsQuitting = true;
        _instance = null;
    }
}
