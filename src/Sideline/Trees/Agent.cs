namespace Sideline.Trees;

/// <summary>
/// A component that a behaviour tree steers. The tree reads, writes and calls the public members of the agent's own
/// class by name; <c>docs/trees.md</c> has the language.
/// </summary>
public abstract class Agent : Component
{
    private Node? _root;

    /// <summary>An agent that is not active keeps its place in the tree and takes no ticks.</summary>
    public bool IsActive { get; set; } = true;

    /// <summary>The name of the tree that steers the agent, or <c>null</c>.</summary>
    public string? TreeName { get; private set; }

    /// <summary>Finds the text of a tree by its name; <c>null</c> when there is no such tree.</summary>
    protected Func<string, string?> Workspace { get; set; } = _ => null;

    /// <summary>Makes a tree the agent's own. A tree with mistakes is refused, and they are logged.</summary>
    public bool LoadTree(string name)
    {
        BehaviourReader reader = new(GetType(), Workspace);
        Node? root = reader.Read(name);
        foreach (Mistake mistake in reader.Mistakes)
        {
            Log.Error(mistake.ToString());
        }

        if (root is null)
        {
            return false;
        }

        (_root, TreeName) = (root, name);
        return true;
    }

    /// <summary>Lets the tree go on from where it stands, or begin again when it had ended.</summary>
    public Status Tick() => IsActive && _root is not null ? _root.Tick(this) : Status.Invalid;

    /// <summary>Has the next tick begin at the top of the tree.</summary>
    public void ResetTree() => _root?.Reset();
}
