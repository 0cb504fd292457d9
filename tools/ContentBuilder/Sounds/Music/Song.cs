
namespace Sideline.ContentBuilder.Sounds;

internal enum Role
{
    Drum,
    Bass,
    Chord,
    Lead,
}

/// <summary>
/// One instrument: which patch plays, what its signs mean, how loud it is in the mix, and its effects.
/// </summary>
internal sealed record Track(string Name, Role Role, string Patch, Step Settings, IReadOnlyList<Step> Effects);

/// <summary>A few bars: the chords, spread evenly, and one line of signs per track.</summary>
internal sealed record Section(string Name, int Bars, string[] Chords, Dictionary<string, string> Lines);

internal sealed record Song(string Name, Step Settings)
{
    public const int StepsPerBar = 16;

    public List<Track> Tracks { get; } = [];

    public Dictionary<string, Section> Sections { get; } = [];

    public List<Section> Order { get; } = [];

    public List<Step> Mix { get; } = [];

    public double StepSeconds => 60 / Settings.Number("tempo", 90) / 4;

    public double Loudness => Settings.Number("lufs", -20);

    /// <summary>How much of each pair of steps the first one takes, in percent: 50 is straight, 66 a triplet.</summary>
    public double Swing => Settings.Number("swing", 50);

    public string Key => Settings.Text("key", "C");

    public int Bars => Order.Sum(section => section.Bars);
}
