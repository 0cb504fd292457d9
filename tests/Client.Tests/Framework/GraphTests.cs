public class GraphTests
{
    private static AssetBundleGraph Graph(params string[] edges) => new(
        [.. edges.SelectMany(edge => edge.Split('>', StringSplitOptions.RemoveEmptyEntries)).Distinct()],
        edges.SelectMany(edge => edge.Split('>', StringSplitOptions.RemoveEmptyEntries)).Distinct().ToDictionary(
            name => name,
            name => edges.Where(edge => edge.StartsWith(name + ">", StringComparison.Ordinal) && edge.Length > 2)
                .Select(edge => edge.Split('>')[1]).ToArray()));

    [Theory]
    [InlineData("a>b b>a c>a c>b", 2, true)]
    [InlineData("a>a", 1, true)]
    [InlineData("a>b a>c b>d c>d", 4, false)]
    [InlineData("a>b b>c c>b b>d d>a e>f f>e", 2, true)]
    public void Bundles_that_need_each_other_become_one(string edges, int nodes, bool hadCycle)
    {
        AssetBundleGraph graph = Graph(edges.Split(' '));
        Assert.Equal(hadCycle, graph.EliminateCycle());
        Assert.Equal(nodes, graph.Nodes.Count);
        Assert.All(graph.Nodes, node => Assert.DoesNotContain(node, node.Children));
        Assert.Equal(graph.Nodes.SelectMany(node => node.Names).Order(), edges.Split(' ', '>').Distinct().Order());
        Assert.False(graph.EliminateCycle());
    }

    [Fact]
    public void A_graph_reads_what_it_wrote()
    {
        AssetBundleGraph graph = Graph("a>b", "a>c");
        Assert.Equal("all:\n(a) => [(b), (c)]\n(b) => []\n(c) => []\n", graph.ToString("all"));
        Assert.Equal(graph.ToString(""), new AssetBundleGraph(graph.ToJson()).ToString(""));
    }
}
