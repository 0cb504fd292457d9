namespace Sideline.ContentBuilder.Sounds;

/// <summary>
/// What all sounds of one kind share: their loudness, and whether they are mono (placed in the scene by the game).
/// </summary>
internal sealed record Group(string Name, double Loudness, bool IsMono, bool IsExported)
{
    /// <summary>Whether it is stored at a third of the rate, which holds all there is of a voice.</summary>
    public bool IsSpeech { get; init; }

    /// <summary>Who says its sounds, such as "speaker man_a pitch=C3 mouth=1"; each gets a folder with all.</summary>
    public List<Step> Speakers { get; } = [];

    /// <summary>As it is written.</summary>
    public List<string> Lines { get; } = [];
}

/// <summary>All patches, read from their text files.</summary>
internal sealed class PatchBook
{
    public Dictionary<string, Group> Groups { get; } = [];

    public Dictionary<string, Patch> Patches { get; } = [];

    public static PatchBook Read(IEnumerable<SourceFile> files)
    {
        PatchBook book = new();
        foreach (SourceFile file in files)
        {
            book.ReadFile(file);
        }

        return book;
    }

    /// <summary>
    /// What the sounds of some patches depend on: they and all that they play. What else stands in their files doesn't
    /// matter to them.
    /// </summary>
    public IEnumerable<SourceFile> InputsOf(IEnumerable<string> names)
    {
        Stack<string> open = new(names);
        SortedDictionary<string, Patch> played = new(StringComparer.Ordinal);
        while (open.TryPop(out string? name))
        {
            // Whoever plays what is missing fails when it is his turn.
            if (Patches.TryGetValue(name, out Patch? patch) && played.TryAdd(name, patch))
            {
                patch.Layers.Select(layer => layer.Steps[0]).Where(step => step is { Name: "play", Values.Count: > 0 })
                    .ToList().ForEach(step => open.Push(step.Values[0]));
            }
        }

        return played.Values.Select(patch => new SourceFile(
            $"{patch.File.Path}/{patch.Name}",
            hash: string.Join('\n', [.. Groups[patch.Group].Lines, .. patch.Lines]),
            read: () => patch.File.Bytes));
    }

    private void ReadFile(SourceFile file)
    {
        string group = "";
        Patch? patch = null;
        int number = 0;
        foreach (string raw in Lines.Of(file))
        {
            number++;
            string line = raw.Split("# ")[0].Trim();
            if (line.Length == 0)
            {
                continue;
            }

            if (line.StartsWith("group ", StringComparison.Ordinal))
            {
                group = AddGroup(Step.Read(line));
                Groups[group].Lines.Add(line);
            }
            else if (line.StartsWith("speaker ", StringComparison.Ordinal) && group.Length > 0)
            {
                Groups[group].Speakers.Add(Step.Read(line));
                Groups[group].Lines.Add(line);
            }
            else if (line.StartsWith("sound ", StringComparison.Ordinal))
            {
                Step settings = Step.Read(line);
                patch = new Patch(group, settings.Values[0], settings, file) { Lines = { line } };
                Patches.Add(patch.Name, patch);
            }
            else if (patch is not null && line.Contains(':'))
            {
                patch.Layers.Add(ReadLayer(line));
                patch.Lines.Add(line);
            }
            else
            {
                throw new MistakeException(new Mistake(file.Path, number, 1, $"cannot read \"{line}\"."));
            }
        }
    }

    private string AddGroup(Step settings)
    {
        string name = settings.Values[0];
        double loudness = settings.Number("lufs", -20);
        bool isMono = settings.Values.Contains("mono");
        bool isExported = !settings.Values.Contains("parts");
        Groups[name] = new Group(name, loudness, isMono, isExported) { IsSpeech = settings.Values.Contains("speech") };
        return name;
    }

    private static Layer ReadLayer(string line)
    {
        int colon = line.IndexOf(':');
        string name = line[..colon].Trim();
        string[] steps =
            line[(colon + 1)..].Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        return new Layer(name, steps.Select(Step.Read).ToList());
    }
}
