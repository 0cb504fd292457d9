/*
 * Checks a match recording on its way from capture to upload. xUnit builds the class anew for each
 * test, so the constructor first plays a short match, feeds each frame to a collector and waits
 * for the zipped file. The tests then load, cut or upload that file, or check that a player's
 * control closes its recording when destroyed. The folder, isZipping and the sender's switches are
 * static, so they are shared beyond one instance.
 */
using System.Numerics;
using BackEnd;
using Newtonsoft.Json.Linq;
using Sideline;
using Sideline.Tests;
using Zanra;

public sealed class RecordingTests : IDisposable
{
    private const int Frames = 30;

    private readonly HeadlessMatch _match = new(mode: QuickStart.GameMode._3v3);

    /// <summary>
    /// Searches the folder at each access, so it fails once the recording is deleted or a second
    /// one lies beside it.
    /// </summary>
    private static string Kept
        => Assert.Single(Directory.GetFiles(AIDataCollector.Folder), file => !file.EndsWith("tmp.bytes"));

    public RecordingTests()
    {
        _match.Begin(_match.User);
        // Each of the three characters in "../" becomes an underscore in the file name, which
        // gives ___room.bytes.
        ZanraLobby2Game.Instance.networkKey = "../room";
        AIDataCollector collector = new();
        for (int frame = 0; frame < Frames; frame++)
        {
            collector.Collect(_match.User, [false, true, false, false, false, false], new Vector2(0.5f, -1));
            _match.Play(1.0 / 60);
        }

        collector.Save();
        // Zipping can go on after Save returns, and Kept needs the finished file.
        Eventually.Holds(() => !AIDataCollector.isZipping);
    }

    [Fact]
    public void A_recording_comes_back_through_the_loader()
    {
        JObject recording = JObject.Parse(AICollectedDataLoader.Load(Kept)!);

        JToken first = recording["frames"]![0]!;
        int decisions = recording["frames"]!.Count(frame => (bool)frame["shouldSend"]!);
        Assert.Equal("___room.bytes", Path.GetFileName(Kept));
        Assert.Equal(Frames, (int)recording["frameCount"]!);
        Assert.Equal(("Attack", true, -1f),
            ((string?)first["stateName"], (bool)first["nowKey"]![1]!, (float)first["nowDirection"]!["y"]!));
        Assert.Single(first["characterData"]!, player => (bool)player["ownBall"]!);
        // With 2 decisions, for example, that is 83 + 510 + 528 = 1121 bytes.
        Assert.Equal(83 + (Frames * 17) + (decisions * 264),
            new FileInfo(Path.Combine(AIDataCollector.Folder, "tmp.bytes")).Length);
    }

    [Fact]
    public void A_recording_that_is_cut_gives_an_error_and_no_document()
    {
        File.WriteAllBytes(Kept, File.ReadAllBytes(Kept)[..200]);

        Assert.ThrowsAny<IOException>(() => AICollectedDataLoader.Load(Kept));
    }

    [Fact]
    public void A_recording_is_sent_only_when_that_is_switched_on()
    {
        using WebServer server = new();
        server.Files["/plays"] = [];
        (AICollectedDataSender.url, AICollectedDataSender.deleteOnDone) = (server.Address + "plays", true);
        UsersDataManager.instance.playUserData.sid = "secret";
        AICollectedDataSender sender = new SceneObject("Sender").Add<AICollectedDataSender>();
        // Taken before the upload, because deleteOnDone removes the file and Kept would then find
        // none.
        string file = Kept;

        sender.Do();
        Assert.False(AICollectedDataSender.running);
        AICollectedDataSender.openUpload = true;
        sender.Do();
        _match.PlayUntil(() => !AICollectedDataSender.running, 30);

        Assert.Contains("name=\"file\"; filename=\"___room_secret\"", Assert.Single(server.Requests));
        Assert.False(File.Exists(file));
    }

    [Fact]
    public void A_match_that_is_left_early_lets_go_of_its_recording()
    {
        string file = Path.Combine(AIDataCollector.Folder, AIDataCollector.TempFileName);

        // Only a match of six people is recorded.
        ZanraLobby2Game.Instance.gameMode = ZanraLobby2Game.GameMode.MULTI_3ON3_AI0;
        UserControl control = _match.User.Object.Add<UserControl>();
        ZanraLobby2Game.Instance.gameMode = ZanraLobby2Game.GameMode.SINGLE_3ON3;
        _match.Play(0.1);
        // Creating the file fails while the recording holds it open, which shows that one is
        // running; the same call must succeed once the control is destroyed.
        Assert.Throws<IOException>(() => File.Create(file).Dispose());

        control.DestroyNow();

        File.Create(file).Dispose();
    }

    public void Dispose() => _match.Dispose();
}
