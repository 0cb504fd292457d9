/// <content>The nodes.</content>
public sealed partial class AssetBundleGraph
{
    /// <summary>One bundle, or several that were merged.</summary>
    public sealed class GraphNode
    {
        internal readonly LinkedList<string> names;
        internal readonly HashSet<GraphNode> children;
        internal State state;

        /// <summary>Stands for one bundle that needs nothing yet.</summary>
        public GraphNode(string name)
            : this([name])
        {
        }

        /// <summary>Stands for several bundles that need nothing yet.</summary>
        public GraphNode(IEnumerable<string> names)
            : this(names, [])
        {
        }

        /// <summary>Stands for several bundles that need others.</summary>
        public GraphNode(IEnumerable<string> names, IEnumerable<GraphNode> children)
        {
            this.names = new LinkedList<string>(names);
            this.children = [.. children];
        }

        /// <summary>How far a search has come with a node.</summary>
        public enum State
        {
            White = 0,
            Gray = 1,
            Black = 2,
        }

        /// <summary>The bundles that this stands for.</summary>
        public IReadOnlyCollection<string> Names => names;

        /// <summary>What it needs.</summary>
        public IReadOnlyCollection<GraphNode> Children => children;

        /// <summary>Adds something that it needs.</summary>
        public void AddChild(GraphNode node) => children.Add(node);

        /// <summary>Takes over another node's names and what that needs.</summary>
        public void Add(GraphNode node)
        {
            foreach (string name in node.names)
            {
                names.AddLast(name);
            }

            children.UnionWith(node.children);
        }

        /// <summary>The names in parentheses.</summary>
        public string Names2String() => $"({string.Join(", ", names)})";
    }
}
