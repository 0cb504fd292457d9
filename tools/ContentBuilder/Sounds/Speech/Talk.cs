
/*
 * Renders a line of phones as sound. Speak lays the phones out in time with Shaped and Ends, then
 * asks At every 32 samples for the blend of phones at that moment. Sawtooth buzz and breath noise
 * pass through a Mouth, while hiss takes its own filter and is added afterwards.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>
/// A talk-box: an instrument whose sound is shaped by a speaking mouth. "talk th-r-ii notes=E3,B3 bend=6 pace=1".
/// One note sounds like a voice, a chord like a funk keyboard.
/// </summary>
internal static class Talk
{
    private const double Glide = 0.045;
    private const double Switch = 0.008;
    private const double LetGo = 0.07;

    public static Sound Speak(Knobs knobs)
    {
        List<Phone> phones = Shaped(Phones.Read(knobs.Step.Values[0]));
        double pace = knobs.Number("pace", 1);
        double bend = knobs.Number("bend", 4) / 100;
        double breathiness = knobs.Number("breath", 1);
        // Only the value of each note's curve at time 0 is used; without notes a single 110 stands
        // in.
        double[] notes = knobs.List("notes").Select(note => Curve.Read(note, knobs.Voice).At(0)).DefaultIfEmpty(110)
            .ToArray();
        Oscillator[] strings = notes.Select(_ => new Oscillator(knobs.Voice.Dice.Unit())).ToArray();
        double[] ends = Ends(phones, pace);
        Mouth mouth = new();
        StateFilter teeth = new();
        Sound sound = new(Math.Min(knobs.Voice.Length, Sound.Samples(ends[^1] + 0.05)));
        Phone moment = new(0, [500, 1500, 2500], 0);
        for (int index = 0; index < sound.Length; index++)
        {
            double seconds = index / (double)Sound.Rate;
            // Index 0 passes this test, so the mouth and teeth are set before the first sample and
            // the placeholder moment is never heard.
            if (index % 32 == 0)
            {
                moment = At(phones, ends, seconds);
                mouth.Shape([.. moment.Shape!.Select(hertz => hertz * knobs.Voice.Mouth)]);
                teeth.Tune(moment.HissHertz, moment.HissSharpness);
            }

            double part = seconds / ends[^1];
            // The pitch falls along a parabola: with the default bend of 4 the factor is 1.04 at
            // the start, 1 at about 58% of the line and 0.92 at its end.
            double tune = 1 + bend * (1 - 3 * part * part);
            double buzz = strings.Select((oscillator, note) => oscillator.Next(Wave.Saw, tune * notes[note])).Sum()
                / Math.Sqrt(notes.Length);
            double noise = knobs.Voice.Dice.Either();
            teeth.Push(noise);
            // Fades the buzz alone over the last 70 ms; breath and hiss keep their level until At
            // silences them.
            double open = Math.Clamp((ends[^1] - seconds) / LetGo, 0, 1);
            double voiced = mouth.Next(open * moment.Voice * buzz + breathiness * moment.Breath * noise);
            sound.Channels[0][index] = (float)(voiced + breathiness * moment.Hiss * teeth.Band);
        }

        return sound;
    }

    /// <summary>
    /// Gives sounds without a mouth shape the shape of the next one that has it, or else of the last.
    /// </summary>
    private static List<Phone> Shaped(List<Phone> phones)
    {
        // At least one phone must have a shape, or Last throws: "s-t" alone fails, while in "ii-s"
        // the s borrows the shape of ii.
        double[] last = phones.Last(phone => phone.Shape is not null).Shape!;
        List<Phone> shaped = new();
        for (int index = 0; index < phones.Count; index++)
        {
            double[] shape = phones.Skip(index).FirstOrDefault(phone => phone.Shape is not null)?.Shape ?? last;
            shaped.Add(phones[index] with { Shape = shape });
        }

        return shaped;
    }

    private static double[] Ends(List<Phone> phones, double pace)
    {
        double end = 0;
        // The lambda carries a running sum, so it must run once and in order, which ToArray
        // ensures. "m-aa" at pace 1 gives 0.09 and 0.26.
        return phones.Select(phone => end += phone.Seconds / pace).ToArray();
    }

    private static Phone At(List<Phone> phones, double[] ends, double seconds)
    {
        int now = 0;
        while (now < phones.Count - 1 && seconds >= ends[now])
        {
            now++;
        }

        // The shape stays, so that the mouth can ring out in the tail of 0.05 seconds.
        if (seconds > ends[^1])
        {
            return phones[^1] with { Voice = 0, Breath = 0, Hiss = 0 };
        }

        Phone phone = phones[now];
        Phone next = phones[Math.Min(now + 1, phones.Count - 1)];
        // The shape starts moving 45 ms before the phone ends, the loudness only 8 ms before. With
        // 9 ms left, glide is 0.8 and change still 0. The last phone is its own neighbour and so
        // holds still.
        double left = ends[now] - seconds;
        double glide = Math.Clamp(1 - left / Glide, 0, 1);
        double change = Math.Clamp(1 - left / Switch, 0, 1);
        return phone with
        {
            Shape = phone.Shape!.Zip(next.Shape!, (from, to) => from + glide * (to - from)).ToArray(),
            Voice = phone.Voice + change * (next.Voice - phone.Voice),
            Breath = phone.Breath + change * (next.Breath - phone.Breath),
            Hiss = phone.Hiss + change * (next.Hiss - phone.Hiss),
        };
    }
}
