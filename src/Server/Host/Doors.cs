using System.Net;

namespace BackEnd;

/// <summary>
/// What is closed, and who still gets in. Each line of the host's "closed.txt" begins with the number of a feature, or with
/// "all" for the whole server and then says why.
/// </summary>
internal sealed class Doors
{
    private const string WholeServer = "all";

    /// <summary>Seconds for which a lost line keeps somebody's place: he may play alone meanwhile.</summary>
    private const int LongestBreak = 300;

    /// <summary>What the lobby always hides or greys.</summary>
    private static readonly string[] s_neverOpen
        = [.. Embedded.NamesIn("Closed").SelectMany(name => new Table(name).Rows).Select(row => row.Text("tag"))];

    private readonly World _world;
    private readonly HostFile _file;

    public Doors(World world)
    {
        (_world, _file) = (world, new HostFile(world, "closed.txt"));
        _file.Changed += TellEverybody;
    }

    /// <summary>The closed features, as the client reads them.</summary>
    public IEnumerable<object> FuncList => s_neverOpen
        .Concat(_file.Lines.Select(FirstWord).Where(IsNumber))
        .Select(tag => new { tag });

    /// <summary>What players read who want to come to a closed server; none while it is open.</summary>
    public string? Notice => _file.Lines.FirstOrDefault(line => FirstWord(line) == WholeServer) is not { } line ? null
        : line[WholeServer.Length..].Trim() is { Length: > 0 } words ? words
        : "This server is closed for a while.\n服务器暂时关闭。";

    /// <summary>More than half of the places are taken.</summary>
    public bool IsBusy => _world.Players.All.Count > _world.Options.MostPlayers / 2;

    /// <summary>Whether the host calls: from the machine itself, which has one address for both ends.</summary>
    public static bool IsHost(IPAddress? caller, IPAddress? called) => caller?.Equals(called) == true;

    /// <summary>
    /// Refuses a login while the server is closed or full. Whoever is here already, or has a match to come back to, gets in.
    /// </summary>
    public void Admit(Connection from, int uid)
    {
        if (WhyNot(from, uid) is { } refusal)
        {
            throw refusal;
        }
    }

    /// <summary>
    /// Whether a session goes on over a new connection. Who has left his game open for longer than a lost line takes comes anew
    /// like anybody else.
    /// </summary>
    public bool LetsGoOn(Connection from, Account account)
        => _world.Players.SecondsAway(account) < LongestBreak || WhyNot(from, account.Uid) is null;

    public void Follow() => _file.Follow();

    private Refusal? WhyNot(Connection from, int uid)
        => _world.Players.Find(uid) is not null || _world.MatchServers.Awaiting(uid) is not null ? null
            : Notice is { } words && !IsHost(from.Address, from.CalledAddress) ? Refusal.ToCaller(words, words)
            : _world.Players.All.Count >= _world.Options.MostPlayers ? Refusal.Full()
            : null;

    private static string FirstWord(string line) => line.Split(' ')[0];

    private static bool IsNumber(string word) => word.All(char.IsAsciiDigit);

    private void TellEverybody()
    {
        if (_file.Lines.Select(FirstWord).FirstOrDefault(word => word != WholeServer && !IsNumber(word)) is { } unknown)
        {
            _world.Options.Log($"\"closed.txt\" closes nothing by \"{unknown}\": a line begins with a feature's number or \"all\".");
        }

        object funcList = FuncList.ToList();
        foreach (Player player in _world.Players.All)
        {
            player.Push(PushKey.TagUpdate, new { funcList });
        }
    }
}
