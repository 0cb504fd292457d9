/*
 * Reads a recipe into a StatePlan: the standing clip, a row of clips for each of four directions,
 * and the optional "over" and "watches". Lines may come in any order, and the check for missing
 * clips waits until the end. Each move named must exist and be readable.
 */
namespace Sideline.ContentBuilder;

/// <summary>A .strides file: the clips that a walking and running state mixes.</summary>
internal static class StrideRecipe
{
    public const string Ending = ".strides";

    private static readonly string[] s_rows = ["forward", "backward", "left", "right"];

    public static StatePlan Read(SourceFile file, MoveFolder moves)
    {
        // The plan gets this array before it is filled, so the lines below must put rows into it
        // and not replace it.
        string[][] rows = [[], [], [], []];
        StatePlan plan = new(Path.GetFileNameWithoutExtension(file.Path), "") { Rows = rows };
        foreach (TextLine line in TextLine.ReadAll(file))
        {
            int row = Array.IndexOf(s_rows, line.Key);
            if (row >= 0)
            {
                // A second line for the same direction replaces the first. One without names
                // leaves the row empty, which the last check refuses.
                rows[row] = [.. Enumerable.Range(1, line.Count - 1).Select(word => NameAt(line, word, moves))];
            }
            else if (line.Key == "standing")
            {
                plan = plan with { Clip = NameAt(line, 1, moves), Beat = line.Count > 2 ? line.Word(2) : null };
            }
            else if (line.Key == "over")
            {
                plan = plan with { Over = NameAt(line, 1, moves) };
            }
            else if (line.Key == "watches")
            {
                plan = plan with { Watches = true };
            }
            else
            {
                throw line.Unknown(0, s_rows.Concat(["standing", "over", "watches"]));
            }
        }

        return plan.Clip.Length > 0 && rows.All(row => row.Length > 0)
            ? plan
            : throw new MistakeException(new Mistake(
                file.Path, 1, 1, $"A state that walks needs clips for standing, {string.Join(", ", s_rows)}."));
    }

    /// <summary>
    /// The move read is dropped: reading it only makes an unknown or faulty move fail at the line
    /// that names it. MoveProducer counts on this when it looks names up in Files.
    /// </summary>
    private static string NameAt(TextLine line, int word, MoveFolder moves)
    {
        moves.Read(line, word);
        return line.Word(word);
    }
}
