using System.Collections;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Sideline.Tests;

public sealed class ServiceTests : IDisposable
{
    private readonly Engine _engine = new();
    private readonly WebServer _server = new();
    private readonly Folder _folder = new();

    public void Dispose()
    {
        _engine.Dispose();
        _server.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void Work_from_other_threads_runs_once_at_the_next_frame()
    {
        int thread = 0;
        int runs = 0;
        Thread other = new(() => _engine.Post(Again));
        other.Start();
        other.Join();
        Assert.Equal(0, runs);

        _engine.Step();

        Assert.Equal((1, Environment.CurrentManagedThreadId), (runs, thread));
        _engine.Step();
        Assert.Equal(2, runs);

        void Again()
        {
            runs++;
            thread = Environment.CurrentManagedThreadId;
            _engine.Post(Again);
        }
    }

    [Fact]
    public void Preferences_are_kept_without_anyone_saving_them()
    {
        _engine.DataFolder = _folder.Path;
        Preferences.Current.Set("volume", 0.25f);
        _engine.Step();
        Assert.Equal(0.25f, new Preferences(_folder.At("preferences")).Get("volume", 0f));

        Preferences.Current.Set("volume", 0.5f);
        _engine.Dispose();
        Assert.Equal(0.5f, new Preferences(_folder.At("preferences")).Get("volume", 0f));
    }

    [Fact]
    public void Preferences_for_which_there_is_no_room_are_reported_once_and_written_later()
    {
        List<Problem> problems = [];
        _engine.ProblemFound += problems.Add;
        _engine.DataFolder = _folder.Path;
        Directory.CreateDirectory(_folder.At("preferences/in the way"));
        Preferences.Current.Set("volume", 0.25f);
        for (int attempt = 0; attempt < 3; attempt++)
        {
            _engine.Step(3);
        }

        Assert.Equal((1, true), (problems.Count, _engine.LosesPreferences));
        Directory.Delete(_folder.At("preferences"), recursive: true);
        _engine.Step(3);
        Assert.False(_engine.LosesPreferences);
        Assert.Equal(0.25f, new Preferences(_folder.At("preferences")).Get("volume", 0f));
    }

    [Fact]
    public void Two_windows_that_share_their_preferences_keep_what_each_has_changed()
    {
        string file = _folder.At("preferences");
        Preferences first = new(file);
        first.Set("volume", 1);
        first.Set("hero", 1);
        first.Save();
        Preferences second = new(file);
        first.Set("hero", 2);
        first.Save();
        second.Set("volume", 3);
        second.Remove("none");
        second.Save();
        Assert.Equal(1, second.Get("hero", 0));

        Preferences next = new(file);
        Assert.Equal((3, 2), (next.Get("volume", 0), next.Get("hero", 0)));
        next.Clear();
        next.Save();
        Assert.False(new Preferences(file).Has("hero"));
    }

    [Fact]
    public void A_routine_waits_for_an_answer()
    {
        _server.Files["/list"] = Encoding.UTF8.GetBytes("五");
        WebRequest? answer = null;
        new SceneObject("Asker").Add<Worker>().Run(Ask());
        while (answer is null)
        {
            _engine.Step();
            Thread.Sleep(1);
        }

        Assert.Equal(("五", null, 200), (answer.Text, answer.Error, answer.Status));
        Assert.Equal("POST /list name=a+b&n=1", Assert.Single(_server.Requests));

        IEnumerator Ask()
        {
            WebRequest request = WebRequest.Post(
                _server.Address + "list", new Dictionary<string, string> { ["name"] = "a b", ["n"] = "1" });
            yield return request.Done;
            answer = request;
        }
    }

    [Theory]
    [InlineData("missing", "404")]
    [InlineData("broken", "")]
    public async Task A_failed_download_leaves_the_good_copy(string name, string reason)
    {
        _folder["file"] = "good";
        _server.Files["/broken"] = new byte[100_000];
        _server.Broken.Add("/broken");

        WebRequest request = WebRequest.Download(_server.Address + name, _folder.At("file"));
        await request.Done;

        Assert.Contains(reason, request.Error!);
        Assert.Equal("good", _folder["file"]);
        Assert.Single(Directory.GetFiles(_folder.Path));
    }

    [Fact]
    public async Task A_brief_answer_is_neither_long_nor_slow()
    {
        _server.Files["/long"] = new byte[100_000];
        _server.Files["/slow"] = new byte[1000];
        _server.Slow.Add("/slow");
        WebRequest[] requests =
            [WebRequest.GetBrief(_server.Address + "long"), WebRequest.GetBrief(_server.Address + "slow", patience: 1)];
        await Task.WhenAll(requests.Select(request => request.Done));
        Assert.Equal(
            ["The answer is too long.", "The server did not answer in time."], requests.Select(request => request.Error));
    }

    [Fact]
    public void Drafts_of_processes_that_are_gone_are_removed_at_the_start()
    {
        _folder["Replays/a.2147483647.draft"] = _folder[$"b.{Environment.ProcessId}.draft"] = _folder["my.draft"] = "half";
        _engine.DataFolder = _folder.Path;
        Assert.Equal(
            [$"b.{Environment.ProcessId}.draft", "my.draft"],
            Directory.GetFiles(_folder.Path, "*", SearchOption.AllDirectories).Select(Path.GetFileName).Order());
    }

    [Fact]
    public async Task What_is_no_web_address_and_who_does_not_answer_are_errors_and_no_crash()
    {
        WebRequest request = WebRequest.Get("file:///etc/passwd");
        Assert.True(request.IsDone);
        Assert.NotNull(request.Error);

        string address = _server.Address;
        _server.Dispose();
        request = WebRequest.Get(address);
        await request.Done;
        Assert.NotNull(request.Error);
    }
}
