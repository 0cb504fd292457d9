using System.Formats.Nrbf;
using Microsoft.Extensions.Time.Testing;
using Sideline;
using Zanra;

/// <summary>What a replay file holds, and what becomes of one that is damaged.</summary>
public sealed class ReplayFileTests
{
    private static string Folder => Path.Combine(Folders.Data, "Replays");

    /// <summary>A game that has never seen a match, at the first frame of a replay.</summary>
    public static TestGame Watch(byte[] file)
    {
        TestGame game = new();
        TextAsset controls = AssetBundleLoader.LoadAsset<TextAsset>("Assets/Game/input.txt")!;
        game.Engine.Input.Map = InputMap.Read(controls.Text, "input.txt");
        CharacterDataManager.instance.LoadData();
        SafeFile.Write(Path.Combine(Folder, "kept.Zanra"), file);
        ZanraLobby2Game match = ZanraLobby2Game.Instance;
        (match.replay, match.replayFileName, match.gameMode) = (true, "kept", ZanraLobby2Game.GameMode.MULTI_3ON3_AI0);
        match.Save();
        UISceneMgr.instance.LoadSceneWithBundlePath("assets/zanralobby/scene/GameTempGoTitle", "GameTempGoTitle");
        for (int left = 600; left > 0 && GameManager.Instance is not { IsPlayhighlightRunning: true }; left--)
        {
            game.Engine.Step();
        }

        return game;
    }

    [Fact]
    public void The_stream_has_the_stored_names_in_their_order_and_a_shared_state_once()
    {
        ClassRecord root = NrbfDecoder.DecodeClassRecord(new MemoryStream(ReplayFormat.Write(Sample())));
        ClassRecord entry = First(root.GetClassRecord("charEntryList")!);
        ClassRecord section = First(root.GetClassRecord("highlightSections")!);
        ClassRecord game = First(First(root.GetClassRecord("gameStatesSections")!));
        ClassRecord state = section.GetClassRecord("charState")!;

        Assert.Equal("Zanra.ReplayManager+HighlightData+Section", section.TypeName.FullName);
        Assert.Equal(
            "version stageNum charName nickName date isMvp myTeam_score opTeam_score gameStatesSections gameStates "
            + "currentGameStateIndex ballStatesSections ballStates currentBallStateIndex charEntryList "
            + "highlightSections",
            Names(root));
        Assert.Equal(
            "charID modelIndex nickName team cheerLeaderID equippedSkills equippedVimorSytles statesSections states "
            + "currentCharStateIndex",
            Names(entry));
        Assert.Equal("type startTime endTime charID charState cameraIndex", Names(section));
        Assert.Equal(
            "_behaviour _time _matchRemainTime _attackTeam _attackRemainTime _scores _turn _is_turnover "
            + "PropertyChanged extensionObject",
            Names(game));
        Assert.StartsWith("resended serverTime _behaviour _turn _timeStamp _packetindex _actionmode", Names(state));
        Assert.EndsWith("_category _actionfailtype _forcedTracing PropertyChanged extensionObject", Names(state));
        Assert.Equal(4, game.GetClassRecord("_behaviour")!.GetInt32("value__"));
        Assert.Equal(state.Id, First(First(entry.GetClassRecord("statesSections")!)).Id);

        static string Names(ClassRecord record) => string.Join(" ", record.MemberNames);
        static ClassRecord First(ClassRecord list)
            => (ClassRecord)((SZArrayRecord<SerializationRecord>)list.GetArrayRecord("_items")!).GetArray()[0]!;
    }

    [Fact]
    public void A_padded_payload_reads_back_as_it_was_written()
    {
        byte[] payload = ReplayFormat.Write(Sample());
        ReplayFile read = ReplayFormat.Read(ReplayFormat.Unpack(ReplayFormat.Pack([.. payload, 0, 0, 0])));
        Assert.Equal(payload, ReplayFormat.Write(read));
        Assert.Equal((Sample().date, "Ann"), (read.date, read.nickName));
        Assert.Equal([7, 5], read.gameStatesSections[0][0].scores);
    }

    [Theory]
    [InlineData(19, true)]
    [InlineData(20, false)]
    public void The_folder_keeps_twenty_files_and_loses_its_oldest(int files, bool oldestStays)
    {
        using TestGame game = new();
        for (int i = 0; i < files; i++)
        {
            SafeFile.Write($"{Folder}/{i}.Zanra", [], survivesPowerCut: false);
            File.SetCreationTimeUtc($"{Folder}/{i}.Zanra", new DateTime(2020, 1, i == 7 ? 1 : 2));
        }

        ReplayManager replays = new SceneObject("Replays").Add<ReplayManager>();
        replays.file = Sample();
        replays.SaveReplay();
        Assert.Equal((20, oldestStays), (Directory.GetFiles(Folder).Length, File.Exists($"{Folder}/7.Zanra")));
        string path = ZanraLobby2Game.Instance.replayFileName!;
        Assert.Matches(@"/Replays/\d{8}_\d{6}_MY\.Zanra$", path);

        replays.file = null;
        Assert.All([null, ".Zanra", "gone", "gone"], name => Assert.False(replays.LoadReplay(name)));
        Assert.True(replays.LoadReplay($"../elsewhere/{Path.GetFileNameWithoutExtension(path)}.old"));
    }

    [Theory]
    [InlineData(1, 102)]
    [InlineData(2, 45)]
    public void Whoever_wore_a_look_that_has_moved_since_still_wears_it(uint version, int model)
    {
        using TestGame game = new();
        ReplayFile old = Sample();
        (old.version, old.charEntryList[0].modelIndex) = (version, 45);
        SafeFile.Write($"{Folder}/old.Zanra", ReplayFormat.Pack(ReplayFormat.Write(old)));
        ReplayManager replays = new SceneObject("Replays").Add<ReplayManager>();

        replays.LoadReplay("old");

        Assert.Equal(model, replays.file?.charEntryList[0].modelIndex);
    }

    [Fact]
    public void What_the_player_has_kept_stays_when_the_folder_is_full()
    {
        using TestGame game = new();
        string[] kept = [.. Enumerable.Range(0, 20).Select(i => $"{Folder}/{i}.Zanra")];
        string other = $"{Folder}/other.Zanra";
        Array.ForEach([.. kept, other], path => SafeFile.Write(path, [], survivesPowerCut: false));
        Ko_GameReplay.SetReplaysList([.. kept.Select(path => new Ko_GameReplayData { replayPath = path })]);

        // A file is named after its second.
        FakeTimeProvider clock = new(DateTimeOffset.UtcNow);
        Calendar.Source = clock;
        ReplayManager replays = new SceneObject("Replays").Add<ReplayManager>();
        for (int match = 0; match < 25; match++)
        {
            clock.Advance(TimeSpan.FromMinutes(5));
            replays.file = Sample();
            replays.SaveReplay();
        }

        Assert.All(kept, path => Assert.True(File.Exists(path)));
        Assert.Equal((false, 21), (File.Exists(other), Directory.GetFiles(Folder).Length));
    }

    [Fact]
    public void Mutated_and_cut_files_are_read_or_refused()
    {
        byte[] payload = ReplayFormat.Write(Sample());
        byte[] packed = ReplayFormat.Pack(payload);
        Random dice = new(1);
        for (int round = 0; round < 600; round++)
        {
            byte[] damaged = round % 2 == 0 ? [.. payload] : [.. packed];
            BitConverter.GetBytes(round % 3 == 0 ? int.MaxValue - 99 : dice.Next(300))
                .CopyTo(damaged, dice.Next(damaged.Length - 4));
            damaged = round % 5 == 0 ? damaged[..dice.Next(damaged.Length)] : damaged;
            long before = GC.GetAllocatedBytesForCurrentThread();
            Exception? error = Record.Exception(
                () => ReplayFormat.Read(round % 2 == 0 ? damaged : ReplayFormat.Unpack(damaged)));
            Assert.True(error is null or InvalidDataException, $"{error}");
            Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 3L * ReplayFormat.Largest);
        }
    }

    [Theory]
    [InlineData("court", false)]
    [InlineData("body", false)]
    [InlineData("twins", false)]
    [InlineData("short", false)]
    [InlineData("no slices", true)]
    [InlineData("strangers", true)]
    public void A_record_that_makes_no_sense_is_played_or_left_but_never_waited_for(string fault, bool plays)
    {
        ReplayFile replay = Sample();
        ReplayFile.CharacterEntry player = replay.charEntryList[0];
        Action spoil = fault switch
        {
            "court" => () => replay.stageNum = 99,
            "body" => () => player.modelIndex = -1,
            "twins" => () => replay.charEntryList.Add(player),
            "short" => () => replay.highlightSections[0].endTime = 1.5f,
            "no slices" => player.statesSections.Clear,
            _ => () => (replay.highlightSections[0].charID, replay.ballStatesSections[0][0].charID) = (77, 77),
        };
        spoil();
        using TestGame game = Watch(ReplayFormat.Pack(ReplayFormat.Write(replay)));
        game.Run(plays ? 5 : 0);
        Assert.Equal(plays, GameManager.Instance is { onQuitGame: false });
    }

    internal static ReplayFile Sample()
    {
        CharacterState state = new()
        {
            behaviour = CharacterBehaviour.ID.CharacterMove,
            time = 2,
            position = new(1, 0, 5),
            motionstate = "Move",
        };
        return new ReplayFile
        {
            stageNum = 3,
            nickName = "Ann",
            date = new DateTime(2024, 1, 31, 18, 45, 2, DateTimeKind.Local),
            gameStatesSections = [[new() { behaviour = GameBehaviour.ID.Playing, scores = { 7, 5 } }]],
            ballStatesSections = [[new() { behaviour = BallBehaviour.ID.OWNED, charID = 1 }]],
            charEntryList = [new() { charID = 1, modelIndex = 2, nickName = "Ann", statesSections = [[state]] }],
            highlightSections = [new() { startTime = 1, endTime = 3, charID = 1, charState = state }],
        };
    }
}
