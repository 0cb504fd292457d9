
/*
 * Builds a crowd's murmur as a stereo sound. Talk asks One for a mono track per person and adds
 * each at its own distance and place from left to right. One strings syllables into phrases with
 * pauses, and Syllable adds each into the channel through that person's Throat, which keeps its
 * state from one syllable to the next. The draws come from shared Dice, so adding or reordering
 * one changes what follows.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>
/// Many people chatting without words: "babble 60 effort=0.3". Each speaks phrases of syllables, then listens.
/// </summary>
internal static class Babble
{
    public static Sound Talk(Knobs knobs)
    {
        Sound sound = new(knobs.Voice.Length, 2);
        var people = (int)knobs.Number(0, 40);
        for (int person = 0; person < people; person++)
        {
            Sound one = One(knobs.Voice.Dice, sound.Length, knobs.Number("effort", 0.3));
            double far = knobs.Voice.Dice.Between(-12, 0);
            // Dividing by the root of the head count keeps the crowd about equally loud at any
            // size: four times the people, half the gain each.
            sound.Add(one, 0, Sound.Gain(far) / Math.Sqrt(people), 0.95 * knobs.Voice.Dice.Either());
        }

        return sound;
    }

    private static Sound One(Dice dice, int length, double effort)
    {
        Sound one = new(length);
        Throat throat = new(dice, effort);
        double voice = dice.Unit() < 0.55 ? dice.Between(95, 145) : dice.Between(175, 245);
        // Starts up to three seconds before the sound does, so that people are already in
        // mid-phrase, or silent, at the first sample.
        int place = -Sound.Samples(dice.Between(0, 3));
        while (place < length)
        {
            int syllables = 3 + (int)(9 * dice.Unit());
            double pace = dice.Between(0.14, 0.21);
            for (int syllable = 0; syllable < syllables && place < length; syllable++)
            {
                // The pitch sinks through a phrase: with three syllables the factors are 1.15,
                // 1.05 and 0.95.
                double fall = 1.15 - 0.3 * syllable / syllables;
                double hertz = voice * fall * dice.Between(0.92, 1.12);
                int lasts = Sound.Samples(pace * dice.Between(0.7, 1.5));
                Syllable(one.Channels[0], place, lasts, hertz, throat, dice);
                place += lasts;
            }

            place += Sound.Samples(dice.Between(0.3, 2.2));
        }

        return one;
    }

    private static void Syllable(float[] channel, int start, int length, double hertz, Throat throat, Dice dice)
    {
        double[] vowel = Vowels.At((int)(Vowels.Count * dice.Unit()));
        double stress = dice.Between(0.4, 1);
        double hiss = dice.Unit() < 0.3 ? 0.6 : 0.05;
        throat.Shape(formant => vowel[formant]);
        for (int index = 0; index < length; index++)
        {
            double part = index / (double)length;
            // Zero at both ends, so syllables join without clicks. The power of 0.6 moves the peak
            // forward to about 31 % of the length.
            double open = Math.Sin(Math.PI * Math.Pow(part, 0.6));
            double value = stress * open * throat.Next(hertz, part < 0.25 ? hiss : 0.05);
            int place = start + index;
            // Samples outside the sound are dropped, but the throat has already moved on, so its
            // state stays continuous.
            if (place >= 0 && place < channel.Length)
            {
                channel[place] += (float)value;
            }
        }
    }
}
