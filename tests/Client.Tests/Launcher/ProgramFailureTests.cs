using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text;
using BackEnd;
using LogListening;
using Sideline;

/// <summary>What the program itself says, and ends with, when something is broken.</summary>
public sealed class ProgramFailureTests : IDisposable
{
    /// <summary>What stands before a program that opens a window.</summary>
    internal static readonly string[] Display = [Path.Combine(AppContext.BaseDirectory, "on_display.sh"), "1280x720"];

    private readonly string _folder = Directory.CreateTempSubdirectory("failure").FullName;

    [Theory]
    [InlineData("assets/zanragame/res/ballanimations.bd")]
    [InlineData("assets/zanragame/scenes/game.scene.bd")]
    [InlineData(Manifest.FileName)]
    public void A_damaged_file_that_the_game_needs_ends_it_with_one_sentence_for_a_distant_log_too(string file)
    {
        Damage(file);
        ConcurrentQueue<string> heard = [];
        using Listener listener = new(0, (_, line) => heard.Enqueue(line));

        (int code, string[] said) = Run(
            $"--scene QuickStart --headless 100000 --remote-log 127.0.0.1:{listener.Port}", ("GAME_BUNDLES", _folder));

        string sentence = Assert.Single(said);
        Assert.Contains(Path.Combine(_folder, file), sentence);
        Assert.Equal(1, code);
        Eventually.Holds(() => heard.Any(line => line.EndsWith(sentence, StringComparison.Ordinal)));
    }

    [Fact]
    public void Without_its_music_the_game_plays_on_but_a_trial_fails()
    {
        Damage("assets/zanragame/res/bgm.bd");

        (int code, string[] said) = Run("--scene QuickStart --headless 3", ("GAME_BUNDLES", _folder));

        Assert.Contains(said, line => line.Contains("bgm.bd", StringComparison.Ordinal));
        Assert.StartsWith("The game met ", said[^1]);
        Assert.Equal(1, code);
    }

    [Fact]
    public void A_painter_that_meets_an_unknown_name_says_so_once_and_paints_on()
    {
        const string Sheet = "Interface/style.txt";
        using (GameProcess game = new())
        {
            string styles = game.Bundles.Load<TextAsset>(Sheet)!.Text;
            string fonts = string.Join('\n', styles.Split('\n').Where(line => line.StartsWith("font ")));
            BundleItem poor = new(Sheet, AssetKinds.Text, Encoding.UTF8.GetBytes(fonts));
            Replace(game.Bundles.Manifest.BundleOf(Sheet)!, _ => BundleFile.Pack([poor]));
        }

        (int code, string[] said) = Run(
            ["bash", .. Display, "dotnet"],
            "--scene controls --size 320x180 --picture a.png@0.1 --picture b.png@0.2",
            ("GAME_BUNDLES", _folder));

        Assert.Single(said, "The style sheet has no panel \"sheet\".");
        Assert.Single(said, "The style sheet has no text \"label\".");
        Assert.True(File.Exists(Path.Combine(_folder, "b.png")));
        Assert.Equal(1, code);
    }

    [Fact]
    public void A_script_that_fails_while_a_picture_is_taken_fails_the_trial()
    {
        const string Script = "assets/quorra/luajit/screens/passon.lua.bytes";
        Replace($"{Script}.bd", _ => BundleFile.Pack(
            [new BundleItem(Script, AssetKinds.Text, Encoding.UTF8.GetBytes("error('Out of words.')"))]));

        (int code, string[] said) = Run(
            ["bash", .. Display, "dotnet"],
            "--screen GameRulePanel --size 320x180 --picture a.png@0.1",
            ("GAME_BUNDLES", _folder));

        Assert.Contains(said, line => line.Contains("Out of words.", StringComparison.Ordinal));
        Assert.Equal(1, code);
    }

    [Fact]
    public void A_trial_without_problems_passes() => Assert.Equal(0, Run("--scene controls --headless 1").Code);

    [Fact]
    public void A_display_that_does_not_answer_is_named()
    {
        (int code, string[] said) = Run("--scene controls --picture a.png@0", ("DISPLAY", ":7171"));

        Assert.Contains(":7171", Assert.Single(said));
        Assert.Equal(1, code);
    }

    [Fact]
    public void A_driver_that_is_too_old_is_named()
    {
        (int code, string[] said) = Run(
            ["bash", .. Display, "dotnet"], "--scene controls --picture a.png@0", ("MESA_GL_VERSION_OVERRIDE", "2.1"));

        Assert.Contains("OpenGL 3.3", Assert.Single(said));
        Assert.Equal(1, code);
    }

    [Fact]
    public void A_data_folder_that_is_a_file_is_named()
    {
        string file = Path.Combine(_folder, "home");
        File.WriteAllText(file, "");

        (int code, string[] said) = Run("--no-sound", ("SIDELINE_HOME", file));

        Assert.StartsWith($"The data folder \"{file}\" is a file", Assert.Single(said));
        Assert.Equal(1, code);
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    private (int Code, string[] Said) Run(string line, params (string Name, string Value)[] settings)
        => Run(["dotnet"], line, settings);

    private (int Code, string[] Said) Run(string[] starter, string line, params (string Name, string Value)[] settings)
    {
        string program = typeof(GameProcess).Assembly.Location;
        ProcessStartInfo start = new(starter[0], [.. starter[1..], program, .. line.Split(' ')])
        {
            RedirectStandardError = true,
            RedirectStandardOutput = true,
            WorkingDirectory = _folder,
            Environment = { ["DISPLAY"] = "" },
        };
        foreach ((string name, string value) in settings)
        {
            start.Environment[name] = value;
        }

        using Process game = Process.Start(start)!;
        Task<string> said = game.StandardError.ReadToEndAsync();
        _ = game.StandardOutput.ReadToEndAsync();
        if (!game.WaitForExit(TimeSpan.FromMinutes(10)))
        {
            game.Kill(entireProcessTree: true);
            Assert.Fail("The game did not end.");
        }

        return (game.ExitCode, said.Result.Split('\n', StringSplitOptions.RemoveEmptyEntries));
    }

    private void Damage(string file) => Replace(file, bytes => [.. bytes[..^1], (byte)~bytes[^1]]);

    /// <summary>Fills the folder with links to the built bundles, and a changed copy of one.</summary>
    private void Replace(string file, Func<byte[], byte[]> change)
    {
        using Engine engine = new();
        Manifest manifest = Manifest.Open(Path.Combine(engine.ContentFolder, Manifest.FileName));
        foreach (string name in manifest.Bundles.Select(bundle => bundle.Name).Append(Manifest.FileName))
        {
            string link = Path.Combine(_folder, name);
            Directory.CreateDirectory(Path.GetDirectoryName(link)!);
            if (name != file)
            {
                File.CreateSymbolicLink(link, Path.Combine(engine.ContentFolder, name));
            }
        }

        byte[] bytes = File.ReadAllBytes(Path.Combine(engine.ContentFolder, file));
        File.WriteAllBytes(Path.Combine(_folder, file), change(bytes));
    }
}
