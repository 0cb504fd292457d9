using System.Net;

namespace BackEnd;

/// <summary>How a back end is started. A port of 0 is any that is free.</summary>
/// <param name="Folder">Holds the database, the signing key, "notice.txt", "scripts" and "patches".</param>
public sealed record ServerOptions(string Folder)
{
    public IPAddress Address { get; init; } = IPAddress.Loopback;

    public int WebPort { get; init; }

    public int FunctionPort { get; init; }

    public int ChatPort { get; init; }

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>Says how long replies are kept for a client who repeats a request. It goes on where tests stop the other.</summary>
    public TimeProvider LineClock { get; init; } = TimeProvider.System;

    /// <summary>The command that starts the game, as the server of a match. Without one every match is off.</summary>
    public string[] Game { get; init; } = [];

    /// <summary>
    /// How many can be logged in at once. There are connections for some more, so that those who are refused hear it.
    /// </summary>
    public int MostPlayers { get; init; } = 3800;

    /// <summary>
    /// How many messages of a client are read in a second; the others wait. Tests say more in a second than any player.
    /// </summary>
    public int MostMessages { get; init; } = 30;

    /// <summary>How many matches are played at once; each is a process.</summary>
    public int MostMatches { get; init; } = 8;

    /// <summary>How clients talk to a match's server: "ENET", over UDP, or "TCP".</summary>
    public string Protocol { get; init; } = "ENET";

    /// <summary>How long a match between people lasts, without extra time.</summary>
    public int MatchSeconds { get; init; } = Economy.Rule("match_seconds");

    /// <summary>How often a password is hashed; tests and benchmarks have no time for the full number.</summary>
    public int PasswordRounds { get; init; } = 210_000;

    /// <summary>
    /// For a developer who looks at screens: every new account has some of everything, with lists of so many lines.
    /// </summary>
    public int? SampleLines { get; init; }

    /// <summary>Told of what went wrong. It is never given a query, which may hold a password.</summary>
    public Action<string> Log { get; init; } = Console.Error.WriteLine;

    /// <summary>Understands a command line.</summary>
    public static ServerOptions Read(string[] args) => args switch
    {
        ["--data", string folder] => new ServerOptions(folder),
        ["--data", string folder, "--host"] => new ServerOptions(folder)
        {
            Address = IPAddress.Any,
            WebPort = 8181,
            FunctionPort = 2001,
            ChatPort = 5001,
        },
        [.. string[] others, "--ports", string web, string function, string chat] => Read(others) with
        {
            WebPort = int.Parse(web),
            FunctionPort = int.Parse(function),
            ChatPort = int.Parse(chat),
        },
        [.. string[] others, "--tcp"] => Read(others) with { Protocol = "TCP" },
        [.. string[] others, "--sample", string lines] => Read(others) with { SampleLines = int.Parse(lines) },
        [.. string[] others, "--game", string game] => Read(others) with { Game = ["dotnet", game] },
        _ => throw new FormatException(
            "Server --data FOLDER [--host] [--tcp] [--sample LINES] [--game Client.dll] [--ports WEB FUNCTION CHAT]    "
                + "runs until its input is closed"),
    };
}
