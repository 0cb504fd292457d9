/*
 * Builds a directed graph of bundles, from a manifest, from plain names or from JSON, and merges
 * bundles that need each other until no circle is left. Each constructor first makes the nodes and
 * then links them, since a bundle may need one that is listed later. EliminateCycle repeats
 * EliminateOneCycle, which takes a circle from FindCycle and puts a single node in its place. The
 * search keeps its marks in the nodes themselves, so two searches must not run on one graph at the
 * same time.
 */
using System.Text;
using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>
/// Which bundles need which, as a graph that can be written down and can merge bundles that need each other.
/// </summary>
public sealed partial class AssetBundleGraph
{
    /// <summary>
    /// These keys are shared by ToJson and the constructor that reads JSON; changing one makes JSON
    /// that was written earlier unreadable.
    /// </summary>
    private static readonly string NODES = "nodes";
    private static readonly string NAMES = "names";
    private static readonly string DEPENDENCIES = "dependencies";

    private readonly HashSet<GraphNode> nodes = [];

    /// <summary>Takes over what a manifest says; what it does not list is left out.</summary>
    public AssetBundleGraph(Manifest manifest)
    {
        // A name that occurs twice makes ToDictionary throw.
        Dictionary<string, GraphNode> byName =
            manifest.Bundles.ToDictionary(bundle => bundle.Name, bundle => new GraphNode(bundle.Name));
        foreach (BundleEntry bundle in manifest.Bundles)
        {
            foreach (string need in bundle.Needs)
            {
                if (byName.TryGetValue(need, out GraphNode? needed))
                {
                    byName[bundle.Name].AddChild(needed);
                }
            }
        }

        nodes.UnionWith(byName.Values);
    }

    /// <summary>Takes over names and what each needs.</summary>
    public AssetBundleGraph(string[] names, Dictionary<string, string[]> dependencies)
    {
        Dictionary<string, GraphNode> byName = names.ToDictionary(name => name, name => new GraphNode(name));
        foreach (string name in names)
        {
            // Stricter than the manifest's constructor: a name without an entry in dependencies,
            // or a need that is not among the names, throws here.
            foreach (string need in dependencies[name])
            {
                byName[name].AddChild(byName[need]);
            }
        }

        nodes.UnionWith(byName.Values);
    }

    /// <summary>Reads what <see cref="ToJson"/> wrote.</summary>
    public AssetBundleGraph(JObject json)
    {
        JArray written = (JArray)json[NODES]!;
        GraphNode[] read = [.. written.Select(node => new GraphNode(node[NAMES]!.Values<string>()!))];
        for (int i = 0; i < read.Length; i++)
        {
            // Each number is an index into the array just read, so the order of the written nodes
            // must be kept.
            foreach (int place in written[i][DEPENDENCIES]!.Values<int>())
            {
                read[i].AddChild(read[place]);
            }
        }

        nodes.UnionWith(read);
    }

    /// <summary>Every node.</summary>
    public IReadOnlyCollection<GraphNode> Nodes => nodes;

    /// <summary>The graph as JSON; what a node needs is given by place.</summary>
    public JObject ToJson()
    {
        Dictionary<GraphNode, int> places = [];
        foreach (GraphNode node in nodes)
        {
            // Count is read before the entry is added, so places run from 0. The set is not
            // changed before it is walked again below, so they match the array: if A comes first
            // and needs B, A is written with dependencies [1].
            places.Add(node, places.Count);
        }

        return new JObject
        {
            [NODES] = new JArray(nodes.Select(node => new JObject
            {
                [NAMES] = new JArray(node.names),
                [DEPENDENCIES] = new JArray(node.children.Select(child => places[child])),
            })),
        };
    }

    /// <summary>The graph for people, below a heading.</summary>
    public string ToString(string heading)
    {
        StringBuilder text = new($"{heading}:\n");
        foreach (GraphNode node in nodes)
        {
            text.Append(
                $"{node.Names2String()} => [{string.Join(", ", node.children.Select(child => child.Names2String()))}]\n");
        }

        return text.ToString();
    }

    /// <summary>Merges all bundles that need each other. Answers whether there were any.</summary>
    public bool EliminateCycle()
    {
        bool hadCycle = false;
        // One pass may not be enough: with A and B needing each other, and B and C too, the first
        // may merge A and B, and the second joins C to them.
        while (EliminateOneCycle())
        {
            hadCycle = true;
        }

        return hadCycle;
    }

    /// <summary>Merges one circle of bundles. Answers false when there is none.</summary>
    public bool EliminateOneCycle()
    {
        if (FindCycle() is not { } cycle)
        {
            return false;
        }

        // Needs inside the circle are dropped, else the merged node would need itself and be found
        // again.
        GraphNode merged =
            new(cycle.SelectMany(node => node.names), cycle.SelectMany(node => node.children).Except(cycle));
        nodes.ExceptWith(cycle);
        nodes.Add(merged);
        foreach (GraphNode node in nodes)
        {
            // Whoever needed a member now needs the merged node, so no link leads to a node that
            // has left the graph.
            if (node.children.Overlaps(cycle))
            {
                node.children.ExceptWith(cycle);
                node.children.Add(merged);
            }
        }

        return true;
    }

    /// <summary>The nodes of a circle, or none.</summary>
    private List<GraphNode>? FindCycle()
    {
        foreach (GraphNode node in nodes)
        {
            // An earlier search leaves its marks behind, and a node that is not White would be
            // skipped as a start.
            node.state = GraphNode.State.White;
        }

        foreach (GraphNode start in nodes)
        {
            if (start.state == GraphNode.State.White && FindCycle(start) is { } cycle)
            {
                return cycle;
            }
        }

        return null;
    }

    /// <summary>
    /// Searches in depth without recursion. White is unvisited, Gray is on the current path, Black
    /// is finished and leads to no circle.
    /// </summary>
    private static List<GraphNode>? FindCycle(GraphNode start)
    {
        Stack<GraphNode> way = new([start]);
        while (way.TryPeek(out GraphNode? node))
        {
            // A Gray node on top again means that all pushed above it is done.
            if (node.state == GraphNode.State.Gray || node.children.Count == 0)
            {
                node.state = GraphNode.State.Black;
            }

            if (node.state == GraphNode.State.Black)
            {
                way.Pop();
                continue;
            }

            node.state = GraphNode.State.Gray;
            foreach (GraphNode child in node.children)
            {
                if (child.state == GraphNode.State.Gray)
                {
                    Log.Info("Cycle :" + child.Names2String());
                    // The stack also holds White siblings that wait their turn, and a node can lie
                    // on it twice; the filter and Distinct remove both. For A to B to C and back
                    // to A, this gives C, B, A.
                    return [.. way.TakeWhile(step => step != child).Append(child)
                        .Where(step => step.state == GraphNode.State.Gray).Distinct()];
                }

                if (child.state == GraphNode.State.White)
                {
                    way.Push(child);
                }
            }
        }

        return null;
    }
}
