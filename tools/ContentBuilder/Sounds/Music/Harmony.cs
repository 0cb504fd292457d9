
namespace Sideline.ContentBuilder.Sounds;

/// <summary>A chord such as "Dm9" or "A7#9": its root and the notes above it, in half tones.</summary>
internal sealed record Chord(int Root, int[] Tones)
{
    /// <summary>
    /// Third, fifth, seventh, then the colour notes. The bass plays the root, so keys may leave it out.
    /// </summary>
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [4, 7, 12],
        ["m"] = [3, 7, 12],
        ["7"] = [4, 7, 10, 12],
        ["m7"] = [3, 7, 10, 12],
        ["maj7"] = [4, 7, 11, 12],
        ["9"] = [4, 7, 10, 14],
        ["m9"] = [3, 7, 10, 14],
        ["maj9"] = [4, 7, 11, 14],
        ["13"] = [4, 10, 14, 21],
        ["7#9"] = [4, 7, 10, 15],
        ["m11"] = [3, 10, 14, 17],
        ["sus"] = [5, 7, 10, 14],
    };

    public static Chord Read(string text)
    {
        int letters = text.Length > 1 && (text[1] is 'b' or '#') ? 2 : 1;
        return new Chord(Notes.PitchClass(text[..letters]), Kinds[text[letters..]]);
    }

    /// <summary>
    /// All notes within the octave above a lowest note, so that hands hardly move between chords.
    /// A colour note that would rub against a neighbour, a half tone away, moves up an octave.
    /// </summary>
    public IReadOnlyList<int> Voicing(int lowest)
    {
        List<int> notes = new();
        foreach (int tone in Tones)
        {
            int note = Above(lowest, Root + tone);
            if (notes.Any(other => Math.Abs(other - note) == 1))
            {
                note += 12;
            }

            if (!notes.Contains(note))
            {
                notes.Add(note);
            }
        }

        return notes;
    }

    /// <summary>A bass note: 1 the root, 3, 5 and 7 as the chord has them, 8 the octave.</summary>
    public int Degree(int degree, int lowest)
    {
        int root = Above(lowest, Root);
        return root + degree switch
        {
            2 => 2,
            3 => Tones[0] is 3 or 4 ? Tones[0] : 5,
            4 => 5,
            5 => 7,
            6 => 9,
            7 => Tones.Contains(11) ? 11 : 10,
            8 => 12,
            _ => 0,
        };
    }

    public static int Above(int lowest, int note) => lowest + (((note - lowest) % 12) + 12) % 12;
}

/// <summary>The five-note minor scale: every step of it suits every chord of these songs.</summary>
internal static class Scale
{
    private static readonly int[] Steps = [0, 3, 5, 7, 10];

    public static int Note(int step, int keyNote)
    {
        int index = step - 1;
        return keyNote + 12 * (index / Steps.Length) + Steps[index % Steps.Length];
    }
}
