namespace Sideline;

/// <summary>
/// A controller as it lies in a bundle, one statement a line:
/// "clips PATH" with {0} for a clip's name; "state NAME CLIP"; and for whoever walks and runs
/// "strides NAME STANDING BEAT OVER | ahead... | back... | left... | right...", with "-" for no beat and nothing over
/// it. "watches" at the end of a line lets the head follow the play.
/// </summary>
public static class ControllerFormat
{
    private const string Watching = "watches";
    private const string None = "-";

    /// <summary>The controller as text.</summary>
    public static string Write(string clipPath, IEnumerable<StatePlan> states)
        => string.Join('\n', states.Select(WriteState).Prepend($"clips {clipPath}"));

    internal static AnimatorController Read(string name, string text, IAssetSource assets)
    {
        string path = "{0}";
        List<StatePlan> states = [];
        foreach (string line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] words = line.Split(' ');
            if (words[0] == "clips")
            {
                path = words[1];
            }
            else
            {
                states.Add(ReadState(line, words));
            }
        }

        return new AnimatorController(
            name, states, clip => (AnimationClip?)assets.Load(string.Format(null, path, clip), typeof(AnimationClip)));
    }

    private static string WriteState(StatePlan state)
    {
        string line = state.Rows is null
            ? $"state {state.Name} {state.Clip}"
            : $"strides {state.Name} {state.Clip} {state.Beat ?? None} {state.Over ?? None} | "
                + string.Join(" | ", state.Rows.Select(row => string.Join(' ', row)));
        return state.Watches ? $"{line} {Watching}" : line;
    }

    private static StatePlan ReadState(string line, string[] words)
    {
        bool watches = words[^1] == Watching;
        if (words[0] == "state")
        {
            return new StatePlan(words[1], words[2]) { Watches = watches };
        }

        string[] rows = line.Replace(" " + Watching, "").Split(" | ");
        return new StatePlan(words[1], words[2])
        {
            Beat = words[3] == None ? null : words[3],
            Over = words[4] == None ? null : words[4],
            Rows = [.. rows.Skip(1).Select(row => row.Split(' ', StringSplitOptions.RemoveEmptyEntries))],
            Watches = watches,
        };
    }
}
