using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>A .team file: the name and the colours of one side.</summary>
internal sealed class TeamColours
{
    public const string Ending = ".team";

    private readonly Dictionary<string, Vector3> _colours = new()
    {
        ["jersey"] = default,
        ["shorts"] = default,
        ["trim"] = default,
        ["print"] = default,
        ["socks"] = default,
    };

    private TeamColours(string side) => Side = side;

    /// <summary>"home" or "away".</summary>
    public string Side { get; }

    /// <summary>What stands on the front of the jersey.</summary>
    public string Name { get; private set; } = "";

    public Vector3 Jersey => _colours["jersey"];

    public Vector3 Shorts => _colours["shorts"];

    public Vector3 Trim => _colours["trim"];

    public Vector3 Print => _colours["print"];

    public Vector3 Socks => _colours["socks"];

    /// <summary>The words by which a look goes its own way, whatever its team wears.</summary>
    public static string[] Words { get; } = ["team", "jersey", "shorts", "trim", "socks"];

    /// <summary>Reads a team, and then what somebody wears apart from it.</summary>
    public static TeamColours Read(SourceFile file, IEnumerable<TextLine> own)
    {
        TeamColours team = new(Path.GetFileNameWithoutExtension(file.Path));
        foreach (TextLine line in TextLine.ReadAll(file).Concat(own))
        {
            if (line.Key == "team")
            {
                team.Name = BlockLetters.Check(line, 1);
            }
            else if (team._colours.ContainsKey(line.Key))
            {
                team._colours[line.Key] = Ink.Read(line, 1);
            }
            else
            {
                throw line.Unknown(0, team._colours.Keys.Append("team"));
            }
        }

        return team;
    }
}
