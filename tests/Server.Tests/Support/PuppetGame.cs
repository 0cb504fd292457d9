using System.Diagnostics;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace BackEnd;

/// <summary>A real process in place of a match's server. It plays nothing, and ends as the test says.</summary>
public static class PuppetGame
{
    public const int Port = 4711;

    /// <summary>Options whose game notes its room and its process in the back end's folder, and is ready.</summary>
    public static ServerOptions Into(ServerOptions options) => options with
    {
        Game =
        [
            "sh", "-c", $"""set -e; [ ! -d "$0" ]; echo "$$ $2" > "$0"; echo ready {options.Protocol} 127.0.0.1 {Port}; while read x; do echo "$x" >> "$2.heard"; done""",
            Path.Combine(options.Folder, "puppet"),
        ],
    };

    /// <summary>The process that was started last, and its room's file.</summary>
    public static (int Id, string RoomPath) Puppet(this TestServer server)
    {
        string[] words = File.ReadAllText(Path.Combine(server.Folder, "puppet")).Trim().Split(' ', 2);
        return (int.Parse(words[0]), words[1]);
    }

    public static JsonNode PuppetRoom(this TestServer server)
        => JsonNode.Parse(File.ReadAllText(server.Puppet().RoomPath)) ?? throw new InvalidDataException();

    /// <summary>The one line that the back end tells the process, as soon as it has come.</summary>
    public static string HeardByPuppet(this TestServer server)
    {
        string path = $"{server.Puppet().RoomPath}.heard";
        Eventually.Holds(() => File.Exists(path) && File.ReadAllText(path).EndsWith('\n'));
        return Assert.Single(File.ReadAllLines(path));
    }

    /// <summary>Lets the home team win 4 to 2.</summary>
    /// <param name="server">The back end.</param>
    /// <param name="left">The account that was not there at the end.</param>
    /// <param name="isDeserted">Nobody was.</param>
    /// <param name="best">The place in the room of who has scored and has the award.</param>
    public static void WritePuppetResult(this TestServer server, int left = -1, bool isDeserted = false, int best = 0)
    {
        IEnumerable<object> players = server.PuppetRoom().Items("players").Select((player, place) => new
        {
            uid = player.Number("uid"),
            team = player.Number("team"),
            character = player.Number("character"),
            score = place == best ? 4 : 0,
            twoPointers = place == best ? 2 : 0,
            threePointers = 0,
            rebounds = 1,
            assists = 0,
            steals = 0,
            blocks = 0,
            looseBalls = 0,
            isMvp = place == best,
            left = player.Number("uid") == left || (isDeserted && player.Number("uid") != 0),
        });
        File.WriteAllText(
            Path.ChangeExtension(server.Puppet().RoomPath, ".result.json"),
            JsonSerializer.Serialize(new { scores = (int[])[4, 2], players }));
    }

    /// <summary>Makes the next process end before it is ready.</summary>
    public static void BreakPuppet(this TestServer server)
        => Directory.CreateDirectory(Path.Combine(server.Folder, "puppet"));

    public static void KillPuppet(this TestServer server) => Kill(server.Puppet().Id);

    public static void Kill(int puppet)
    {
        using Process process = Process.GetProcessById(puppet);
        process.Kill();
    }
}
