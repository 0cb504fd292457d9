
/*
 * Renders a patch by playing its layers one after another into a mix. Finish wraps this for
 * export: it sets up the voice, calls Play, then makes the result mono if the group asks for it,
 * trims or loops it, and masters it last. Play is also called by Repeater for patches inside
 * patches, and those inner sounds skip all the finishing.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>Turns a patch into sound.</summary>
internal sealed class PatchPlayer(PatchBook book)
{
    /// <summary>One finished variant, at its loudness, ready to be saved.</summary>
    public Sound Finish(Patch patch, int variant, Step? speaker = null)
    {
        Group group = book.Groups[patch.Group];
        bool isLoop = patch.LoopSeconds > 0;
        // A loop is rendered longer by its fade, so 4 s with a fade of 0.5 gives 4.5 s, from which
        // the loop is then cut to 4 s.
        double seconds = isLoop ? patch.LoopSeconds + patch.Fade : patch.Seconds;
        Voice voice = new(new Dice(patch.Name, variant), Sound.Samples(seconds));
        if (speaker is not null)
        {
            Knobs throat = new(speaker, voice);
            voice = voice with { Hertz = throat.Number("pitch", voice.Hertz), Mouth = throat.Number("mouth", 1) };
        }

        Sound sound = Play(patch, voice);
        if (group.IsMono)
        {
            sound.MakeMono();
        }

        if (!isLoop)
        {
            sound = Mastering.Trim(sound);
        }
        else if (patch.Settings.Values.Contains("wrap"))
        {
            sound = Loop.Wrap(sound, Sound.Samples(patch.LoopSeconds));
        }
        else
        {
            sound = Loop.Crossfade(sound, Sound.Samples(patch.LoopSeconds));
        }

        Mastering.Finish(sound, group.Loudness + patch.Level, isLoop);
        return sound;
    }

    public Sound Play(string name, Voice voice) => Play(book.Patches[name], voice);

    public Sound Play(Patch patch, Voice voice)
    {
        Sound mix = new(voice.Length);
        foreach (Layer layer in patch.Layers)
        {
            // Works on what has been added so far, so the order of layers matters: those below a
            // "mix" are not touched by it.
            if (layer.Name == "mix")
            {
                Shape(layer.Steps, voice, mix);
                continue;
            }

            Knobs source = new(layer.Steps[0], voice);
            // Null means the name is no basic source; Repeater then plays it or throws if it is
            // not "play" either.
            Sound sound = Sources.Make(source) ?? Repeater.Play(source, this, book);
            Shape(layer.Steps.Skip(1), voice, sound);
            mix.Add(sound);
        }

        return mix;
    }

    private static void Shape(IEnumerable<Step> steps, Voice voice, Sound sound)
    {
        foreach (Step step in steps)
        {
            Effects.Apply(new Knobs(step, voice), sound);
        }
    }
}
