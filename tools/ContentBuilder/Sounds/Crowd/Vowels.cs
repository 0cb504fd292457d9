namespace Sideline.ContentBuilder.Sounds;

/// <summary>The ringing frequencies of the mouth for a few vowels (Peterson and Barney's averages for men).</summary>
internal static class Vowels
{
    private static readonly Dictionary<char, double[]> Table = new()
    {
        ['a'] = [730, 1090, 2440],
        ['e'] = [530, 1840, 2480],
        ['i'] = [270, 2290, 3010],
        ['o'] = [570, 840, 2410],
        ['u'] = [300, 870, 2240],
        ['y'] = [640, 1190, 2390],
    };

    public static int Count => Table.Count;

    public static double[] At(int index) => Table.Values.ElementAt(index);

    /// <summary>Between the vowels of a word such as "ua": 0 is the first, 1 the last.</summary>
    public static double Formant(string word, int formant, double part)
    {
        double place = Math.Clamp(part, 0, 1) * (word.Length - 1);
        int first = Math.Min((int)place, Math.Max(0, word.Length - 2));
        int second = Math.Min(first + 1, word.Length - 1);
        double between = place - first;
        return (1 - between) * Table[word[first]][formant] + between * Table[word[second]][formant];
    }
}
