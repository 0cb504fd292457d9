using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace BackEnd;

/// <summary>What the back end hands out before a login: addresses, versions, patches and scripts.</summary>
public sealed class PublishingTests : IDisposable
{
    private readonly TestServer _server = new();
    private readonly HttpClient _web = new(new SocketsHttpHandler { UseProxy = false });

    public void Dispose()
    {
        _web.Dispose();
        _server.Dispose();
    }

    [Fact]
    public async Task TheServerListLeadsToThePorts()
    {
        JsonNode list = await Get("/login_server?client_version=41438&mode=");
        JsonNode server = Assert.Single(list.Items("game_server_list"));
        Assert.Equal((0, 1, 1), (list.Number("openSDK"), server.Number("status"), server.Number("recommend")));
        Assert.Subset(
            list.Items("funcList").Select(entry => entry.Words("tag")).ToHashSet(),
            new HashSet<string> { "1901", "2005" });

        byte[] body = await _web.GetByteArrayAsync(
            $"http://{server.Words("out_game_ip")}:{server.Number("http_port")}/GetAutoFuncPort?v=1&language=1");
        (int function, int chat) = (_server.Running.FunctionPort, _server.Running.ChatPort);
        Assert.Equal(body.Length - 2, body[0] + (body[1] << 8));
        JsonNode ports = JsonNode.Parse(Peer.Unzip(body[2..]))![0]!["detail"]!;
        Assert.Equal((function, chat, 41438), (ports.Number("func_port"), ports.Number("chat_port"), ports.Number("min_ver")));
        Assert.Equal(list.Items("funcList").Count(), ports.Items("funcList").Count());
    }

    /// <summary>The last of them says something that no list says, which must not take the list away from everybody.</summary>
    [Fact(Timeout = 180_000)]
    public async Task FurtherServersAreListedAsTheyAreAndOneThatIsAwayIsClosed()
    {
        using TestServer friend = new();
        using TcpListener odd = new(IPAddress.Loopback, 0);
        odd.Start();
        int port = ((IPEndPoint)odd.LocalEndpoint).Port;
        Write(
            "servers.txt",
            $"127.0.0.1:{friend.Running.WebPort} Ann's court\n127.0.0.1:9 Nobody's\n127.0.0.1:{port} Odd\n");
        _server.Clock.Advance(TimeSpan.FromSeconds(1));
        _server.Clock.Advance(TimeSpan.FromSeconds(1));
        using (TcpClient asking = await odd.AcceptTcpClientAsync())
        {
            _ = await asking.GetStream().ReadAsync(new byte[1000]);
            await asking.GetStream().WriteAsync(
                "HTTP/1.1 200 OK\r\nConnection: close\r\n\r\n{\"game_server_list\":[{\"status\":\"open\"}]}"u8.ToArray());
        }

        while (string.Join(", ", await Others()) != "Ann's court 1, Nobody's 3, Odd 3")
        {
            // Who has not answered in time is asked again.
            _server.Clock.Advance(TimeSpan.FromSeconds(1));
            await Task.Delay(50);
        }

        async Task<IEnumerable<string>> Others() => (await Get("/login_server")).Items("game_server_list").Skip(1)
            .Select(server => $"{server.Words("name")} {server.Number("status")}");
    }

    /// <summary>The client finds the chosen server by its id, and logs in there with name and password.</summary>
    [Fact]
    public async Task NoTwoListedServersHaveOneId()
    {
        Write("servers.txt", "127.0.1.10 Ann\n127.0.1.12 Bob\n127.0.1.12 Bob again");
        _server.Clock.Advance(TimeSpan.FromSeconds(1));
        _server.Clock.Advance(TimeSpan.FromSeconds(1));
        int[] ids = [.. (await Get("/login_server")).Items("game_server_list").Select(server => server.Number("id"))];
        Assert.Equal((4, 4), (ids.Length, ids.Distinct().Count()));
    }

    [Fact]
    public void AFileOfTheHostThatCannotBeReadStopsNothingAndIsReadLater()
    {
        Write("banner.txt", "Hello");
        using (File.Open(Path.Combine(_server.Folder, "banner.txt"), FileMode.Open, FileAccess.Write, FileShare.None))
        {
            _server.Restart();
            _server.Clock.Advance(TimeSpan.FromSeconds(3));
            Assert.Contains("banner.txt", Assert.Single(_server.Logged));
            _server.Logged.Clear();
        }

        _server.Clock.Advance(TimeSpan.FromSeconds(1));
        Assert.Equal("Hello", _server.Join("Ann").Ask("GetNotice").Items("notices").Single().GetValue<string>());
    }

    [Fact]
    public async Task TheHostCanWriteTheNoticeWhichGreetsEverybodyInHisLanguageBefore()
    {
        Assert.StartsWith("Welcome", (await Get("/get_notice?language=1")).Words("notice"));
        Assert.StartsWith("欢迎", (await Get("/login_server?language=2")).Words("notice"));
        Write("notice.txt", "今晚 at 8");
        Assert.Equal("今晚 at 8", (await Get("/get_notice")).Words("notice"));
    }

    [Fact]
    public async Task TheHostCanSayWhereANewerGameIsToBeHad()
    {
        Write("package_url.txt", "https://example.com/game\n");
        Assert.Equal(
            "https://example.com/game", (await Get("/get_channel_package_url?channel=android")).Words("package_url"));
    }

    [Fact]
    public async Task TheNewestPatchIsOfferedAndNothingBesideIt()
    {
        JsonNode none = await Get("/get_version");
        Assert.Equal((41438, 0), (none.Number("min_ver"), none.Number("max_ver")));
        Write("patches/41439/android/Android", "older");
        Write("patches/41440/android/assets/a.bd", "newer");

        JsonNode offer = await Get("/get_version");
        string patches = offer.Words("resource_url");
        Assert.Equal("newer", await _web.GetStringAsync($"{patches}{offer.Number("max_ver")}/android/assets/a.bd"));
        foreach (string way in new[] { "../", "..%2f", "%2e%2e/", "..\\", $"{_server.Folder}/" })
        {
            Uri raw = new(
                $"{patches}{way}signing-key.pem",
                new UriCreationOptions { DangerousDisablePathAndQueryCanonicalization = true });
            Assert.NotEqual(HttpStatusCode.OK, (await _web.GetAsync(raw)).StatusCode);
        }
    }

    [Fact]
    public void ScriptsAreSignedWithAKeyThatStaysAndLaterOnesArePushedOnce()
    {
        using ECDsa key = ECDsa.Create();
        key.ImportSubjectPublicKeyInfo(Convert.FromBase64String(_server.Running.PublicKey), out _);
        Write("scripts/first.lua", "name = '一'");
        Write("scripts/first.undo", "name = nil");
        _server.Restart();
        Peer peer = _server.Connect();
        JsonNode first = Assert.Single(peer.Try("GetLuaInfo").Items("lua_list"));
        Assert.Equal(("name = '一'", "name = nil"), (first.Words("lua"), first.Words("dlus")));

        peer.Join("Ann");
        Write("scripts/second.lua", "x = 2");
        _server.Clock.Advance(TimeSpan.FromSeconds(5));
        JsonNode second = Assert.Single(peer.Await(PushKey.LuaScriptUpdate).AsArray().OfType<JsonNode>());
        Assert.Equal("x = 2", second.Words("lua"));
        Assert.Empty(peer.Drain());
        Assert.All([first, second], entry => Assert.True(key.VerifyData(
            Encoding.UTF8.GetBytes(entry.Words("lua")), Convert.FromBase64String(entry.Words("sign")),
            HashAlgorithmName.SHA256)));
        if (!OperatingSystem.IsWindows())
        {
            Assert.Equal(
                UnixFileMode.UserRead | UnixFileMode.UserWrite,
                File.GetUnixFileMode(Path.Combine(_server.Folder, "signing-key.pem")));
        }
    }

    /// <summary>An editor leaves a link to nowhere beside what it has open, and another program may hold a file locked.</summary>
    [Fact]
    public void AScriptThatCannotBeReadKeepsNobodyOutAndIsRunLater()
    {
        Write("scripts/good.lua", "x = 1");
        Write("scripts/locked.lua", "x = 2");
        Directory.CreateDirectory(Path.Combine(_server.Folder, "scripts", "folder.lua"));
        File.CreateSymbolicLink(Path.Combine(_server.Folder, "scripts", ".#good.lua"), "ann@home.4711");
        Peer peer;
        using (File.Open(Path.Combine(_server.Folder, "scripts", "locked.lua"), FileMode.Open, FileAccess.Write, FileShare.None))
        {
            _server.Restart();
            Assert.Equal(["good"], Scripts());
            peer = _server.Join("Ann");
            _server.Clock.Advance(TimeSpan.FromSeconds(5));
            Assert.Equal(["good"], Scripts());
            Assert.Equal([".#good.lua", "locked.lua"], _server.Logged.Select(line => line.Split('"')[1][8..]).Order());
            Assert.Empty(peer.Drain());
            _server.Logged.Clear();
        }

        _server.Clock.Advance(TimeSpan.FromSeconds(1));
        Assert.Equal("x = 2", Assert.Single(peer.Await(PushKey.LuaScriptUpdate).AsArray().OfType<JsonNode>()).Words("lua"));
        Assert.Equal(["good", "locked"], Scripts());

        IEnumerable<string> Scripts() => _server.Connect().Try("GetLuaInfo").Items("lua_list").Select(script => script.Words("name"));
    }

    private async Task<JsonNode> Get(string path)
        => Assert.IsType<JsonObject>(JsonNode.Parse(await _web.GetStringAsync(_server.Url + path)));

    private void Write(string name, string text)
    {
        FileInfo file = new(Path.Combine(_server.Folder, name));
        file.Directory?.Create();
        File.WriteAllText(file.FullName, text);
    }
}
