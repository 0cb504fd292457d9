
/*
 * Builds a crowd's shout in stereo. For each person, Shout lets One sing the whole word into a
 * mono sound, then adds it at that person's own start, distance and place. One draws all of a
 * person's traits first, then runs pitch, vowel and loudness sample by sample through a Throat.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>
/// Many people calling the same vowels: "voices 180>240@0.3>170 say=ua people=40 lasts=1.2 loose=0.1 effort=0.6
/// breath=0.2". The pitch is that of a low voice; others sing up to an octave higher, each a little off.
/// </summary>
internal static class Throats
{
    public static Sound Shout(Knobs knobs)
    {
        Sound sound = new(knobs.Voice.Length, 2);
        int people = (int)knobs.Number("people", 30);
        for (int person = 0; person < people; person++)
        {
            Sound one = One(knobs, out double start);
            double far = knobs.Voice.Dice.Between(-8, 0);
            double pan = 0.85 * knobs.Voice.Dice.Either();
            sound.Add(one, Sound.Samples(start), Sound.Gain(far) / Math.Sqrt(people), pan);
        }

        return sound;
    }

    private static Sound One(Knobs knobs, out double start)
    {
        Dice dice = knobs.Voice.Dice;
        string word = knobs.Text("say", "a");
        double effort = knobs.Number("effort", 0.5);
        double breath = knobs.Number("breath", 0.2);
        double lasts = knobs.Number("lasts", 1) * dice.Between(0.7, 1.25);
        // About six in ten stay near the written pitch; the rest sing roughly an octave above it.
        double register = dice.Unit() < 0.6 ? dice.Between(0.85, 1.2) : dice.Between(1.5, 2.1);
        double vibrato = dice.Between(3, 6.5);
        double haste = dice.Between(0.7, 1.35);
        double wander = dice.Between(-0.12, 0.12);
        // Read anew for each person, because a Curve remembers its segment and must be asked in
        // order of time.
        Curve pitch = knobs.Curve(0, 200);
        start = Math.Max(0, knobs.Number("loose", 0.1) * (1 + 0.6 * dice.Bell()));
        Throat throat = new(dice, effort);
        Sound one = new(Sound.Samples(lasts));
        for (int index = 0; index < one.Length; index++)
        {
            double seconds = index / (double)Sound.Rate;
            double part = seconds / lasts;
            if (index % 64 == 0)
            {
                // Retuning every 64 samples is enough for a gliding vowel. The factor 1.6 reaches
                // the last vowel at 62.5 % of the shout, and Formant clamps the rest, so it is
                // held.
                throat.Shape(formant => Vowels.Formant(word, formant, 1.6 * part));
            }

            double hertz = register * pitch.At(haste * seconds)
                * (1 + wander * part + 0.015 * Math.Sin(2 * Math.PI * vibrato * seconds));
            double rise = Math.Min(1, seconds / 0.07);
            // Stays at 1 until about 55 % of the shout, then drops to zero; squaring it below
            // makes the end softer.
            double fall = Math.Min(1, 2.2 * (1 - part));
            one.Channels[0][index] = (float)(rise * fall * fall * throat.Next(hertz, breath));
        }

        return one;
    }
}
