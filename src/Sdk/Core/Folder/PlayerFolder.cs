using System.Collections.Concurrent;
using Engine;
using Engine.Data;
using Sdk.Storage;

namespace Sdk.Core;

/// <summary>Everything that is kept for one player: preferences, the save's keys and the log.</summary>
public static class PlayerFolder
{
    private static readonly ConcurrentQueue<SaveNews> News = new();

    private static bool isSaveMissing;

    static PlayerFolder() =>
        SafeFile.Failed += static (path, error) =>
        {
            if (Path.GetDirectoryName(path) == Location)
                Tell(DiskErrors.IsFull(error) ? SaveNews.DiskFull : SaveNews.CannotWrite);
        };

    /// <summary>The folder in use; null when nothing is kept after the run.</summary>
    public static string? Location { get; private set; }

    /// <summary>Whether the player has to be told something.</summary>
    public static bool HasNews => !News.IsEmpty;

    /// <summary>Uses a player's folder from now on. Without one nothing is written to the disk.</summary>
    /// <exception cref="UnreadableFileException">The save cannot be read just now. The game must not start.</exception>
    public static void Open(string? folder)
    {
        Preferences.Open(null);
        CipherKeys.Use(new(), null);
        News.Clear();
        isSaveMissing = false;
        Location = null;
        if (folder == null)
            return;
        folder = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
        Location = folder;
        try
        {
            var news = new SaveRecovery(folder).Run();
            if (news != null)
                Tell(news.Value);
            isSaveMissing = !Preferences.HasKey(StorageManager.DataKey);
        }
        // A file that cannot be moved out of the way also stops the start, because the game would overwrite it.
        catch (Exception error) when (DiskErrors.IsOfDisk(error))
        {
            Log.Error((error.InnerException ?? error).Message);
            throw error as UnreadableFileException ?? new UnreadableFileException(folder, error);
        }
    }

    /// <summary>The next thing to tell the player, once.</summary>
    public static bool TryTakeNews(out SaveNews news) => News.TryDequeue(out news);

    /// <summary>
    /// Called when the copy on the game's own server was used. If the folder had no save, the player is not told of a new game.
    /// </summary>
    internal static void TookServersCopy()
    {
        if (!isSaveMissing)
            return;
        isSaveMissing = false;
        // Takes out each of the news once, and puts back all but that of a new game.
        for (var left = News.Count; left > 0 && News.TryDequeue(out var news); left--)
            if (news != SaveNews.Reset)
                News.Enqueue(news);
        Log.Info("The game goes on from its server's copy.");
        Tell(SaveNews.Restored);
    }

    internal static void Tell(SaveNews news)
    {
        if (news == SaveNews.Reset)
            isSaveMissing = true;
        if (News.Contains(news))
            return;
        News.Enqueue(news);
        Log.Warning(
            news switch
            {
                SaveNews.Restored => "The newest saved game could not be used. The game goes on from the best copy.",
                SaveNews.Reset =>
                    "No saved game could be opened, so a new game begins unless the server has a copy. The old files stay in the folder.",
                SaveNews.DiskFull => "The disk is full: progress cannot be saved.",
                _ => "The folder cannot be written to: progress cannot be saved.",
            }
        );
    }
}
