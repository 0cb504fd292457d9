namespace Sideline.ContentBuilder.Sounds;

/// <summary>
/// A chain of steps: the first makes a sound, the others shape it. A layer named "mix" shapes all above it.
/// </summary>
internal sealed record Layer(string Name, IReadOnlyList<Step> Steps);

/// <summary>The recipe of one sound, or of one instrument.</summary>
internal sealed record Patch(string Group, string Name, Step Settings, SourceFile File)
{
    public List<Layer> Layers { get; } = [];

    /// <summary>As it is written.</summary>
    public List<string> Lines { get; } = [];

    public int Variants => (int)Settings.Number("variants", 1);

    /// <summary>The names of its clips, one a variant.</summary>
    public IEnumerable<string> ClipNames
        => Variants > 1 ? Enumerable.Range(1, Variants).Select(variant => $"{Name}_{variant}") : [Name];

    /// <summary>Whether it needs the program that speaks.</summary>
    public bool IsSpoken => Layers.Exists(layer => layer.Steps[0].Name == "say");

    public double Seconds => Settings.Number("seconds", 1);

    public double LoopSeconds => Settings.Number("loop", 0);

    public double Fade => Settings.Number("fade", 0);

    public double Level => Settings.Number("level", 0);
}
