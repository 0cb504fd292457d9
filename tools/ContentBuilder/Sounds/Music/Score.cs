
namespace Sideline.ContentBuilder.Sounds;

/// <summary>One moment of one track: the notes (none for a drum), when, how long and how hard.</summary>
internal sealed record Moment(int[] Notes, double Start, double Hold, double Strength);

/// <summary>
/// Turns lines of signs into moments. "." rests, "-" holds on. Drums and chords: X hard, x normal, o soft.
/// Bass: steps of the chord, and "&lt;" leads from a half tone below into the next chord. Lead: steps of the scale.
/// </summary>
internal static class Score
{
    public static List<Moment> Write(Song song, Track track)
    {
        List<Moment> moments = new();
        int firstStep = 0;
        for (int place = 0; place < song.Order.Count; place++)
        {
            Section section = song.Order[place];
            Section next = song.Order[(place + 1) % song.Order.Count];
            if (section.Lines.TryGetValue(track.Name, out string? line) && line.Length > 0)
            {
                AddSection(song, track, section, next, line, firstStep, moments);
            }

            firstStep += section.Bars * Song.StepsPerBar;
        }

        return moments;
    }

    private static void AddSection(
        Song song, Track track, Section section, Section next, string line, int firstStep, List<Moment> moments)
    {
        int steps = section.Bars * Song.StepsPerBar;
        for (int step = 0; step < steps; step++)
        {
            char sign = line[step % line.Length];
            if (sign is '.' or '-')
            {
                continue;
            }

            int length = 1;
            while (step + length < steps && line[(step + length) % line.Length] == '-')
            {
                length++;
            }

            int chordIndex = step * section.Chords.Length / steps;
            Chord chord = Chord.Read(section.Chords[chordIndex]);
            Chord coming =
                Chord.Read(chordIndex + 1 < section.Chords.Length ? section.Chords[chordIndex + 1] : next.Chords[0]);
            double start = Time(song, firstStep + step);
            double hold = Time(song, firstStep + step + length) - start;
            moments.Add(new Moment(Pick(song, track, sign, chord, coming), start, 0.92 * hold, Strength(sign)));
        }
    }

    private static double Time(Song song, int step)
    {
        double late = step % 2 == 1 ? 2 * song.Swing / 100 - 1 : 0;
        return (step + late) * song.StepSeconds;
    }

    private static double Strength(char sign) => sign switch
    {
        'X' => 1,
        'o' => 0.4,
        _ => 0.75,
    };

    private static int[] Pick(Song song, Track track, char sign, Chord chord, Chord coming)
    {
        int lowest = Notes.TryRead(track.Settings.Text("low", "C3"), out int midi) ? midi : 48;
        return track.Role switch
        {
            Role.Drum => [],
            Role.Chord => chord.Voicing(lowest).ToArray(),
            Role.Bass when sign == '<' => [Chord.Above(lowest, coming.Root) - 1],
            Role.Bass => [chord.Degree(sign - '0', lowest)],
            _ => [Scale.Note(sign - '0', Chord.Above(lowest, Notes.PitchClass(song.Key)))],
        };
    }
}
