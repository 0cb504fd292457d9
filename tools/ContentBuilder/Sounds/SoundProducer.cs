using Zanra;

namespace Sideline.ContentBuilder.Sounds;

/// <summary>Synthesises every sound and song from its text, and puts each where the game looks for its kind.</summary>
internal sealed class SoundProducer : IProducer
{
    private const string Home = "Sounds/";
    private const string Match = SoundManager.EffectFolder + "/";
    private const string Surroundings = SoundManager.ExtraFolder + "/";
    private const string Music = "Assets/ZanraGame/Res/BGM/";
    private const string Announcer = MCU.Folder + "/";
    private const string FrontEnd = "Assets/ZanraShare/Res/Sounds/";

    /// <summary>Where the groups of the patch files go; what is not here are court sounds.</summary>
    private static readonly Dictionary<string, string> s_folders = new()
    {
        ["announcer"] = Announcer,
        ["crowd"] = Surroundings,
        ["interface"] = FrontEnd,
    };

    /// <summary>
    /// Songs are for the match, but for those of the lobby, of which one also plays while a match loads. The title's is asked
    /// for by its further name alone.
    /// </summary>
    private static readonly Dictionary<string, string[]> s_songFolders = new()
    {
        ["corner_shop"] = [FrontEnd],
        ["gate_opens"] = [],
        ["lobby_groove"] = [FrontEnd, Surroundings],
    };

    /// <summary>
    /// The further names by which the front end asks for a song, or for the first variant of a sound. In that of a cry
    /// {0} is who utters it.
    /// </summary>
    private static readonly Dictionary<string, string[]> s_frontEndNames = new()
    {
        ["gate_opens"] = ["Lobby_BG1"],
        ["open_1"] = ["TipSound_WinOpen", "03PanelOpen", "PanelOpen", "SceneOpen"],
        ["close_1"] = ["04PanelClose", "PanelClose"],
        ["tap_1"] = ["12ButtonClick2"],
        ["confirm_1"] = ["05ButtonClickOK"],
        ["reward_1"] = ["MatchSuccess"],
        ["cancel_1"] = ["06ButtonClickCancel"],
        ["here_1"] = ["{0}_here_1"],
        ["joy_1"] = ["{0}_joy_1"],
        ["joy_2"] = ["{0}_joy_2"],
        ["joy_3"] = ["{0}_joy_3"],
    };

    /// <inheritdoc/>
    public string Version => $"{Flite.Program?.Length}";

    /// <summary>
    /// The paths of all clips of these files without their endings, also of those that cannot be spoken here.
    /// </summary>
    public static IEnumerable<string> ClipsOf(IReadOnlyList<SourceFile> files)
    {
        PatchBook book = PatchBook.Read(files.Where(IsPatch));
        IEnumerable<string> sounds =
            from patch in book.Patches.Values
            from speaker in SpeakersOf(patch, book)
            from name in patch.ClipNames
            select FolderOf(patch, speaker) + name;
        return sounds.Concat(
            s_songFolders.SelectMany(song => song.Value.Select(folder => folder + song.Key)));
    }

    /// <inheritdoc/>
    public bool Takes(string path) => path.StartsWith(Home, StringComparison.Ordinal);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files)
    {
        PatchBook book = PatchBook.Read(files.Where(IsPatch));
        foreach (SourceFile song in files.Where(file => file.Path.EndsWith(".song", StringComparison.Ordinal)))
        {
            yield return new Job(
                $"song-{Path.GetFileNameWithoutExtension(song.Path)}",
                [song, .. book.InputsOf(InstrumentsOf(song))],
                () => Play(song, book));
        }

        bool canSpeak = Flite.Program is not null;
        if (!canSpeak && book.Patches.Values.Any(patch => patch.IsSpoken))
        {
            Console.Error.WriteLine("warning: flite is not installed, so the announcer's lines are left out.");
        }

        foreach (Patch patch in book.Patches.Values
            .Where(patch => book.Groups[patch.Group].IsExported && (canSpeak || !patch.IsSpoken)))
        {
            yield return new Job($"sound-{patch.Name}", [.. book.InputsOf([patch.Name])], () => Play(patch, book));
        }
    }

    private static IEnumerable<string> InstrumentsOf(SourceFile song)
    {
        try
        {
            return SongReader.Read(song).Tracks.Select(track => track.Patch);
        }
        catch (MistakeException)
        {
            // Its job will say so.
            return [];
        }
    }

    private static bool IsPatch(SourceFile file) => file.Path.EndsWith(".patch", StringComparison.Ordinal);

    private static IEnumerable<Step?> SpeakersOf(Patch patch, PatchBook book)
        => book.Groups[patch.Group] is { IsExported: true } group ? group.Speakers.DefaultIfEmpty() : [];

    private static string FolderOf(Patch patch, Step? speaker) => speaker is null
        ? s_folders.GetValueOrDefault(patch.Group, Match)
        : $"{SoundManager.VoiceFolder}{speaker.Values[0]}/";

    private static Production Play(Patch patch, PatchBook book)
    {
        Production made = new();
        PatchPlayer player = new(book);
        int every = book.Groups[patch.Group].IsSpeech ? Sound.Rate / Flite.Rate : 1;
        foreach (Step? speaker in SpeakersOf(patch, book))
        {
            foreach ((int index, string name) in patch.ClipNames.Index())
            {
                Sound sound = player.Finish(patch, index + 1, speaker);
                made.Assets.Add(Pack(FolderOf(patch, speaker), name, sound, every));
                made.Assets.AddRange(ForFrontEnd(name, sound, speaker?.Values[0], every));
            }
        }

        return made;
    }

    private static Production Play(SourceFile file, PatchBook book)
    {
        Production made = new();
        try
        {
            Song song = SongReader.Read(file);
            Sound sound = new SongPlayer(new PatchPlayer(book), book).Play(song);
            made.Assets.AddRange(
                s_songFolders.GetValueOrDefault(song.Name, [Music]).Select(folder => Pack(folder, song.Name, sound)));
            made.Assets.AddRange(ForFrontEnd(song.Name, sound));
        }
        catch (MistakeException error)
        {
            made.Mistakes.Add(error.Mistake);
        }

        return made;
    }

    private static IEnumerable<BundleItem> ForFrontEnd(string name, Sound sound, string? speaker = null, int every = 1)
        => s_frontEndNames.GetValueOrDefault(name, []).Select(
            other => Pack(FrontEnd, string.Format(null, other, speaker), sound, every));

    private static BundleItem Pack(string folder, string name, Sound sound, int every = 1)
    {
        // The front end asks for its sounds by this ending, whatever is inside.
        string ending = folder == FrontEnd ? ".ogg" : ".wav";
        byte[] clip = SoundClip.Pack(".wav", (double)sound.Length / Sound.Rate, WaveFile.Write(sound, every));
        return new BundleItem($"{folder}{name}{ending}", SoundClip.AssetKind, clip);
    }
}
