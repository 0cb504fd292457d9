/// <summary>Who is told of which message: a command if there is one, else every view that listens.</summary>
internal sealed class Controller
{
    /// <summary>
    /// Guards both tables; each access to them happens inside it.
    /// </summary>
    private readonly Lock _lock = new();
    /// <summary>
    /// One command for each name: registering again replaces the earlier type.
    /// </summary>
    private readonly Dictionary<string, Type> _commands = [];
    /// <summary>
    /// No list in here stays empty: Register makes one only when it has a name to add, and Remove
    /// drops the view with its last name.
    /// </summary>
    private readonly Dictionary<IView, List<string>> _views = [];

    public void Register(string name, Type command)
    {
        lock (_lock)
        {
            _commands[name] = command;
        }
    }

    public void Remove(string name)
    {
        lock (_lock)
        {
            _commands.Remove(name);
        }
    }

    public bool Has(string name)
    {
        lock (_lock)
        {
            return _commands.ContainsKey(name);
        }
    }

    public void Register(IView view, IEnumerable<string> names)
    {
        lock (_lock)
        {
            foreach (string name in names)
            {
                if (!_views.TryGetValue(view, out List<string>? known))
                {
                    _views[view] = known = [];
                }

                // A name is kept once per view, so registering twice is undone by a single Remove.
                if (!known.Contains(name))
                {
                    known.Add(name);
                }
            }
        }
    }

    public void Remove(IView view, IEnumerable<string> names)
    {
        lock (_lock)
        {
            if (_views.TryGetValue(view, out List<string>? known))
            {
                // The names are walked again for each known name, so the sequence must allow
                // repeated enumeration; names the view never registered are ignored.
                known.RemoveAll(names.Contains);
                if (known.Count == 0)
                {
                    _views.Remove(view);
                }
            }
        }
    }

    /// <summary>Hands a message on. The tables are free again while commands and views do their work.</summary>
    public void Dispatch(FacadeMessage message)
    {
        Type? command;
        IView[] views = [];
        lock (_lock)
        {
            if (!_commands.TryGetValue(message.Name, out command))
            {
                // Copied under the lock, so a view may register or remove while being told. One
                // removed by an earlier view in this round is still called.
                views = [.. _views.Where(entry => entry.Value.Contains(message.Name)).Select(entry => entry.Key)];
            }
        }

        // The type is first instantiated here, so one without a parameterless constructor, or not
        // derived from ControllerCommand, fails on sending and not on registering.
        if (command is not null)
        {
            ((ControllerCommand)Activator.CreateInstance(command)!).Execute(message);
        }

        // Empty when a command took the message. An exception from one view keeps the message from
        // those after it.
        foreach (IView view in views)
        {
            view.OnMessage(message);
        }
    }
}
