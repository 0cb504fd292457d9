namespace Sideline.ContentBuilder.Sounds;

internal static class Notes
{
    private const string Letters = "C D EF G A B";

    public static double Hertz(double midi) => 440 * Math.Pow(2, (midi - 69) / 12);

    /// <summary>Reads names such as C4, F#3 or Bb2 as MIDI numbers.</summary>
    public static bool TryRead(string text, out int midi)
    {
        midi = 0;
        if (text.Length < 2 || text[0] == ' ' || !Letters.Contains(text[0])
            || !int.TryParse(text[^1..], out int octave))
        {
            return false;
        }

        midi = 12 * (octave + 1) + PitchClass(text[..^1]);
        return true;
    }

    /// <summary>Reads C, F# or Bb as 0 to 11.</summary>
    public static int PitchClass(string name)
    {
        int pitch = Letters.IndexOf(name[0]);
        if (name.Contains('#'))
        {
            pitch++;
        }

        if (name[1..].Contains('b'))
        {
            pitch--;
        }

        return (pitch + 12) % 12;
    }
}
