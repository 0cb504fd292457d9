using System.Collections.Specialized;
using System.Globalization;
using System.Text.Json;
using System.Web;

namespace BackEnd;

/// <summary>
/// One request as its handler sees it. Take from the query only what the user chose: who he is and what he has stands
/// in <see cref="Account"/>.
/// </summary>
public sealed class Call
{
    /// <summary>Signs in what a player may type at once, anywhere. No box of the client takes as many.</summary>
    public const int LongestTyped = 1000;

    private readonly NameValueCollection _query;
    private Account? _account;

    internal Call(World world, Connection connection, string path, string query, JsonElement? parameters)
    {
        (World, Connection, Path, Parameters) = (world, connection, path, parameters);
        _query = HttpUtility.ParseQueryString(query);
        connection.ReadsChinese = IsChinese(Text("language"));
    }

    public World World { get; }

    public Connection Connection { get; }

    /// <summary>The function's name.</summary>
    public string Path { get; }

    /// <summary>The JSON that came beside the query, if any did.</summary>
    public JsonElement? Parameters { get; }

    public Database Database => World.Database;

    /// <summary>The caller's account as it was when the request came.</summary>
    public Account Account => _account ?? throw Refusal.SessionOver();

    /// <summary>
    /// Whether a language is Chinese, by the client's numbers: in simplified or in traditional characters.
    /// </summary>
    public static bool IsChinese(string? language) => language is "2" or "3";

    /// <summary>The caller among those who are logged in.</summary>
    public Player Player => Connection.Player ?? throw Refusal.SessionOver();

    /// <summary>Whether all that the account has follows the reply also if nothing has changed.</summary>
    internal bool AsksForHoldings { get; set; }

    /// <summary>The value of a key; empty if it is missing.</summary>
    public string Text(string key) => _query.GetValues(key)?[0] ?? "";

    /// <summary>Whether the query has a key, be its value empty.</summary>
    public bool Names(string key) => _query.GetValues(key) is not null;

    /// <summary>
    /// What a player has typed. A text that no client sends is refused before anybody looks through it, which would hold
    /// everybody up.
    /// </summary>
    public string Typed(string key) => Text(key) is { Length: <= LongestTyped } text
        ? text
        : throw Refusal.Toast("This text is too long.", "文字太长了。");

    /// <summary>What a player has written for others, as <see cref="OneLine"/>. It is refused if it has banned words.</summary>
    public string Words(string key) => BannedWords.Check(OneLine(Typed(key)));

    /// <summary>A text without line breaks, and without signs that are not seen but change how others are shown.</summary>
    public static string OneLine(string text) => string.Join(
        ' ',
        string.Concat(text.Where(static sign => char.IsWhiteSpace(sign)
            || char.GetUnicodeCategory(sign) is not (UnicodeCategory.Control or UnicodeCategory.Format)))
            .Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));

    /// <summary>A whole number. A request that lacks it is refused.</summary>
    public int Number(string key)
        => FindNumber(key) ?? throw Refusal.Toast($"The request lacks \"{key}\".", $"请求缺少“{key}”。");

    public int? FindNumber(string key)
        => int.TryParse(Text(key), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number)
            ? number
            : null;

    /// <summary>All whole numbers that stand under a key.</summary>
    public IEnumerable<int> Numbers(string key) => (_query.GetValues(key) ?? []).Select(
        text => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0);

    /// <summary>
    /// Finds the account of the session, and ties the connection to it: nobody logs in again after a lost connection.
    /// A request without "sid" counts for its connection's account. A session that cannot go on now says so to the user when he
    /// logs in.
    /// </summary>
    internal bool TryAuthenticate()
    {
        _account = _query["sid"] is not null ? World.Accounts.FindBySession(Text("sid"))
            : Connection.Player is { } player ? player.Account
            : null;
        if (_account is not null && !World.Doors.LetsGoOn(Connection, _account))
        {
            _account = null;
        }

        if (_account is not null)
        {
            World.Players.Connect(_account.Uid, Connection);
        }

        return _account is not null;
    }

    /// <summary>Takes the caller's account as it is now.</summary>
    internal void LookAgain() => _account = World.Accounts.Get(Account.Uid);

    internal void Authenticate()
    {
        if (!TryAuthenticate())
        {
            throw Refusal.SessionOver();
        }
    }
}
