using Coach;

if (args is not [("judge" or "watch") and string command, string first, string second, .. string[] rest]
    || !int.TryParse(rest.ElementAtOrDefault(0) ?? "3", out int size) || size is < 1 or > 3
    || !int.TryParse(rest.ElementAtOrDefault(1) ?? "200", out int matches))
{
    Console.Error.WriteLine("""
        Coach judge BRAIN BRAIN [PLAYERS-A-SIDE [MATCHES]]   plays many matches and prints both box scores
        Coach watch BRAIN BRAIN [PLAYERS-A-SIDE [SEED]]      tells one match, two lines a second
        Brains: easy, normal, hard (the trees), goals.
        """);
    return 2;
}

Sideline.Log.Written += (level, text) => (level == Sideline.LogLevel.Info ? TextWriter.Null : Console.Error).WriteLine(text);
try
{
    if (command == "watch")
    {
        Commentator.Tell(new Brain(first), new Brain(second), size, seed: (ulong)matches, Console.Out);
        return 0;
    }

    (BoxScore one, BoxScore other) = Judge.Compare(new Brain(first), new Brain(second), size, matches);
    Console.WriteLine($"{first}: {one}\n{second}: {other}");
    return 0;
}
catch (Exception error) when (error is FormatException or InvalidOperationException or IOException)
{
    Console.Error.WriteLine($"{error.Message}\n{error.InnerException}");
    return 1;
}
