using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;

namespace BackEnd;

/// <summary>The stored accounts and their sessions.</summary>
public sealed class Accounts(Database database)
{
    private const int FirstUid = 10_010_001;

    public Account? Find(int uid) => database.Find($"SELECT * FROM accounts WHERE uid = {uid}", Read);

    /// <summary>An account that is known to exist.</summary>
    public Account Get(int uid) => Find(uid) ?? throw new KeyNotFoundException($"There is no account {uid}.");

    public Account? FindByName(string name) => database.Find($"SELECT * FROM accounts WHERE name = {name}", Read);

    public Account? FindBySession(string sid)
        => database.Find($"SELECT * FROM accounts WHERE session_hash = {Hash(sid)}", Read);

    /// <summary>The account and the password's hash behind what a user logs in with.</summary>
    internal (int Uid, string PasswordHash)? FindLogin(string login) => database.Find<(int, string)?>(
        $"SELECT uid, password_hash FROM accounts WHERE login = {login}", row => (row.GetInt32(0), row.GetString(1)));

    internal int Create(string login, string passwordHash, long now)
    {
        int uid = (int)Math.Max(FirstUid, database.Number($"SELECT max(uid) FROM accounts") + 1);
        database.Execute($"""
            INSERT INTO accounts (uid, login, password_hash, created, seen, coin, cash, credit, rank_stage)
            VALUES ({uid}, {login}, {passwordHash}, {now}, {now}, {Economy.Rule("start_coin")}, {Economy.Rule("start_cash")},
                {Economy.Rule("start_credit")}, {Economy.Rule("rank_first_stage")})
            """);
        database.Execute($"INSERT INTO characters (uid, id, is_seen) VALUES ({uid}, {Economy.Rule("start_character")}, 1)");
        MentorRequests.Begin(database, uid);
        return uid;
    }

    /// <summary>Ends the account's earlier session. Only the hash of the new one's id is kept.</summary>
    internal string OpenSession(int uid)
    {
        string sid = RandomNumberGenerator.GetHexString(32, lowercase: true);
        database.Execute($"UPDATE accounts SET session_hash = {Hash(sid)} WHERE uid = {uid}");
        return sid;
    }

    private static byte[] Hash(string sid) => SHA256.HashData(Encoding.UTF8.GetBytes(sid));

    internal static Account Read(SqliteDataReader row)
    {
        int Number(string column) => row.GetInt32(row.GetOrdinal(column));
        return new Account(
            Number("uid"), row["name"] as string ?? "", Number("icon"), Number("frame"), Number("starter"),
            Number("exp"), Number("coin"), Number("cash"), Number("credit"), Number("rank_stage"),
            Number("best_stage"), (long)row["created"], (long)row["seen"]);
    }
}
