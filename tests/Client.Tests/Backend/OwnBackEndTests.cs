using System.Diagnostics;
using BackEnd;
using Sideline;

public sealed class OwnBackEndTests
{
    [Fact]
    public void TheGameStartsItsBackEndOnlyWhenAskedAndTakesItAlong()
    {
        string url;
        using (GameProcess game = new())
        {
            game.ChooseBackEnd(null);
            game.Play(0.1);
            Assert.False(Directory.Exists(Path.Combine(game.Engine.DataFolder, "server")));

            url = $"{BackEndAddress.Setting("version_url")}";
            WebRequest request = WebRequest.Get(url);
            OnlineGame.PlayUntil(game.Engine, () => request.IsDone);
            Assert.Contains("resource_url", request.Text);
            Assert.NotNull(BackEndAddress.Setting("script_public_key"));
        }

        using TestGame later = new();
        WebRequest again = WebRequest.Get(url);
        OnlineGame.PlayUntil(later.Engine, () => again.IsDone);
        Assert.NotNull(again.Error);
    }

    /// <summary>The lock keeps it from being ready, as a check of many accounts does.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoWaitsForTheCheckOfHisAccountsReadsSoAndGetsToTheTitleUnlessHeLeaves(bool leaves)
    {
        GameProcess game = new();
        using (game)
        {
            string folder = Directory.CreateDirectory(Path.Combine(game.Engine.DataFolder, "server")).FullName;
            using FileStream check = new(
                Path.Combine(folder, "serving.lock"), FileMode.Create, FileAccess.ReadWrite, FileShare.None);
            game.ChooseBackEnd(null);
            game.ExpectBackEnd();
            Scene.Load("assets/zanralobby/scene/launch.scene");
            OnlineGame.PlayUntil(
                game.Engine, () => Player.Words.Any(static words => words.StartsWith("Your server looks through its accounts")));
            if (!leaves)
            {
                check.Dispose();
                OnlineGame.PlayUntil(game.Engine, () => Scene.Active.Name == "title");
            }
        }

        Assert.Null(game.Failure);
    }

    [Fact]
    public void TwoGamesOfOneUserMeetOnOneBackEndWhichOutlivesTheFirst()
    {
        using TestGame game = new();
        string folder = Path.Combine(game.Engine.DataFolder, "server");
        OwnBackEnd first = new(folder);
        using (OwnBackEnd second = new(folder))
        {
            Assert.Equal(first.Address, second.Address);
            Assert.Throws<IOException>(() => new OwnBackEnd(folder, isOpen: true));
            first.Dispose();
            Assert.Null(Visit(first.Address));
        }

        OnlineGame.PlayUntil(game.Engine, () => Visit(first.Address) is not null);
        using OwnBackEnd third = new(folder);
        Assert.Null(Visit(third.Address));

        string? Visit(BackEndAddress address)
        {
            WebRequest request = WebRequest.Get($"{address.Url}/get_version");
            OnlineGame.PlayUntil(game.Engine, () => request.IsDone);
            return request.Error;
        }
    }

    [Fact]
    public void WhoClosesAGameThatOthersPlayOnIsAskedEvenIfHisClickWasADouble()
    {
        using GameProcess game = new();
        game.ChooseBackEnd(null);
        Player player = Player.LoggingIn(game, "Ann");
        UserData user = UsersDataManager.instance.playUserData;
        player.WaitFor(() => user.uid > 0);
        int ann = user.uid;

        // To the host, she is somebody else.
        user.uid = 0;
        game.Engine.Leave();
        player.WaitFor(() => Player.Words.Contains("Others play on your server"));
        game.Engine.Leave();
        player.Click("Buttons/Cancel");
        Assert.False(game.Engine.IsQuitting);

        user.uid = ann;
        game.Engine.Leave();
        Assert.True(game.Engine.IsQuitting);
    }

    [Fact]
    public void ABackEndThatWasKilledRunsAgainAtTheSamePorts()
    {
        using TestGame game = new();
        string folder = Path.Combine(game.Engine.DataFolder, "server");
        using OwnBackEnd own = new(folder);
        string before = File.ReadAllText(Path.Combine(folder, "ready.txt"));
        Process.GetProcessesByName("dotnet")
            .First(process => CommandLineOf(process).Contains($"--data\0{folder}\0"))
            .Kill();
        Eventually.Holds(() => BackEndAddress.HasRestarted);
        Assert.Equal(before, File.ReadAllText(Path.Combine(folder, "ready.txt")));

        static string CommandLineOf(Process process)
        {
            try
            {
                return File.ReadAllText($"/proc/{process.Id}/cmdline");
            }
            catch (IOException)
            {
                // Another test's, which has ended meanwhile.
                return "";
            }
        }
    }

    [Fact]
    public void ABackEndThatCannotStartEndsTheGameWithItsReason()
    {
        using GameProcess game = new();
        string database = Path.Combine(
            Directory.CreateDirectory(Path.Combine(game.Engine.DataFolder, "server")).FullName, "accounts.db");
        File.WriteAllText(database, new string('x', 5000));
        game.ChooseBackEnd(null);
        Assert.Null(BackEndAddress.Setting("serverlist_url"));
        Assert.Contains(database, game.Failure);
    }

    [Theory]
    [InlineData("192.168.1.7", "http://192.168.1.7:8181")]
    [InlineData("court.local:9000", "http://court.local:9000")]
    [InlineData("http://court", null)]
    [InlineData("court:99999", null)]
    [InlineData("a/b", null)]
    [InlineData("", null)]
    public void AFriendsAddressIsAHostAndPerhapsAPort(string typed, string? url)
        => Assert.Equal(url, BackEndAddress.Read(typed)?.Url);

    /// <summary>A back end says both, and players paste them into a shell.</summary>
    [Fact]
    public void WhatIsCopiedForWatchingRunsNothingElse()
        => Assert.Matches(
            "^[A-Za-z0-9%.:/?=_-]+$", BackEndAddress.ForOthers("a;b '$(c)'", 1) + SchemeMgr.WatchLink("'; b #"));

    [Fact]
    public void AHeadlessGameWaitsForItsBackEndAndGoesOnAfterItsRestart()
    {
        using OnlineGame game = new();
        int uid = game.LogIn();
        game.Game.Play(20);
        Assert.True(HqFuncSocket.instance.IsConnected());

        game.Server.Restart();
        game.PlayUntil(() => game.Server.Peek(world => world.Players.Find(uid) is not null));
        Assert.Contains(
            "\"id\":5", game.Ask(reply => HttpModule.instance.CommonAccess("GetPlayers", "{}", callBack: reply)));
    }
}
