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

    /// <summary>How the scenes stood when none was found: who asks in every frame must not have them searched each time.</summary>
    private static int s_searchedAt = -1;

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
                int changes = Engine.Current.Scenes.Changes;
                _instance = changes == s_searchedAt ? null : SceneSearch.Find<T>();
                s_searchedAt = _instance is null ? changes : -1;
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
