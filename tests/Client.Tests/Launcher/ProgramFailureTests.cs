using System.Diagnostics;
using Sideline;

/// <summary>What the program itself says, and ends with, when something is broken.</summary>
public sealed class ProgramFailureTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("failure").FullName;

    [Theory]
    [InlineData("assets/zanragame/res/ballanimations.bd")]
    [InlineData("assets/zanragame/scenes/game.scene.bd")]
    [InlineData(Manifest.FileName)]
    public void A_damaged_file_that_the_game_needs_ends_it_with_one_sentence(string file)
    {
        Damage(file);

        (int code, string[] said) = Run("--scene QuickStart --headless 100000", ("GAME_BUNDLES", _folder));

        Assert.Contains(Path.Combine(_folder, file), Assert.Single(said));
        Assert.Equal(1, code);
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
    public void A_trial_without_problems_passes() => Assert.Equal(0, Run("--scene controls --headless 1").Code);

    [Fact]
    public void A_display_that_does_not_answer_is_named()
    {
        (int code, string[] said) = Run("--scene controls --picture a.png@0", ("DISPLAY", ":7171"));

        Assert.Contains(":7171", Assert.Single(said));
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
    {
        ProcessStartInfo start = new("dotnet", [typeof(GameProcess).Assembly.Location, .. line.Split(' ')])
        {
            RedirectStandardError = true,
            WorkingDirectory = _folder,
            Environment = { ["DISPLAY"] = "" },
        };
        foreach ((string name, string value) in settings)
        {
            start.Environment[name] = value;
        }

        using Process game = Process.Start(start)!;
        Task<string> said = game.StandardError.ReadToEndAsync();
        if (!game.WaitForExit(TimeSpan.FromMinutes(3)))
        {
            game.Kill();
            Assert.Fail("The game did not end.");
        }

        return (game.ExitCode, said.Result.Split('\n', StringSplitOptions.RemoveEmptyEntries));
    }

    /// <summary>Fills the folder with links to the built bundles, and one copy with a bit turned.</summary>
    private void Damage(string damaged)
    {
        using Engine engine = new();
        Manifest manifest = Manifest.Open(Path.Combine(engine.ContentFolder, Manifest.FileName));
        foreach (string name in manifest.Bundles.Select(bundle => bundle.Name).Append(Manifest.FileName))
        {
            string link = Path.Combine(_folder, name);
            Directory.CreateDirectory(Path.GetDirectoryName(link)!);
            if (name != damaged)
            {
                File.CreateSymbolicLink(link, Path.Combine(engine.ContentFolder, name));
            }
        }

        byte[] bytes = File.ReadAllBytes(Path.Combine(engine.ContentFolder, damaged));
        bytes[^1] ^= 1;
        File.WriteAllBytes(Path.Combine(_folder, damaged), bytes);
    }
}
