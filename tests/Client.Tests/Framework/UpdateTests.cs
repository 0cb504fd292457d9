using System.Security.Cryptography;
using System.Text;
using Quorra;
using Sideline;
using Sideline.Tests;

public sealed class UpdateTests : IDisposable, IView
{
    private readonly PackedGame _game = new PackedGame().Start();
    private readonly WebServer _server = new();
    private readonly List<string> _told = [];
    private string? _end;

    public UpdateTests()
    {
        AppConst.UpdateMode = true;
        AppConst.WebUrl = _server.Address;
        Network.Reach = Reach.Local;
        Facade.Controller.Register(
            this, [NotiConst.CheckVersionStart, NotiConst.UpdateMessage, NotiConst.UpdateLoadException]);
        Directory.CreateDirectory(Util.DataPath);
        File.WriteAllText(Util.DataPath + "same.txt", "same");
        File.WriteAllText(Util.DataPath + "old.txt", "old");
        Serve("/nvc.f.txt", "7\n");
        Serve("/old.txt", "new");
        Serve("/deep/more.txt", "more");
    }

    private static string Old => File.ReadAllText(Util.DataPath + "old.txt");

    void IView.OnMessage(FacadeMessage message) => _told.Add($"{message.Name} {message.Body}");

    public void Dispose()
    {
        _server.Dispose();
        _game.Dispose();
    }

    [Fact]
    public void Only_what_differs_is_fetched_and_the_version_comes_last()
    {
        Serve("/files.txt",
            $"{Line("same.txt", "same")}\r\n{Line("old.txt", "new")}\r\n{Line("deep/more.txt", "more")}\r\n");
        Update();
        Assert.Equal(("done", "new", "more", "7\n"),
            (_end, Old, File.ReadAllText(Util.DataPath + "deep/more.txt"),
                File.ReadAllText(Util.DataPath + "nvc.f.txt")));
        Assert.DoesNotContain(_server.Requests, request => request.Contains("same"));

        Update();
        Assert.Equal(("done", "UpdateMessage 暂无资源更新!"), (_end, _told[^1]));
    }

    [Theory]
    [InlineData("../../escape.txt")]
    [InlineData("/tmp/escape.txt")]
    [InlineData("a.txt|nothing|3")]
    public void A_broken_list_changes_nothing(string path)
    {
        Serve("/files.txt", $"{Line("old.txt", "new")}\n{(path.Contains('|') ? path : Line(path, "bad"))}\n");
        Update();
        Assert.Equal(("failed", "old", "UpdateMessage 更新失败!"), (_end, Old, _told[^1]));
        Assert.False(File.Exists(Util.DataPath + "nvc.f.txt"));
    }

    [Fact]
    public void A_file_that_is_not_what_the_list_says_replaces_nothing()
    {
        Serve("/files.txt", $"{Line("old.txt", "new")}\n{Line("deep/more.txt", "other")}\n");
        Quorra.GameManager.Instance!.StartUpdate(() => _end = "done", () => _end = "failed");
        _game.RunUntil(() => _told.Contains("UpdateLoadException "));
        Assert.Equal((null, "old"), (_end, Old));
        Assert.Equal(["files.txt", "old.txt", "same.txt"],
            Directory.GetFiles(Util.DataPath, "*", SearchOption.AllDirectories).Select(Path.GetFileName).Order());
    }

    private static string Line(string path, string content)
        => $"{path}|{Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(content)))}|{content.Length}";

    private void Update()
    {
        _end = null;
        Quorra.GameManager.Instance!.StartUpdate(() => _end = "done", () => _end = "failed");
        _game.RunUntil(() => _end is not null);
    }

    private void Serve(string path, string text) => _server.Files[path] = Encoding.UTF8.GetBytes(text);
}
