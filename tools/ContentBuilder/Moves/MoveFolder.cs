namespace Sideline.ContentBuilder;

/// <summary>The written moves by name, wherever in the folder they lie.</summary>
internal sealed class MoveFolder
{
    public const string Ending = ".move";

    private readonly Dictionary<string, SourceFile> _files = [];

    public MoveFolder(IEnumerable<SourceFile> files)
    {
        foreach (SourceFile file in files.Where(file => file.Path.EndsWith(Ending, StringComparison.Ordinal)))
        {
            string name = NameOf(file);
            if (!_files.TryAdd(name, file))
            {
                throw new MistakeException(
                    new Mistake(file.Path, 1, 1, $"\"{name}\" is also written in {_files[name].Path}."));
            }
        }
    }

    public IReadOnlyDictionary<string, SourceFile> Files => _files;

    public static string NameOf(SourceFile file) => Path.GetFileNameWithoutExtension(file.Path);

    /// <summary>The move that a line refers to with one of its words.</summary>
    public Move Read(TextLine line, int word) => _files.TryGetValue(line.Word(word), out SourceFile? file)
        ? MoveReader.Read(file, this)
        : throw line.Error(
            $"There is no move \"{line.Word(word)}\".{Spelling.Suggest(line.Word(word), _files.Keys)}", word);

    /// <summary>A move's file and those that it takes something over from.</summary>
    public IReadOnlyCollection<SourceFile> InputsOf(string name)
    {
        List<SourceFile> inputs = [];
        string? next = name;
        while (next is not null && _files.TryGetValue(next, out SourceFile? file) && !inputs.Contains(file))
        {
            inputs.Add(file);
            next = TextLine.ReadAll(file).FirstOrDefault(line => MoveReader.TakesOver(line.Key))?.Word(1);
        }

        return inputs;
    }
}
