namespace Sideline.ContentBuilder.Sounds;

/// <summary>Synthesises every sound and song from its text, and puts each where the game looks for its kind.</summary>
internal sealed class SoundProducer : IProducer
{
    private const string Home = "Sounds/";
    private const string Match = "Assets/ZanraGame/Res/SoundEffects/";
    private const string Surroundings = Match + "Etc/";
    private const string Music = "Assets/ZanraGame/Res/BGM/";
    private const string Announcer = "Assets/ZanraCharacterSystem/Res/AudioClip/MCU/";
    private const string FrontEnd = "Assets/ZanraShare/Res/Sounds/";

    /// <summary>Where the groups of the patch files go; what is not here are court sounds.</summary>
    private static readonly Dictionary<string, string> s_folders = new()
    {
        ["announcer"] = Announcer,
        ["stingers"] = Announcer,
        ["crowd"] = Surroundings,
        ["interface"] = FrontEnd,
    };

    /// <summary>Songs are for the match, but for the one of the lobby, which also plays while a match loads.</summary>
    private static readonly Dictionary<string, string[]> s_songFolders = new()
    {
        ["lobby_groove"] = [FrontEnd, Surroundings],
    };

    /// <summary>
    /// The further names by which the front end asks for a song, or for the first variant of a sound.
    /// </summary>
    private static readonly Dictionary<string, string[]> s_frontEndNames = new()
    {
        ["lobby_groove"] = ["Lobby_BG1"],
        ["open_1"] = ["TipSound_WinOpen", "03PanelOpen"],
        ["close_1"] = ["04PanelClose"],
        ["confirm_1"] = ["05ButtonClickOK"],
        ["reward_1"] = ["MatchSuccess"],
        ["cancel_1"] = ["06ButtonClickCancel"],
    };

    /// <inheritdoc/>
    public bool Takes(string path) => path.StartsWith(Home, StringComparison.Ordinal);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files)
    {
        SourceFile[] patches = [.. files.Where(file => file.Path.EndsWith(".patch", StringComparison.Ordinal))];
        PatchBook book = PatchBook.Read(patches);
        foreach (SourceFile song in files.Where(file => file.Path.EndsWith(".song", StringComparison.Ordinal)))
        {
            yield return new Job(
                $"song-{Path.GetFileNameWithoutExtension(song.Path)}", [song, .. patches], () => Play(song, book));
        }

        foreach (Patch patch in book.Patches.Values.Where(patch => book.Groups[patch.Group].IsExported))
        {
            yield return new Job($"sound-{patch.Name}", patches, () => Play(patch, book));
        }
    }

    private static Production Play(Patch patch, PatchBook book)
    {
        Production made = new();
        PatchPlayer player = new(book);
        string folder = s_folders.GetValueOrDefault(patch.Group, Match);
        for (int variant = 1; variant <= patch.Variants; variant++)
        {
            string name = patch.Variants > 1 ? $"{patch.Name}_{variant}" : patch.Name;
            Sound sound = player.Finish(patch, variant);
            made.Assets.Add(Pack(folder, name, sound));
            made.Assets.AddRange(ForFrontEnd(name, sound));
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

    private static IEnumerable<BundleItem> ForFrontEnd(string name, Sound sound)
        => s_frontEndNames.GetValueOrDefault(name, []).Select(other => Pack(FrontEnd, other, sound));

    private static BundleItem Pack(string folder, string name, Sound sound)
    {
        // The front end asks for its sounds by this ending, whatever is inside.
        string ending = folder == FrontEnd ? ".ogg" : ".wav";
        byte[] clip = SoundClip.Pack(".wav", (double)sound.Length / Sound.Rate, WaveFile.Write(sound));
        return new BundleItem($"{folder}{name}{ending}", SoundClip.AssetKind, clip);
    }
}
