/*
 * Drives TypeDebug by the two settings files in the cache folder and reads back the log that it
 * writes there. The settings must be in place before TypeDebugManager.instance is first touched,
 * and TypeDebug.Close must come before the log is read. Each test has a TestGame of its own, which
 * Dispose ends.
 */
using Sideline;
using Zanra;
using LogType = TypeDebug.LogType;

/// <summary>The log that is sorted by what its lines are about, and the two files by which a developer chooses.</summary>
public sealed class TypedLogTests : IDisposable
{
    private readonly TestGame _game = new();

    private static string Written => Path.Combine(Folders.Cache, "TypeDebugLog.txt");

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Kinds are split at the semicolon and not trimmed, so "Skill ; Sound" chooses neither. Of two
    /// log= lines the last one counts. Exceptions are written whatever is chosen, as long as
    /// IsOn=On is there.
    /// </summary>
    [Theory]
    [InlineData("IsOn=On", "log=All", "log Block, err Skill, err Exception")]
    [InlineData("IsOn=On", "log=Skill;Sound", "err Skill, err Exception")]
    [InlineData("IsOn=On", "log=Exception", "log Block, err Exception")]
    [InlineData("IsOn=On", "log=Skill ; Sound", "err Exception")]
    [InlineData("IsOn=On", "log=All\nlog=Block", "log Block, err Exception")]
    [InlineData("IsOn=On", "log=", "err Exception")]
    [InlineData("IsOn=Off", "log=All", "")]
    [InlineData("", "log=All", "")]
    public void The_two_files_decide_what_is_written(string isOn, string level, string expected)
    {
        File.WriteAllText(Path.Combine(Folders.Cache, "IsTypeDebug.txt"), isOn);
        File.WriteAllText(Path.Combine(Folders.Cache, "TypeDebugSetting.txt"), level);
        _ = TypeDebugManager.instance;
        TypeDebug.log(LogType.Block, "log Block");
        TypeDebug.err(LogType.Skill, "err ", LogType.Skill);
        TypeDebug.err(LogType.Exception, "err Exception");
        TypeDebug.Close();
        // While the log is off no file is made, so a missing file counts as no lines.
        string[] lines = File.Exists(Written) ? File.ReadAllLines(Written) : [];
        Assert.Equal(expected, string.Join(", ", lines.Select(line => line.Split("[ ")[1].Replace(" ]", ""))));
    }

    [Fact]
    public void The_first_run_writes_the_files_and_no_line()
    {
        _ = TypeDebugManager.instance;
        // Without files the manager starts switched off, so even an exception leaves nothing
        // behind.
        TypeDebug.err(LogType.Exception, "lost");
        Assert.Equal("log=All\n", File.ReadAllText(Path.Combine(Folders.Cache, "TypeDebugSetting.txt")));
        Assert.Equal("IsOn=Off\n", File.ReadAllText(Path.Combine(Folders.Cache, "IsTypeDebug.txt")));
        Assert.False(File.Exists(Written));
    }

    [Fact]
    public void An_error_of_the_engine_is_written_and_shown_once_and_never_comes_back()
    {
        File.WriteAllText(Path.Combine(Folders.Cache, "IsTypeDebug.txt"), "IsOn=On");
        _ = TypeDebugManager.instance;
        Sideline.Log.Warning("odd");
        Thread beside = new(() => Sideline.Log.Error("The net is torn."));
        beside.Start();
        // The error is logged on another thread. Join makes sure it has been, before the frames
        // run that bring it to the panel.
        beside.Join();
        _game.Run(0.1);
        TypeDebug.Close();
        // Exactly one line also means that the warning was not written and that the error did not
        // return as a second entry.
        Assert.Contains("The net is torn.", Assert.Single(File.ReadAllLines(Written), line => line.StartsWith('[')));
        Assert.Contains("The net is torn.", Scene.Find<ErrorPanel>()!.Words.Text);
    }

    [Fact]
    public void A_log_that_cannot_be_written_is_told_of_once()
    {
        // A folder that bears the log's name makes it impossible to open the file.
        Directory.CreateDirectory(Written);
        Define.OUT_TYPE_DEBUG = true;
        using LogLines told = new(LogLevel.Warning);
        TypeDebug.err(LogType.Exception, "one");
        TypeDebug.err(LogType.Exception, "two");
        Assert.Single(told.Lines);
    }

    /// <summary>
    /// Bytes become two hex digits with a space before each; other values are joined with nothing
    /// between them.
    /// </summary>
    [Fact]
    public void Bytes_and_missing_values_are_readable()
        => Assert.Equal((" 0A FF", "1.5<null>"), (TypeDebug.Tostring([10, 255]), TypeDebug.Tostring([1.5f, null])));
}
