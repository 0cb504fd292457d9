
/*
 * Renders a song to a stereo loop. Play fixes the length from the song's bars, renders the tracks
 * in parallel, adds them up, then runs the mix effects and the mastering. PlayTrack places the
 * moments from Score, with small random shifts, using notes that PlayNote renders through the
 * patch player. After that come the track's effects, the ducking under the kick and the levelling,
 * in that order.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>
/// Plays a song into a seamless loop. Every track is brought to its own loudness first: mixing by numbers.
/// "wide=0.8" plays a track twice, a little differently, left and right, as studios do with guitars and horns.
/// </summary>
internal sealed class SongPlayer(PatchPlayer player, PatchBook book)
{
    private const double Memory = 4;

    public Sound Play(Song song)
    {
        int length = Sound.Samples(song.Bars * Song.StepsPerBar * song.StepSeconds);
        // Only a track named "kick" makes others duck. Its moments are written before the parallel
        // work, which just reads them.
        List<Moment> kicks = song.Tracks.Where(track => track.Name == "kick")
            .SelectMany(track => Score.Write(song, track)).ToList();
        var parts = new Sound[song.Tracks.Count];
        // Each task fills its own slot, and the parts are added in track order afterwards, so it
        // doesn't matter which finishes first.
        Parallel.For(0, parts.Length, index => parts[index] = PlayTrack(song, song.Tracks[index], length, kicks));
        Sound mix = new(length, 2);
        foreach (Sound part in parts)
        {
            mix.Add(part);
        }

        Voice voice = new(new Dice(song.Name, 0), length);
        Shape(mix, song.Mix, voice);
        Mastering.Finish(mix, song.Loudness, isLoop: true);
        return mix;
    }

    private Sound PlayTrack(Song song, Track track, int length, List<Moment> kicks)
    {
        // Seeded by song and track name, so a track's chances don't depend on the other tracks or
        // on thread timing.
        Dice dice = new(song.Name + track.Name, 0);
        double loose = track.Settings.Number("loose", 3) / 1000;
        double late = track.Settings.Number("late", 0) / 1000;
        Sound part = new(length);
        var played = new Dictionary<string, Sound>();
        double wide = track.Settings.Number("wide", 0);
        double[] places = wide == 0 ? [0] : [-wide, wide];
        List<Moment> moments = Score.Write(song, track);
        foreach (double pan in places)
        {
            foreach (Moment moment in moments)
            {
                double strength = moment.Strength * dice.Between(0.92, 1.05);
                int start = Sound.Samples(moment.Start + late + loose * dice.Either());
                // One of four variants, and four others for the right-hand take, so that the two
                // sides of a wide track never share a rendered note.
                int variant = (int)(4 * dice.Unit()) + (pan > 0 ? 4 : 0);
                int[] notes = moment.Notes.Length == 0 ? [60] : moment.Notes;
                foreach (int note in notes)
                {
                    // Uses the written strength, not the varied one: the variation is applied as
                    // gain when adding, so repeated notes still find their rendered sound.
                    string key = $"{note} {moment.Hold:0.000} {moment.Strength} {variant}";
                    if (!played.TryGetValue(key, out Sound? sound))
                    {
                        sound = PlayNote(track, note, moment, variant);
                        played.Add(key, sound);
                    }

                    part.Add(sound, start, strength / Math.Sqrt(notes.Length), pan, wrap: true);
                }
            }
        }

        Shape(part, track.Effects, new Voice(dice, length));
        Duck(part, kicks, track.Settings.Number("duck", 0));
        // Measured after effects and ducking, so "loud" holds for what is heard: a part averaging
        // -26 with loud=-20 is raised by 6 dB.
        part.Scale(Sound.Gain(track.Settings.Number("loud", -20) - Loudness.Average(part)));
        return part;
    }

    private Sound PlayNote(Track track, int note, Moment moment, int variant)
    {
        // A drum ignores how long its sign is held and lasts just as long as its patch.
        double hold = track.Role == Role.Drum ? 0 : moment.Hold;
        int length = Sound.Samples(hold + book.Patches[track.Patch].Seconds);
        Voice voice = new(new Dice(track.Patch, variant), length)
        {
            Hertz = Notes.Hertz(note),
            Strength = moment.Strength,
            Hold = hold,
        };
        return player.Play(track.Patch, voice);
    }

    private static void Shape(Sound sound, IReadOnlyList<Step> effects, Voice voice)
    {
        Loop.Run(sound, Memory, longer =>
        {
            foreach (Step step in effects)
            {
                Effects.Apply(new Knobs(step, voice), longer);
            }
        });
    }

    /// <summary>Makes room for the kick: the track dips by so many decibels on every kick and swells back.</summary>
    private static void Duck(Sound part, List<Moment> kicks, double decibels)
    {
        if (decibels == 0)
        {
            return;
        }

        int length = Sound.Samples(0.18);
        foreach (Moment kick in kicks)
        {
            int start = Sound.Samples(kick.Start);
            for (int index = 0; index < length; index++)
            {
                double done = index / (double)length;
                // Fades in over 200 samples to avoid a click, then swells back along a square.
                // Halfway through, the dip is 0.25, so duck=8 under a hard kick takes off 2 dB.
                double dip = Math.Min(1, index / 200.0) * (1 - done) * (1 - done);
                float gain = (float)Sound.Gain(-decibels * dip * kick.Strength);
                foreach (float[] channel in part.Channels)
                {
                    // The remainder carries a dip that runs past the end over to the start, as the
                    // loop needs.
                    channel[(start + index) % channel.Length] *= gain;
                }
            }
        }
    }
}
