
/*
 * Parses a song line by line, choosing by the first word. The "song" line must come first, and
 * tracks and sections must stand above the lines that use them. A line with no known first word is
 * a track's signs and goes to the section read last. Mistakes in signs, or a missing "song", are
 * reported with path and line number.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>Reads a song from its text file.</summary>
internal static class SongReader
{
    public static Song Read(SourceFile file)
    {
        Song? song = null;
        Section? section = null;
        int number = 0;
        foreach (string raw in Lines.Of(file))
        {
            number++;
            // A comment needs a space after its "#", so a chord such as "A7#9" survives.
            string line = raw.Split("# ")[0].Trim();
            if (line.Length == 0)
            {
                continue;
            }

            string[] parts = line.Split('|', StringSplitOptions.TrimEntries);
            string word = line.Split(' ', 2)[0];
            if (word == "song")
            {
                Step settings = Step.Read(line);
                song = new Song(settings.Values[0], settings);
            }
            else if (song is null)
            {
                throw new MistakeException(new Mistake(file.Path, number, 1, $"A song must start with \"song\"."));
            }
            else if (word == "track")
            {
                song.Tracks.Add(ReadTrack(parts));
            }
            else if (word == "mix")
            {
                song.Mix.AddRange(parts.Skip(1).Select(Step.Read));
            }
            else if (word == "section")
            {
                section = ReadSection(Step.Read(line), song);
                song.Sections.Add(section.Name, section);
            }
            else if (word == "play")
            {
                // Looks names up at once, so a section must be defined before it is played. A name
                // may appear repeatedly, and further "play" lines add to the order.
                song.Order.AddRange(Step.Read(line).Values.Select(name => song.Sections[name]));
            }
            else
            {
                string[] pair = line.Split(':', 2);
                // Spaces and bars only help the eye. An empty line passes the check below, since 0
                // is a multiple of 16, and Score then skips the track.
                string signs = pair[1].Replace(" ", "").Replace("|", "");
                // Signs need whole bars but not the full section: 16 signs in a four-bar section
                // are repeated four times by Score.
                if (signs.Length % Song.StepsPerBar != 0 || song.Tracks.All(track => track.Name != pair[0]))
                {
                    throw new MistakeException(new Mistake(file.Path, number, 1,
                        $"{song.Name}, {section?.Name}: no such track, or not 16 signs a bar: \"{line}\"."));
                }

                section!.Lines[pair[0]] = signs;
            }
        }

        return song!;
    }

    private static Track ReadTrack(string[] parts)
    {
        // Before the first "|" stand name, role and patch, in that order; each later part is one
        // effect.
        Step settings = Step.Read(parts[0]);
        Role role = Enum.Parse<Role>(settings.Values[1], ignoreCase: true);
        List<Step> effects = parts.Skip(1).Select(Step.Read).ToList();
        return new Track(settings.Values[0], role, settings.Values[2], settings, effects);
    }

    /// <summary>"from=groove" starts with the lines of another section; an empty line then silences a track.</summary>
    private static Section ReadSection(Step settings, Song song)
    {
        string name = settings.Values[0];
        Section? model = settings.Options.TryGetValue("from", out string? from) ? song.Sections[from] : null;
        // Chords and bars come from the model unless given, so a section without "from" must name
        // both.
        string[] chords = settings.Options.TryGetValue("chords", out string? text) ? text.Split(',') : model!.Chords;
        int bars = settings.Options.TryGetValue("bars", out string? count) ? int.Parse(count) : model!.Bars;
        // A copy, so that signs written for the new section don't change the model.
        Dictionary<string, string> lines = model is null ? [] : new Dictionary<string, string>(model.Lines);
        return new Section(name, bars, chords, lines);
    }
}
