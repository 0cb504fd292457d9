using Sideline;

/// <summary>
/// The managers of the client by name, all on one object that outlives every scene, and the messages between them.
/// </summary>
public abstract class Facade
{
    private const string HomeName = "GameManager";

    private static readonly Dictionary<string, object> s_managers = [];
    private static SceneObject? s_home;

    internal static Controller Controller { get; } = new();

    /// <summary>The object that carries the managers.</summary>
    protected static SceneObject Home
    {
        get
        {
            if (s_home == null)
            {
                s_home = Scene.Find(HomeName) ?? new SceneObject(HomeName);
                s_home.Persist();
            }

            return s_home;
        }
    }

    /// <summary>Adds a manager as a component, unless the name is taken.</summary>
    public T AddManager<T>(string name)
        where T : Component, new()
    {
        if (s_managers.TryGetValue(name, out object? known))
        {
            return (known as T)!;
        }

        T manager = Home.Add<T>();
        s_managers.Add(name, manager);
        (manager as Manager)?.Init();
        return manager;
    }

    /// <summary>Adds a manager that is a plain object, unless the name is taken.</summary>
    public void AddManager(string name, object manager)
    {
        s_managers.TryAdd(name, manager);
    }

    /// <summary>The manager of a name, or none.</summary>
    public T? GetManager<T>(string name)
        where T : class
    {
        return s_managers.TryGetValue(name, out object? manager) ? manager as T : null;
    }

    /// <summary>Ends a manager and frees its name.</summary>
    public void RemoveManager(string name)
    {
        if (s_managers.Remove(name, out object? manager))
        {
            (manager as Component).OrNull()?.Destroy();
        }
    }

    /// <summary>Has a command run for every message of a name, in place of an earlier one.</summary>
    public void RegisterCommand(string name, Type command) => Controller.Register(name, command);

    /// <summary>Frees a message's name from its command.</summary>
    public void RemoveCommand(string name) => Controller.Remove(name);

    /// <summary>Whether a command runs for messages of a name.</summary>
    public bool HasCommand(string name) => Controller.Has(name);

    /// <summary>Has one command run for several names.</summary>
    public void RegisterMultiCommand(Type command, params string[] names)
    {
        foreach (string name in names)
        {
            RegisterCommand(name, command);
        }
    }

    /// <summary>Frees several names.</summary>
    public void RemoveMultiCommand(params string[] names)
    {
        foreach (string name in names)
        {
            RemoveCommand(name);
        }
    }

    /// <summary>Tells whoever registered for a message, before the call returns. Nobody having to is fine.</summary>
    public void SendMessageCommand(string name, object? body = null)
        => Controller.Dispatch(new FacadeMessage(name, body));
}
