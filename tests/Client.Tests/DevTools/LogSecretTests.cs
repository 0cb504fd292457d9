/*
 * Logs in with full logging switched on, collects the lines that are written and checks that
 * neither the password nor the session id is among them.
 */
using Sideline;

/// <summary>What a developer's logs must never hold, because he hands them to others.</summary>
public sealed class LogSecretTests
{
    [Fact]
    public void No_log_holds_the_password_or_the_session()
    {
        using OnlineGame game = new();
        File.WriteAllText(Path.Combine(Folders.Cache, "IsTypeDebug.txt"), "IsOn=On");
        File.WriteAllText(Path.Combine(Folders.Cache, "TypeDebugSetting.txt"), "log=All");
        DeveloperMode.Begin();
        using LogLines lines = new();
        Player.LoggingIn(game.Game, "Ann").WaitFor(() => UsersDataManager.instance.playUserData.sid.Length > 0);
        string session = UsersDataManager.instance.playUserData.sid;
        // Without any lines the last check would pass and prove nothing, so there have to be some.
        Assert.NotEmpty(lines.Lines);
        Assert.True(GlobalConfigureManager.OPEN_DEBUG_LOG);
        Assert.DoesNotContain(lines.Lines, line => line.Contains("secret") || line.Contains(session));
    }
}
