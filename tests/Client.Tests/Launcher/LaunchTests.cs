/*
 * Follows the launcher from its logos to the title, with and without a patch, and tests some parts
 * that it relies on by themselves. The whole runs start a TestServer, point the game at it with
 * ChooseBackEnd before the launch scene loads, and step the engine until a condition holds. The
 * other tests need no server: they cover the logos, the turning pictures, the build configuration,
 * the binary writer and the local patch list.
 */
using System.Formats.Nrbf;
using BackEnd;
using Sideline;
using Sideline.ContentBuilder;
using Zanra.Engine;

public sealed class LaunchTests
{
    private const string LaunchScene = "assets/zanralobby/scene/launch.scene";

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_game_goes_from_its_logos_to_the_title_of_its_own_server(bool hasPatch)
    {
        using TestServer server = new();
        using GameProcess game = new();
        // The release must lie in the server's folder before the launch; without it the game keeps
        // version 41438.
        if (hasPatch)
        {
            Release.Publish(game.Engine.ContentFolder, "41440", server.Folder);
        }

        game.ChooseBackEnd(new BackEndAddress("127.0.0.1", server.Running.WebPort, server.Running.PublicKey));
        Scene.Load(LaunchScene);
        game.Play(1);
        // The launcher limits the frame rate to 30, and at the title the target is back at 0.
        Assert.Equal(30, game.Engine.TargetFrameRate);

        // Both conditions are needed, since the scene's name says nothing about whether the
        // scripts are open.
        OnlineGame.PlayUntil(game.Engine, () => Scene.Active.Name == "title" && LuaScriptMgr.Current.IsOpen);
        Assert.Equal(hasPatch ? "41440" : "41438", PatchMgr.Inst.GameVersion);
        Assert.Equal(0, game.Engine.TargetFrameRate);
        Assert.Equal(
            ["1002", "1004"],
            DeviceCalls.Noted.Where(call => call.Member == "customEvent").Select(call => call.Args[0]));
        Assert.Empty(game.Problems);
    }

    [Fact]
    public void Any_key_skips_the_logos()
    {
        using GameProcess game = new();
        Scene.Load(LaunchScene);
        game.Play(0.5);
        CLaunchCtrl launch = CLaunchCtrl.Inst!;
        Assert.False(launch.m_LaunchWnd.Object.Active);

        game.Engine.Input.Press(Key.Space);
        game.Play(0.1);
        Assert.True(launch.m_LaunchWnd.Object.Active);
        Assert.False(launch.m_Olvent.Object.Active || launch.m_logoImg!.Active);
    }

    [Theory]
    [InlineData(Ko.Language.ENG, "RUNS ON")]
    [InlineData(Ko.Language.CHN, "游戏引擎")]
    public void The_logos_speak_the_players_language(Ko.Language language, string words)
    {
        using GameProcess game = new();
        Ko.LocalUserData.language = language;
        Scene.Load(LaunchScene);
        // The pattern is also false while there is no launcher yet, so the wait can start right
        // after the load.
        OnlineGame.PlayUntil(game.Engine, () => CLaunchCtrl.Inst is { m_tessaly.Object.Active: true });
        Assert.Contains(words, Player.Words);
    }

    [Fact]
    public void A_logout_leads_through_the_launcher_and_its_newer_patch_to_the_title_again()
    {
        using TestServer server = new();
        using GameProcess game = new();
        game.ChooseBackEnd(new BackEndAddress("127.0.0.1", server.Running.WebPort, server.Running.PublicKey));
        Scene.Load(LaunchScene);
        static bool IsAtTitle() => CLaunchCtrl.Inst is null && Player.Words.Contains("Home Court");
        OnlineGame.PlayUntil(game.Engine, IsAtTitle);

        // Publishing only now makes the first launch end at 41438 and leaves the newer patch for
        // the second one to find.
        Release.Publish(game.Engine.ContentFolder, "41440", server.Folder);
        KoPOPWindowUI.instance.ProcessMethod("LoadTitle");
        // The launcher has to be seen first. The old title still satisfies IsAtTitle at this
        // moment, so waiting for that alone would end at once and skip the second launch.
        OnlineGame.PlayUntil(game.Engine, () => CLaunchCtrl.Inst is not null);
        OnlineGame.PlayUntil(game.Engine, IsAtTitle);
        Assert.Contains("41438-41440", Player.Words);
        // The launcher has run twice by now, yet there must be only one such root among all
        // scenes.
        Assert.Single(
            game.Engine.Scenes.All.SelectMany(scene => scene.Roots.ToArray()), root => root.Name == "pavoPlugin");
        Assert.Empty(game.Problems);
    }

    [Fact]
    public void The_pictures_take_turns_and_a_slide_is_never_interrupted()
    {
        using GameProcess game = new();
        Scene.Load(LaunchScene);
        game.Engine.Step();
        CLaunchCtrl launch = CLaunchCtrl.Inst!;
        // The launcher's own course is stopped and its window switched on by hand, so that nothing
        // but the pictures changes what is shown.
        launch.StopRoutines();
        launch.m_LaunchWnd.Object.Active = true;
        launch.m_LaunchWnd.Images!.Active = true;
        LoopImage pictures = Scene.Find<LoopImage>()!;
        game.Play(0.2);

        pictures.OnLeft();
        // This choice comes during the slide to the last picture and is ignored: the last picture
        // is still there after 4.9 seconds, and half a second later the turn has passed to index
        // 0.
        pictures.Select(1);
        game.Play(4.9);
        Assert.Equal(pictures.sprites[^1], pictures.mainObject.Drawing);
        game.Play(0.5);
        Assert.Equal(0, pictures.index);

        // The child at place 3 selects index 2, one less than its place.
        pictures.parent.Object.Children[3].Get<Touchable>()!.Click();
        Assert.Equal(2, pictures.index);
        Assert.Empty(game.Problems);
    }

    [Fact]
    public void A_configuration_with_a_key_twice_gives_way_to_the_shipped_one()
    {
        using TestGame game = new();
        // Supplies the text as the patched configuration, runs the loading routine on a new
        // object, and reads the key only after the game has run long enough for the routine to
        // end.
        string Read(string patched, string key)
        {
            PatchMgr.Inst.AddFile("patch/build_config.txt", patched);
            new SceneObject("Host").Transform.Run(PatchMgr.Inst.LoadBuildConfig());
            game.Run(0.1);
            return PatchMgr.Inst.GetBuildConfig(key);
        }

        // A line is split at its first equals sign and trimmed, so " a = b=c " gives "b=c"; the
        // odd lines before it do no harm.
        Assert.Equal("b=c", Read("=x\r\nnothing\r\nempty=\r\n a = b=c \r\n", "a"));
        // A repeated key rejects the whole patched text. The 1 is neither of its two values and
        // comes from the shipped configuration.
        Assert.Equal("1", Read("OPEN_LOG=0\nOPEN_LOG=2", "OPEN_LOG"));
        Assert.Null(CommonFunc.CreateQRCode());
        Read("share_url=https://example.com/", "");
        Assert.Contains(CommonFunc.CreateQRCode()!.Pixels, pixel => pixel.R == 0);
        Read("ONLINE_TEST=1", "");
        Assert.Equal("online_test_android", PatchMgr.Inst.GetChannelName());
    }

    [Fact]
    public void The_framework_reads_what_the_binary_writer_writes()
    {
        NrbfType node = new("Game.Node", "Game");
        // This stands for an enum, a value type whose number lies in a field called value__, and
        // it comes from a different library than the node.
        NrbfType side = new("Game.Side", "Other", IsValue: true);
        DateTime date = new(2030, 6, 1, 12, 0, 0, DateTimeKind.Utc);
        NrbfObject Node(string? name, NrbfObject? next) => new NrbfObject(node)
            .With("name", name).With("when", date).With("weights", new[] { 1.5f, 2f })
            .With("side", side, new NrbfObject(side).With("value__", 2)).With("next", node, next);
        NrbfObject shared = Node("篮球", null);

        // The shared node is both the first item's next and the third item, with an empty item
        // between them, so references and nulls are tested together.
        ClassRecord list = NrbfDecoder.DecodeClassRecord(
            new MemoryStream(NrbfWriter.Write(NrbfObject.ListOf(node, [Node(null, shared), null, shared]))));

        // A list is serialized with its inner array _items, and the nodes have to be fetched from
        // there.
        SerializationRecord?[] items = ((SZArrayRecord<SerializationRecord>)list.GetArrayRecord("_items")!).GetArray();
        ClassRecord last = (ClassRecord)items[2]!;
        // Being the same record, not just an equal one, shows that the shared node was written
        // once and referred to afterwards.
        Assert.Same(last, ((ClassRecord)items[0]!).GetClassRecord("next"));
        Assert.Equal(
            ("篮球", date, 2),
            (last.GetString("name"), last.GetDateTime("when"), last.GetClassRecord("side")!.GetInt32("value__")));
        Assert.Equal([1.5f, 2f], ((SZArrayRecord<float>)last.GetArrayRecord("weights")!).GetArray());
    }

    [Fact]
    public void No_changed_byte_of_the_local_list_is_more_than_an_empty_list()
    {
        using TestGame game = new();
        string path = Path.Combine(Folders.Data, "list");
        CheckSumData[] files = [CheckSumData.Of("a/b.bd", [1]), CheckSumData.Deletion("c.bd")];
        LocalPatchList.Write(path, files);
        Assert.Equal(files, LocalPatchList.Read(path));

        byte[] whole = File.ReadAllBytes(path);
        for (int i = 0; i < whole.Length; i++)
        {
            // One bit is flipped in each byte in turn, with the bit's place moving along: byte 10
            // has bit 2 changed, a mask of 4.
            File.WriteAllBytes(path, [.. whole[..i], (byte)(whole[i] ^ (1 << (i % 8))), .. whole[(i + 1)..]]);
            // Zero to two entries pass, so the demand is that Read does not throw and never
            // returns more than was written.
            Assert.InRange(LocalPatchList.Read(path).Count, 0, 2);
        }
    }
}
