namespace BackEnd;

/// <summary>The files that the build has put into the program.</summary>
internal static class Embedded
{
    public static IEnumerable<string> NamesIn(string folder) => typeof(Embedded).Assembly.GetManifestResourceNames()
        .Where(name => name.StartsWith($"{folder}/", StringComparison.Ordinal))
        .Order(StringComparer.Ordinal);

    public static string Text(string name)
    {
        using StreamReader reader = new(typeof(Embedded).Assembly.GetManifestResourceStream(name)
            ?? throw new FileNotFoundException($"The back end was built without \"{name}\"."));
        return reader.ReadToEnd();
    }
}
