using Sideline;

namespace Ko;

/// <summary>A scene's manager whose lookup other threads may share.</summary>
/// <typeparam name="T">The manager's own class.</typeparam>
public abstract class Singleton<T> : global::Singleton<T>
    where T : Component
{
    private static readonly Lock _lock = new();

    /// <inheritdoc cref="global::Singleton{T}.Instance"/>
    public static new T? Instance
    {
        get
        {
            lock (_lock)
            {
                return global::Singleton<T>.Instance;
            }
        }
    }
}
