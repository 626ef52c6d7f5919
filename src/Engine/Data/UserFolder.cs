namespace Engine.Data;

/// <summary>The one folder that holds everything a player owns. Only one running game can have it open.</summary>
public sealed class UserFolder : IDisposable
{
    private readonly FileStream held;

    private UserFolder(string path, FileStream held)
    {
        Path = path;
        this.held = held;
    }

    /// <summary>Where the folder is when no other was asked for.</summary>
    public static string DefaultPath { get; } =
        System.IO.Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            "PelicanPeaks"
        );

    /// <summary>The folder's full path.</summary>
    public string Path { get; }

    /// <summary>
    /// Opens the folder for this run; null when another game uses it or it cannot be written, and a sentence that says so.
    /// </summary>
    public static UserFolder? TryOpen(string? path, out string problem)
    {
        path = System.IO.Path.GetFullPath(path ?? DefaultPath);
        var lockFile = System.IO.Path.Combine(path, "in-use.lock");
        problem = "";
        try
        {
            Directory.CreateDirectory(path);
            // The system lets go of the lock when the game ends, however it ends.
            return new UserFolder(path, new FileStream(lockFile, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (Exception error) when (DiskErrors.IsOfDisk(error))
        {
            problem =
                DiskErrors.IsLocked(error)
                    ? "Pelican Peaks is already running. Close it first, or start this one with another user folder."
                : DiskErrors.IsFull(error)
                    ? $"The disk is full, so your game could not be saved in {path}. Make some room and start again."
                : DiskErrors.IsReadOnly(error)
                    ? $"Your game could not be saved, because {path} is read-only. Allow writing there and start again."
                : $"Your saved game cannot be opened: {error.Message}";
        }
        return null;
    }

    /// <summary>The full path of a file in the folder.</summary>
    public string PathOf(string name) => System.IO.Path.Combine(Path, name);

    /// <summary>Lets another game open the folder.</summary>
    public void Dispose() => held.Dispose();
}
