/*
 * Tests downloads against a web server inside the test: bundles with their cache, plain requests,
 * and the XML parser that reads what arrives. Bundle calls answer later by calling a method, given
 * by name, on an object. Listener is that object and keeps the answers in order. A test makes a
 * call, runs the game until the expected number of answers is there, and then looks at the last
 * one. The server's files can be exchanged between calls, and it keeps its requests to be counted.
 */
using System.Text;
using System.Xml;
using Sideline;
using Sideline.Tests;
using Zanra;

public sealed class DownloadTests : IDisposable
{
    private const string Court = "scenes_court.bd";

    private readonly PackedGame _game = new PackedGame().Start();
    private readonly WebServer _server = new();
    private readonly Listener _listener;

    public DownloadTests()
    {
        // The game must be running before this, as the listener lives in its scene. The field
        // initializers see to that.
        _listener = new SceneObject("Listener").Add<Listener>();
        _server.Files["/" + Court] =
            BundleFile.Pack([new BundleItem("court.txt", AssetKinds.Text, "wood"u8.ToArray())]);
    }

    public void Dispose()
    {
        _server.Dispose();
        _game.Dispose();
    }

    [Fact]
    public void A_bundle_is_downloaded_once_a_version_and_a_scenes_comes_and_goes()
    {
        AssetBundleMgr bundles = AssetBundleMgr.Instance;
        bundles.LoadAndCacheBundle(_server.Address + Court, 1, _listener.Object, nameof(Listener.Hear));
        _game.RunUntil(() => _listener.Heard.Count == 1);
        // The answer to a download is an error text, so an empty one means success.
        Assert.Equal("", _listener.Heard[0]);
        // The bundle is now stored but not yet open. Its contents can be loaded after
        // LoadDynamicAssetBundles has answered.
        Assert.Null(bundles.Load("court.txt", typeof(TextAsset)));

        bundles.LoadDynamicAssetBundles(_listener.Object, nameof(Listener.Hear));
        _game.RunUntil(() => _listener.Heard.Count == 2);
        // The last argument comes back unchanged with the asset, so the receiver can tell which
        // call is answered.
        bundles.LoadAsync("court.txt", typeof(TextAsset), _listener.Object, nameof(Listener.Hear), "mine");
        _game.RunUntil(() => _listener.Heard.Count == 3);
        AssetBundleAsyncInfo info = Assert.IsType<AssetBundleAsyncInfo>(_listener.Heard[2]);
        Assert.Equal(("wood", "mine"), (((TextAsset)info.asset!).Text, info.param));
        // Opening the bundle and loading from it used the stored copy, not the server.
        Assert.Single(_server.Requests);
    }

    [Fact]
    public void A_damaged_bundle_is_told_and_asked_for_again()
    {
        byte[] good = _server.Files["/" + Court];
        // One byte short is enough for the bundle to be refused.
        _server.Files["/" + Court] = good[..^1];
        AssetBundleMgr.Instance.LoadAndCacheBundle(_server.Address + Court, 1, _listener.Object, nameof(Listener.Hear));
        _game.RunUntil(() => _listener.Heard.Count == 1);
        Assert.NotEqual("", _listener.Heard[0]);

        _server.Files["/" + Court] = good;
        // Same address and same version: this succeeds because the damaged download was not stored
        // under version 1.
        AssetBundleMgr.Instance.LoadAndCacheBundle(_server.Address + Court, 1, _listener.Object, nameof(Listener.Hear));
        _game.RunUntil(() => _listener.Heard.Count == 2);
        Assert.Equal("", _listener.Heard[1]);
    }

    [Fact]
    public void Each_answer_comes_with_its_number()
    {
        _server.Files["/a"] = "A"u8.ToArray();
        List<string> answers = [];
        WWWHelper.Instance.OnHttpRequest += (id, www) => answers.Add($"{id} {www.Text}{www.Error}");
        WWWHelper.Instance.get(1, _server.Address + "a");
        WWWHelper.Instance.post(2, _server.Address + "none", new Dictionary<string, string> { ["x"] = "1" });
        _game.RunUntil(() => answers.Count == 2);
        // Sorted because the two requests may finish in either order. The number tells them apart,
        // and a failed one has its status in Error.
        Assert.Equal(["1 A", "2 404 Not Found"], answers.Order());
    }

    /// <summary>
    /// The last text is well formed but has a document type that pulls in an outside file. It is
    /// turned away like the one that is no XML.
    /// </summary>
    [Theory]
    [InlineData("<a><b/></a>", "a")]
    [InlineData("no xml", null)]
    [InlineData("<!DOCTYPE a [<!ENTITY x SYSTEM \"file:///etc/hostname\">]><a>&x;</a>", null)]
    public void What_is_no_document_is_an_empty_one(string text, string? root)
    {
        XmlDocument document = XMLParser.loadXml(new TextAsset("a.xml", Encoding.UTF8.GetBytes(text)));
        Assert.Equal(root, document.DocumentElement?.Name);
        string file = Path.Combine(Folders.Data, "a.xml");
        XMLParser.writeXml(file, document);
        // No file appears at this path, not even for the case whose document has a root.
        Assert.False(File.Exists(file));
    }

    /// <summary>
    /// Hear is called by its name and takes any object, since answers may be error texts or asset
    /// infos.
    /// </summary>
    public sealed class Listener : Component
    {
        public List<object?> Heard { get; } = [];

        public void Hear(object? news) => Heard.Add(news);
    }
}
