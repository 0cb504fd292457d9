
/*
 * Plays another patch at a list of start times, for one or several people, and adds it all into
 * one mix. Starts lays out the beats; each person then throws dice for place, distance, timing,
 * speed and seed before playing them. The throws come from the caller's voice, so adding, dropping
 * or reordering one changes everything that follows.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>
/// The "play" step: other patches, once or many times. "play bell notes=C5,E5 every=0.1" is a tune;
/// "play clap times=8 every=0.5 people=30 loose=0.02 width=0.8" is thirty people clapping eight times, nearly together.
/// "pace=12" lets everyone keep their own speed, up to 12 % apart, as in applause.
/// </summary>
internal static class Repeater
{
    public static Sound Play(Knobs knobs, PatchPlayer player, PatchBook book)
    {
        if (knobs.Step.Name != "play")
        {
            throw new FormatException($"Unknown source \"{knobs.Step.Name}\"");
        }

        Patch patch = book.Patches[knobs.Step.Values[0]];
        double[] starts = Starts(knobs);
        string[] notes = knobs.List("notes");
        string[] levels = knobs.List("levels");
        int people = (int)knobs.Number("people", 1);
        double loose = knobs.Number("loose", 0);
        double width = knobs.Number("width", 0);
        double vary = knobs.Number("vary", 0);
        double pace = knobs.Number("pace", 0) / 100;
        Dice dice = knobs.Voice.Dice;
        Sound mix = new(knobs.Voice.Length);
        for (int person = 0; person < people; person++)
        {
            double pan = width * dice.Either();
            double distance = vary * dice.Either();
            double habit = loose * dice.Bell();
            double speed = 1 + pace * dice.Either();
            var seed = (int)(dice.Unit() * 1e6);
            Sound? same = null;
            for (int beat = 0; beat < starts.Length; beat++)
            {
                // A person in a crowd is rendered once and reused for each beat, which saves work.
                // A lone player, or one with notes, is rendered anew with seed + beat, so repeats
                // differ.
                if (same is null || notes.Length > 0 || people == 1)
                {
                    Voice voice = new(new Dice(patch.Name, seed + beat), Sound.Samples(patch.Seconds));
                    same = player.Play(
                        patch, notes.Length == 0 ? voice : voice with { Hertz = Hertz(notes[beat % notes.Length]) });
                }

                // With pace=12 a beat at 4 s lands between 3.52 and 4.48 s. The habit shifts all
                // beats of a person alike, while the last term differs per beat; a start before 0
                // is moved to 0 below.
                double start = speed * starts[beat] + habit + 0.5 * loose * dice.Bell();
                double level = levels.Length == 0 ? 0 : Numbers.Read(levels[beat % levels.Length]);
                mix.Add(same, Sound.Samples(Math.Max(0, start)), Sound.Gain(level + distance), pan);
            }
        }

        // Unrelated sounds add up by power, so thirty people are divided by about 5.5, not by 30.
        mix.Scale(1 / Math.Sqrt(people));
        return mix;
    }

    private static double Hertz(string note)
    {
        return Notes.TryRead(note, out int midi) ? Notes.Hertz(midi) : Numbers.Read(note);
    }

    private static double[] Starts(Knobs knobs)
    {
        string[] written = knobs.List("at");
        if (written.Length > 0)
        {
            return written.Select(Numbers.Read).ToArray();
        }

        int notes = knobs.List("notes").Length;
        // One beat per note unless "times" is given, and at least one. Written "at" times win over
        // both "times" and "every".
        var times = (int)knobs.Number("times", Math.Max(1, notes));
        double every = knobs.Number("every", 0);
        return Enumerable.Range(0, times).Select(beat => beat * every).ToArray();
    }
}
