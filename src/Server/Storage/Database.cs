using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;

namespace BackEnd;

/// <summary>
/// The one SQLite file. Statements are interpolated strings whose values become parameters, so no value can ever be
/// read as SQL. Use it only within <see cref="World.Act{T}"/>.
/// </summary>
public sealed class Database : IDisposable
{
    /// <summary>SQLite's numbers for it: for the file itself, and for what it keeps beside it while it is open.</summary>
    private const int DiskFull = 13;
    private const int NoRoomBeside = 4874;

    private readonly SqliteConnection _file;
    private readonly Dictionary<string, SqliteCommand> _prepared = [];

    /// <summary>Opens or creates the file, and brings its tables up to date.</summary>
    /// <exception cref="InvalidDataException">It is damaged or of another version, and left as it is.</exception>
    /// <exception cref="IOException">The disk is full.</exception>
    public Database(string path)
    {
        _file = new SqliteConnection(
            new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, ForeignKeys = true }.ToString());
        try
        {
            _file.Open();
            string? verdict = Find($"PRAGMA quick_check(1)", row => row.GetString(0));
            if (verdict != "ok")
            {
                throw new InvalidDataException(verdict);
            }

            // What has been answered must be on the disk.
            RunScript("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL;");
            InTransaction(MoveSchemaForward);
        }
        catch (SqliteException error) when (IsOfFullDisk(error))
        {
            Dispose();
            throw new IOException($"The disk is full: there is no room for the accounts in \"{path}\".", error);
        }
        catch (Exception error) when (error is SqliteException or InvalidDataException)
        {
            Dispose();
            throw new InvalidDataException($"The accounts in \"{path}\" cannot be read: {error.Message}", error);
        }
    }

    /// <summary>How many rows have been written since the file was opened.</summary>
    internal long Changes => SQLitePCL.raw.sqlite3_total_changes(_file.Handle);

    /// <summary>All statements that were ever run, with their parameters as {0}, {1} and so on.</summary>
    public IEnumerable<string> Statements => _prepared.Keys;

    /// <summary>Runs a statement and says how many rows it changed.</summary>
    public int Execute(FormattableString sql) => Prepare(sql).ExecuteNonQuery();

    public List<T> All<T>(FormattableString sql, Func<SqliteDataReader, T> read)
    {
        using SqliteDataReader rows = Prepare(sql).ExecuteReader();
        List<T> all = [];
        while (rows.Read())
        {
            all.Add(read(rows));
        }

        return all;
    }

    /// <summary>The first row, or the default if there is none.</summary>
    public T? Find<T>(FormattableString sql, Func<SqliteDataReader, T> read) => All(sql, read).FirstOrDefault();

    /// <summary>The number in the first row's first column; 0 if there is none.</summary>
    public long Number(FormattableString sql) => Find(sql, row => row.IsDBNull(0) ? 0 : row.GetInt64(0));

    public void Dispose()
    {
        foreach (SqliteCommand command in _prepared.Values)
        {
            command.Dispose();
        }

        _file.Dispose();
    }

    internal static bool IsOfFullDisk(SqliteException error)
        => error.SqliteErrorCode == DiskFull || error.SqliteExtendedErrorCode == NoRoomBeside;

    /// <summary>After some failures, such as a full disk, SQLite has rolled a transaction back by itself.</summary>
    internal bool IsInTransaction => SQLitePCL.raw.sqlite3_get_autocommit(_file.Handle) == 0;

    internal T InTransaction<T>(Func<T> work)
    {
        Execute($"BEGIN");
        try
        {
            T result = work();
            Execute($"COMMIT");
            return result;
        }
        finally
        {
            if (IsInTransaction)
            {
                Execute($"ROLLBACK");
            }
        }
    }

    /// <summary>Does a part of a transaction. If it fails, that part alone is undone.</summary>
    internal void InPart(Action work)
    {
        Execute($"SAVEPOINT part");
        try
        {
            work();
        }
        catch when (IsInTransaction)
        {
            Execute($"ROLLBACK TO part");
            throw;
        }
        finally
        {
            if (IsInTransaction)
            {
                Execute($"RELEASE part");
            }
        }
    }

    /// <summary>
    /// The schema's version is the set of the files in Storage/Schema that have run. They run by name, once, so a change
    /// of one that has run would reach new databases only.
    /// </summary>
    private bool MoveSchemaForward()
    {
        Execute($"CREATE TABLE IF NOT EXISTS schema_steps (name TEXT PRIMARY KEY)");
        if (Number($"SELECT count(*) FROM pragma_table_info('schema_steps') WHERE name = 'sum'") == 0)
        {
            Execute($"ALTER TABLE schema_steps ADD COLUMN sum TEXT");
        }

        // Databases of older versions have no sums yet.
        Dictionary<string, string?> taken = All(
            $"SELECT name, sum FROM schema_steps", row => (Name: row.GetString(0), Sum: row.IsDBNull(1) ? null : row.GetString(1)))
            .ToDictionary(step => step.Name, step => step.Sum);
        string[] known = [.. Embedded.NamesIn("Schema")];
        if (taken.Keys.Except(known).ToList() is { Count: > 0 } unknown)
        {
            throw new InvalidDataException(
                $"another version of the game has written them, which knows {string.Join(" and ", unknown)}. "
                + "Play that one, or have this one keep its own elsewhere: --data FOLDER.");
        }

        foreach (string step in known)
        {
            string statements = Embedded.Text(step);
            string sum = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(statements.ReplaceLineEndings("\n"))));
            if (!taken.TryGetValue(step, out string? takenSum))
            {
                RunScript(statements);
            }
            else if ((takenSum ?? sum) != sum)
            {
                throw new InvalidDataException(
                    $"src/Server/Storage/{step} has changed since it made their tables, which would miss the change. "
                    + "Undo that, and write it into a new file beside it.");
            }

            if (takenSum is null)
            {
                Execute($"INSERT OR REPLACE INTO schema_steps VALUES ({step}, {sum})");
            }
        }

        return true;
    }

    private void RunScript(string statements)
    {
        using SqliteCommand command = new(statements, _file);
        command.ExecuteNonQuery();
    }

    private SqliteCommand Prepare(FormattableString sql)
    {
        if (!_prepared.TryGetValue(sql.Format, out SqliteCommand? command))
        {
            string[] names = [.. Enumerable.Range(0, sql.ArgumentCount).Select(i => $"$p{i}")];
            _prepared[sql.Format] = command = new SqliteCommand(string.Format(sql.Format, names), _file);
            command.Parameters.AddRange(names.Select(name => new SqliteParameter(name, null)));
        }

        for (int i = 0; i < sql.ArgumentCount; i++)
        {
            command.Parameters[i].Value = sql.GetArgument(i) ?? DBNull.Value;
        }

        return command;
    }
}
