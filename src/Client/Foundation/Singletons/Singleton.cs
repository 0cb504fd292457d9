using Sideline;

/// <summary>
/// A manager that a scene holds. It is looked for, never created: code that can do without it reads
/// <see cref="Instance"/>, code that cannot reads <see cref="Current"/>.
/// </summary>
/// <typeparam name="T">The manager's own class.</typeparam>
public abstract class Singleton<T> : Component
    where T : Component
{
    private static T? _instance;
    private static bool applicationIsQuitting;

    /// <summary>The living instance, or <c>null</c> where no scene holds one.</summary>
    public static T? Instance
    {
        get
        {
            if (applicationIsQuitting)
            {
                _instance = null;
                applicationIsQuitting = false;
            }

            if (_instance is null || _instance.IsDestroyed)
            {
                _instance = SceneSearch.Find<T>();
            }

            return _instance;
        }
    }

    /// <summary>The living instance, for code that runs only in scenes that hold one.</summary>
    /// <exception cref="InvalidOperationException">No scene holds one.</exception>
    public static T Current => Instance ?? throw new InvalidOperationException($"The scene has no {typeof(T).Name}.");

    /// <summary>Any instance that ends makes the next access look again. An override calls this.</summary>
    protected override void OnDestroyed()
    {
        applicationIsQuitting = true;
        _instance = null;
    }
}
