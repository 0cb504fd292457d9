using System.Security.Cryptography;
using System.Text;
using Sideline;
using Sideline.Tests;
using Zanra.Engine;

/// <summary>
/// A web server that offers a patch, of which a test can spoil any part, and a player's folder that outlives games.
/// </summary>
public sealed class PatchedServer : IDisposable
{
    public const int Version = 41439;

    private readonly ECDsa _key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
    private readonly string _content = Folder();
    private readonly byte[] _manifest;
    private GameProcess? _game;

    public PatchedServer()
    {
        _manifest = File.ReadAllBytes(Path.Combine(_content, Manifest.FileName));
        List = CResourceCheckSumData.From(Bundle.Open(Path.Combine(_content, PatchMgr.ListBundle)))!;
        (List.version, List.manifest) = (Version, CheckSumData.Of(PatchMgr.ManifestName, _manifest));
        Web.Files[Home + PatchMgr.ManifestName] = _manifest;
        PublicKey = Convert.ToBase64String(_key.ExportSubjectPublicKeyInfo());
        Announce($"\"min_ver\": 41438, \"max_ver\": {Version}");
    }

    public static string Home => $"/patches/{Version}/android/";

    public WebServer Web { get; } = new();

    /// <summary>The shipped files and what was put beside them.</summary>
    public CResourceCheckSumData List { get; }

    /// <summary>What the game checks with.</summary>
    public string? PublicKey { get; set; }

    public string Data { get; } = Directory.CreateTempSubdirectory("patched-").FullName;

    public GameProcess Game => _game!;

    public CLaunchMessageBox Box { get; private set; } = null!;

    public void Announce(string members)
        => Web.Files["/get_version"] = Encoding.UTF8.GetBytes(
            $$"""{ {{members}}, "resource_url": "{{Web.Address}}patches/" }""");

    public void Put(string name, byte[] bytes)
    {
        List.GlobalData.RemoveAll(file => file.filename == name);
        List.GlobalData.Add(CheckSumData.Of(name, bytes));
        Web.Files[Home + name] = bytes;
    }

    /// <summary>Puts an asset in a bundle of its own.</summary>
    public void Put(string asset, string kind, string text)
        => Put(asset + ".bd", BundleFile.Pack([new BundleItem(asset, kind, Encoding.UTF8.GetBytes(text))]));

    public void Sign()
    {
        List.sign = Convert.ToBase64String(_key.SignData(List.SignedBytes(), HashAlgorithmName.SHA256));
        Web.Files[Home + PatchMgr.ListBundle] = List.ToBundle();
    }

    /// <summary>Starts a new game in the same folder, and plays until it is launched or a box asks something.</summary>
    public EnumPatchResult Launch()
    {
        _game?.Dispose();
        Web.Requests.Clear();
        _game = new GameProcess(dataFolder: Data);
        Uri address = new(Web.Address);
        _game.ChooseBackEnd(new BackEndAddress(address.Host, address.Port, PublicKey));
        Scene.Load("assets/zanralobby/scene/launch.scene");
        _game.Engine.Step();
        Box = CLaunchCtrl.Inst!.m_LaunchWnd.m_MessageBox;
        return PlayOn();
    }

    public EnumPatchResult PlayOn()
    {
        OnlineGame.PlayUntil(
            Game.Engine, () => Box.IsRunning || Launcher.Inst.Status == EnumLauncherStatus.PreloadResource);
        Assert.Empty(Game.Problems);
        return PatchMgr.Inst.Result;
    }

    /// <summary>The files that the last game has asked for, without list and manifest.</summary>
    public string[] Fetched() =>
    [
        .. Web.Requests.Select(line => line.Split(' ')[1])
            .Where(path => path.StartsWith(Home, StringComparison.Ordinal))
            .Select(path => path[Home.Length..])
            .Where(name => name is not (PatchMgr.ListBundle or PatchMgr.ManifestName))
            .Distinct()
            .Order(StringComparer.Ordinal),
    ];

    public void Dispose()
    {
        _game?.Dispose();
        Web.Dispose();
        _key.Dispose();
        Directory.Delete(Data, recursive: true);
    }

    private static string Folder()
    {
        using Engine engine = new();
        return engine.ContentFolder;
    }
}
