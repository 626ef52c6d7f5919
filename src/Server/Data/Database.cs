using System.Globalization;
using Google.Protobuf;
using Microsoft.Data.Sqlite;

namespace Server.Data;

/// <summary>
/// An open SQLite database. SQL comes as an interpolated string whose every hole becomes a parameter, so no value can ever be
/// read as SQL.
/// </summary>
internal sealed class Database(string source) : IDisposable
{
    private readonly SqliteConnection connection = new(
        new SqliteConnectionStringBuilder
        {
            DataSource = source,
            Pooling = false,
            ForeignKeys = true,
            DefaultTimeout = 5,
        }.ToString()
    );

    private readonly Dictionary<string, SqliteCommand> prepared = [];

    /// <exception cref="SqliteException">Also for a file that opens but is not sound.</exception>
    public void Open(bool waitForDisk)
    {
        connection.Open();
        if (First($"PRAGMA quick_check(1)", row => row.GetString(0)) != "ok")
            throw new SqliteException("The file is damaged.", SQLitePCL.raw.SQLITE_CORRUPT);

        using var schema = new StreamReader(typeof(Database).Assembly.GetManifestResourceStream("schema.sql")!);
        using var setUp = connection.CreateCommand();
        setUp.CommandText =
            $"PRAGMA journal_mode = WAL; PRAGMA synchronous = {(waitForDisk ? "FULL" : "NORMAL")};"
            + $"BEGIN IMMEDIATE; {schema.ReadToEnd()} COMMIT;";
        setUp.ExecuteNonQuery();
    }

    /// <summary>Runs the work completely or, when it throws, not at all.</summary>
    public T Transaction<T>(Func<Database, T> work)
    {
        Run($"BEGIN IMMEDIATE");
        try
        {
            var result = work(this);
            Run($"COMMIT");
            return result;
        }
        finally
        {
            if (SQLitePCL.raw.sqlite3_get_autocommit(connection.Handle) == 0)
                Run($"ROLLBACK");
        }
    }

    /// <summary>Gives the number of rows changed.</summary>
    public int Run(FormattableString sql) => Command(sql).ExecuteNonQuery();

    /// <summary>The first column of the first row; null without one.</summary>
    public long? Number(FormattableString sql) => Command(sql).ExecuteScalar() as long?;

    public bool Any(FormattableString sql) => Command(sql).ExecuteScalar() != null;

    public T? First<T>(FormattableString sql, Func<SqliteDataReader, T> read)
        where T : class => List(sql, read).FirstOrDefault();

    public List<T> List<T>(FormattableString sql, Func<SqliteDataReader, T> read)
    {
        using var row = Command(sql).ExecuteReader();
        var list = new List<T>();
        while (row.Read())
            list.Add(read(row));
        return list;
    }

    /// <summary>The messages that the first column holds.</summary>
    public List<T> Messages<T>(FormattableString sql, MessageParser<T> parser)
        where T : IMessage<T> => List(sql, row => parser.ParseFrom((byte[])row[0]));

    public void Dispose()
    {
        foreach (var command in prepared.Values)
            command.Dispose();
        connection.Dispose();
    }

    private SqliteCommand Command(FormattableString sql)
    {
        if (!prepared.TryGetValue(sql.Format, out var command))
        {
            var names = Enumerable.Range(0, sql.ArgumentCount).Select(n => "$p" + n).ToArray();
            command = connection.CreateCommand();
            prepared[sql.Format] = command;
            command.CommandText = string.Format(CultureInfo.InvariantCulture, sql.Format, names);
            foreach (var name in names)
                command.Parameters.AddWithValue(name, null);
        }
        for (var n = 0; n < sql.ArgumentCount; n++)
            command.Parameters[n].Value = sql.GetArgument(n) switch
            {
                null => DBNull.Value,
                IMessage message => message.ToByteArray(),
                var value => value,
            };
        return command;
    }
}
