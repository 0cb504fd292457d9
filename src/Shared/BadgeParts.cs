/// <summary>
/// The badge of a club: the numbers of its background, board and mark with underscores between them, such as "3_5_12". The
/// pictures are in content/Drawings/clubs.txt.
/// </summary>
internal static class BadgeParts
{
    /// <summary>How many there are of each.</summary>
    public static readonly int[] Counts = [12, 8, 20];

    /// <summary>Whether a text is a badge whose pictures all exist.</summary>
    public static bool Exist(string badge)
    {
        string[] parts = badge.Split('_');
        return parts.Length == Counts.Length
            && parts.Zip(Counts).All(part => Enumerable.Range(1, part.Second).Any(number => $"{number}" == part.First));
    }
}
