using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace Server.Data;

/// <summary>
/// Keeps the server's file: opens it when first needed, lets one call work at a time, sets a damaged one aside.
/// </summary>
internal sealed class Store(ServerOptions options) : IDisposable
{
    private readonly string? path = options.Folder is null ? null : Path.Combine(options.Folder, "server.db");
    private readonly Lock turn = new();
    private Database? database;
    private bool disposed;

    public T Work<T>(Func<Database, T> work)
    {
        lock (turn)
        {
            ObjectDisposedException.ThrowIf(disposed, this);
            try
            {
                database ??= Open();
                return database.Transaction(work);
            }
            catch (SqliteException error) when (path != null && error.SqliteErrorCode is SQLITE_CORRUPT or SQLITE_NOTADB)
            {
                // A new, empty server knows no tokens and no saves: the game signs in again and uploads its own.
                SetAside(path);
                database = Open();
                return database.Transaction(work);
            }
        }
    }

    /// <exception cref="IOException">The file cannot be used; the message names it.</exception>
    public void Check()
    {
        try
        {
            Work(static _ => true);
        }
        catch (SqliteException error)
        {
            throw new IOException($"{path} cannot be used: {error.Message}", error);
        }
    }

    public void Dispose()
    {
        lock (turn)
        {
            disposed = true;
            Close();
        }
    }

    private Database Open()
    {
        if (path != null && !File.Exists(path))
            CreatePrivate(path);
        var opened = new Database(path ?? ":memory:");
        try
        {
            opened.Open(options.WaitForDisk);
            return opened;
        }
        catch
        {
            opened.Dispose();
            throw;
        }
    }

    private void Close()
    {
        database?.Dispose();
        database = null;
    }

    private void SetAside(string file)
    {
        Close();
        var aside = Enumerable.Range(1, int.MaxValue).Select(n => $"{file}.damaged-{n}").First(name => !File.Exists(name));
        foreach (var ending in (string[])["-wal", "-shm", ""])
            if (File.Exists(file + ending))
                File.Move(file + ending, aside + ending, overwrite: true);
        options.Log?.Invoke($"The server's file was damaged and is set aside as {Path.GetFileName(aside)}.");
    }

    // SQLite gives its side files the rights of this one.
    private static void CreatePrivate(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var how = new FileStreamOptions { Mode = FileMode.OpenOrCreate, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            how.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        File.Open(file, how).Dispose();
    }
}
