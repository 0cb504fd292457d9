using System.Text;
using Sideline;
using Zanra.Engine;

public sealed class PatchTests : IDisposable
{
    private static readonly string s_script = LuaTarget.AssetOf("Modules.GameData");

    private readonly PatchedServer _server = new();

    /// <summary>Twenty-five files: twenty-three new ones, a changed script and a changed launcher.</summary>
    public PatchTests()
    {
        for (int i = 0; i < 23; i++)
        {
            _server.Put(New(i), Encoding.UTF8.GetBytes($"file {i}"));
        }

        _server.Put(s_script, AssetKinds.Text, "GameData = { IsPatched = true }");
        _server.Put(
            "assets/zanralobby/gamelauncher.prefab",
            AssetKinds.Template,
            """<Object name="Patched"><GameLauncher/></Object>""");
        _server.Sign();
    }

    private string Patches => Path.Combine(_server.Data, "patch");

    [Fact]
    public void A_patch_comes_once_and_is_in_force()
    {
        for (int start = 0; start < 2; start++)
        {
            Assert.Equal(EnumPatchResult.Succeeded, _server.Launch());
            Assert.Equal(start == 0 ? 25 : 0, _server.Fetched().Length);
            Assert.NotNull(Scene.Find("Patched"));
            LuaScriptMgr.Current.Start();
            Assert.Equal(true, LuaScriptMgr.Current.lua!.Find("GameData.IsPatched"));
            Assert.Equal("41439", PatchMgr.Inst.GameVersion);
            Assert.Equal(
                EnumFilePatchStatus.NotPatched, PatchMgr.Inst.GetFilePatchStatus(LuaTarget.AssetOf("Boot") + ".bd"));
        }
    }

    [Fact]
    public void An_update_that_is_cut_off_is_finished_without_its_first_batch()
    {
        _server.Web.Files.Remove(PatchedServer.Home + New(12), out byte[]? missing);
        Assert.Equal(EnumPatchResult.FailedDownloadPatch, _server.Launch());
        Assert.Equal(Enumerable.Range(0, 20).Select(New), _server.Fetched());
        Assert.Equal(3, _server.Web.Requests.Count(path => path.EndsWith(New(12), StringComparison.Ordinal)));
        Assert.False(File.Exists(Path.Combine(Patches, PatchMgr.ManifestName)));

        _server.Web.Files[PatchedServer.Home + New(12)] = missing!;
        Assert.Equal(EnumPatchResult.Succeeded, _server.Launch());
        Assert.Equal(15, _server.Fetched().Length);
        Assert.DoesNotContain(New(9), _server.Fetched());
    }

    [Theory]
    [InlineData("changed byte", EnumPatchResult.FailedDownloadPatch)]
    [InlineData("short file", EnumPatchResult.FailedDownloadPatch)]
    [InlineData("changed manifest", EnumPatchResult.FailedDownloadPatchList)]
    [InlineData("changed list", EnumPatchResult.FailedDownloadPatchList)]
    [InlineData("older list", EnumPatchResult.FailedDownloadPatchList)]
    [InlineData("wrong key", EnumPatchResult.FailedDownloadPatchList)]
    [InlineData("../x", EnumPatchResult.FailedDownloadPatchList)]
    [InlineData("/x", EnumPatchResult.FailedDownloadPatchList)]
    [InlineData("version.txt", EnumPatchResult.FailedDownloadPatchList)]
    [InlineData("too old", EnumPatchResult.FailedNeedReinstall)]
    [InlineData("no answer", EnumPatchResult.FailedDownloadRemoteVersion)]
    public void A_bad_patch_ends_in_a_box_and_runs_nothing(string fault, EnumPatchResult expected)
    {
        Spoil(fault);
        Assert.Equal(expected, _server.Launch());
        Assert.True(_server.Box.IsRunning);
        Assert.DoesNotContain("LaunchText", _server.Box.m_MessageText.Text + _server.Box.m_OkBtnText!.Text);
        Assert.False(LuaScriptMgr.Current.IsOpen);
        Assert.False(
            File.Exists(Path.Combine(Patches, s_script + ".bd")) || File.Exists(Path.Combine(_server.Data, "x")));

        _server.Box.m_CancelButton.m_Button.Click();
        Assert.True(_server.Game.Engine.IsQuitting);
    }

    [Theory]
    [InlineData("[1]", EnumPatchResult.FailedDownloadRemoteVersion)]
    [InlineData("<html>", EnumPatchResult.FailedDownloadRemoteVersion)]
    [InlineData("""{"min_ver":1,"max_ver":0}""", EnumPatchResult.FailedDownloadRemoteVersion)]
    [InlineData("""{"min_ver":1,"max_ver":1e99,"resource_url":""}""", EnumPatchResult.FailedDownloadRemoteVersion)]
    [InlineData("""{"min_ver":1,"max_ver":null,"resource_url":""}""", EnumPatchResult.FailedDownloadRemoteVersion)]
    [InlineData("""{"min_ver":1,"max_ver":41439,"resource_url":"file:///"}""", EnumPatchResult.FailedDownloadPatchList)]
    public void A_strange_answer_on_the_version_ends_in_a_box(string answer, EnumPatchResult expected)
    {
        _server.Web.Files["/get_version"] = Encoding.UTF8.GetBytes(answer);
        Assert.Equal(expected, _server.Launch());
        Assert.True(_server.Box.IsRunning);
    }

    [Fact]
    public void Without_a_key_the_player_goes_on_with_what_he_has()
    {
        _server.PublicKey = null;
        Assert.Equal(EnumPatchResult.Succeeded, _server.Launch());
        Assert.Equal(["GET /get_version?client_version=41438&mode=android"], _server.Web.Requests);
        Assert.NotNull(Scene.Find("GameLauncher"));
    }

    [Fact]
    public void The_player_tries_again_when_the_server_is_back()
    {
        Spoil("no answer");
        _server.Launch();
        _server.Announce("\"min_ver\": \"41438\", \"max_ver\": 0, \"max_co\": 50");
        _server.Box.m_OkButton.m_Button.Click();
        Assert.Equal(EnumPatchResult.Succeeded, _server.PlayOn());
        Assert.Equal(20, PatchMgr.Inst.MAX_CO);
    }

    [Theory]
    [InlineData("https://localhost/new", true)]
    [InlineData("file:///bin/sh", false)]
    public void A_build_that_is_too_old_leads_to_a_web_address_or_back_to_the_box(string link, bool isOpened)
    {
        Spoil("too old");
        _server.Web.Files["/get_channel_package_url"] = Encoding.UTF8.GetBytes($$"""{"package_url":"{{link}}"}""");
        _server.Launch();
        Engine engine = _server.Game.Engine;
        bool wasOpened = false;
        engine.Browser = _ => wasOpened = true;
        _server.Box.m_OkButton.m_Button.Click();
        OnlineGame.PlayUntil(engine, () => engine.IsQuitting || _server.Box.IsRunning);
        Assert.Equal((isOpened, isOpened), (wasOpened, engine.IsQuitting));
        Assert.True(isOpened || _server.Box.m_MessageText.Text.Contains("names no place"));
    }

    [Fact]
    public void What_is_damaged_in_the_folder_comes_again_and_what_is_no_longer_listed_goes()
    {
        _server.Launch();
        File.WriteAllText(Path.Combine(Patches, New(3)), "file 4");
        _server.List.GlobalData.RemoveAll(file => file.filename == New(5));
        _server.Sign();
        _server.Launch();
        Assert.Equal([New(3)], _server.Fetched());
        Assert.False(File.Exists(Path.Combine(Patches, New(5))));

        string list = Path.Combine(Patches, PatchMgr.CHECKSUM_FILENAME);
        File.WriteAllBytes(list, File.ReadAllBytes(list)[..200]);
        Assert.Equal(EnumPatchResult.Succeeded, _server.Launch());
        Assert.Equal(24, _server.Fetched().Length);
    }

    [Fact]
    public void A_newer_build_throws_the_patches_away()
    {
        _server.Launch();
        File.WriteAllText(Path.Combine(Patches, "version.txt"), "41000");
        _server.Announce("\"min_ver\": 1, \"max_ver\": 0");
        _server.Launch();
        Assert.False(Directory.Exists(Patches));
        Assert.NotNull(Scene.Find("GameLauncher"));
    }

    [Fact]
    public void A_large_download_waits_for_the_players_word()
    {
        _server.List.GlobalData.Add(new CheckSumData("large", 100 << 20, "00"));
        _server.Sign();
        _server.Launch();
        Assert.Contains("100.0", _server.Box.m_MessageText.Text);
        Assert.Empty(_server.Fetched());
    }

    public void Dispose() => _server.Dispose();

    private static string New(int index) => $"assets/new/{index:00}.bd";

    private void Spoil(string fault)
    {
        Dictionary<string, byte[]> files = _server.Web.Files;
        string script = PatchedServer.Home + s_script + ".bd";
        switch (fault)
        {
            case "changed byte":
                files[script][^1] ^= 1;
                break;
            case "short file":
                files[script] = files[script][..^1];
                break;
            case "changed manifest":
                files[PatchedServer.Home + PatchMgr.ManifestName] = new Manifest([]).ToFile();
                break;
            case "changed list":
                _server.Put(New(0), [1]);
                files[PatchedServer.Home + PatchMgr.ListBundle] = _server.List.ToBundle();
                break;
            case "older list":
                _server.List.version--;
                _server.Sign();
                break;
            case "wrong key":
                using (PatchedServer other = new())
                {
                    _server.PublicKey = other.PublicKey;
                }

                break;
            case "too old":
                _server.Announce("\"min_ver\": 50000, \"max_ver\": 50000");
                break;
            case "no answer":
                files.Remove("/get_version");
                break;
            default:
                _server.Put(fault, [1]);
                _server.Sign();
                break;
        }
    }
}
