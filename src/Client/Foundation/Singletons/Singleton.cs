using Sideline;

/// <summary>
/// A manager that a scene holds. Whoever needs it reads <see cref="Instance"/>; it is looked for, never created,
/// so it is absent where no scene holds one.
/// </summary>
/// <typeparam name="T">The manager's own class.</typeparam>
public abstract class Singleton<T> : Component
    where T : Component
{
    private static T? _instance;
    private static bool applicationIsQuitting;

    /// <summary>The living instance, or <c>null</c>: compare with <c>==</c> where there may be none.</summary>
    public static T Instance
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

            return _instance!;
        }
    }

    /// <summary>Any instance that ends makes the next access look again. An override calls this.</summary>
    protected override void OnDestroyed()
    {
        applicationIsQuitting = true;
        _instance = null;
    }
}
