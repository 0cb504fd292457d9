/*
 * Binds one step to one voice, so that sources and effects can read their settings by position or
 * by name, each with a fallback for what is not written.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>The values of one step, worked out for one playing of the patch.</summary>
internal sealed class Knobs(Step step, Voice voice)
{
    public Step Step => step;

    public Voice Voice => voice;

    public Curve Curve(int position, double fallback)
    {
        return position < step.Values.Count
            ? Sounds.Curve.Read(step.Values[position], voice)
            : Sounds.Curve.Flat(fallback);
    }

    public Curve Curve(string name, double fallback)
    {
        return step.Options.TryGetValue(name, out string? text)
            ? Sounds.Curve.Read(text, voice)
            : Sounds.Curve.Flat(fallback);
    }

    /// <summary>
    /// Goes through a curve as well, so a value that could move over time is accepted here but only
    /// its level at time 0 counts.
    /// </summary>
    public double Number(int position, double fallback) => Curve(position, fallback).At(0);

    public double Number(string name, double fallback) => Curve(name, fallback).At(0);

    public string Text(string name, string fallback) => step.Text(name, fallback);

    public string[] List(string name)
    {
        return Text(name, "").Split(',', StringSplitOptions.RemoveEmptyEntries);
    }
}
