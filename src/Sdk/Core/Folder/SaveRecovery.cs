using Engine;
using Engine.Data;

namespace Sdk.Core;

/// <summary>
/// Finds the save to go on with: every copy in the folder is tried with every key. Nothing is changed before all have been
/// read, and a file that is in the way is renamed, never written over; it is tried again at each start.
/// </summary>
internal sealed class SaveRecovery
{
    private const string KeysName = "keys.json";

    // Endings for files that were set aside: "damaged" for incomplete ones, "unused" for ones without use so far, and "replaced"
    // for a game that had to make way for one with a higher level.
    private const string Damaged = "damaged";
    private const string Unused = "unused";
    private const string Replaced = "replaced";

    private readonly string keysPath;
    private readonly string savePath;
    private readonly string[] inUse;
    private readonly List<SaveCopy> copies;

    // The save to go on with; null when none can be opened.
    private readonly SaveCopy? best;

    /// <exception cref="UnreadableFileException">A file that could hold the save or its keys cannot be read.</exception>
    public SaveRecovery(string folder)
    {
        keysPath = Path.Combine(folder, KeysName);
        savePath = Path.Combine(folder, Preferences.FileName);
        inUse = [savePath, SafeFile.Previous(savePath), keysPath, SafeFile.Previous(keysPath)];
        Directory.CreateDirectory(folder);
        var others = Directory
            .GetFiles(folder, Preferences.FileName + ".*")
            .Concat(Directory.GetFiles(folder, KeysName + ".*"))
            .Order(StringComparer.Ordinal);
        copies = [.. inUse.Union(others).Select(SafeFile.Look).OfType<FileCopy>().Select(file => new SaveCopy(file))];
        // Passes over files that were only half written when the program was ended.
        copies.RemoveAll(copy => !copy.File.IsWhole && IsFresh(copy));
        var keys = copies.OrderByDescending(copy => copy.File.IsWhole).Select(copy => copy.Keys).OfType<CipherKeys>().ToList();
        foreach (var copy in copies)
            copy.Open(keys);
        best = Best();
    }

    // The program was ended between the writing of the best save and its renaming.
    private bool WasInterrupted => best?.File.Path == SafeFile.Fresh(savePath);

    // The game was started before, but ended without a first save.
    private bool HasNeverSaved =>
        best == null && At(savePath) is { IsBlank: true } && At(SafeFile.Previous(savePath)) is null or { IsBlank: true };

    /// <summary>Uses the best save and its keys, and writes them to their places. Returns what the player must be told.</summary>
    public SaveNews? Run()
    {
        var keys = best?.OpenedBy ?? KeysWithoutSave() ?? new CipherKeys();
        foreach (var copy in copies)
            if (WhyAside(copy, keys) is { } word)
                SafeFile.SetAside(copy.File.Path, word);
        // The preferences are written first. Keys without preferences then always mean that a save was lost.
        UsePreferences();
        var areKept = Holds(At(keysPath), keys) && Holds(At(SafeFile.Previous(keysPath)), keys);
        CipherKeys.Use(keys, areKept ? null : keysPath);
        return News();
    }

    private CipherKeys? KeysWithoutSave() => HasNeverSaved ? At(keysPath)?.Keys ?? At(SafeFile.Previous(keysPath))?.Keys : null;

    /// <summary>Without a save, goes on with preferences from before the first one, if there are any.</summary>
    private void UsePreferences()
    {
        if (WasInterrupted)
            SafeFile.FinishWrite(savePath);
        var source = best ?? copies.Find(copy => copy.IsBlank && inUse.Contains(copy.File.Path));
        var store = new PreferenceStore(savePath, source?.Values);
        Preferences.Use(store);
        var isInPlace = WasInterrupted || (source != null && source == At(savePath));
        if (!isInPlace)
            store.Rewrite();
    }

    private SaveNews? News()
    {
        if (best == null)
        {
            var isGameLost = !HasNeverSaved && copies.Exists(copy => !copy.IsBlank);
            return isGameLost ? SaveNews.Reset : null;
        }
        if (best == At(savePath) || WasInterrupted)
            return null;
        Log.Info($"The game goes on from {best.File.Path}.");
        return SaveNews.Restored;
    }

    /// <summary>Takes the last copy of each game, and of several games the one with the highest level.</summary>
    private SaveCopy? Best() =>
        copies
            .Where(copy => copy.OpenedBy != null)
            .GroupBy(copy => copy.OpenedBy)
            .Select(game => game.MaxBy(copy => copy.Values!.Writes)!)
            .OrderBy(IsReplaced)
            .ThenByDescending(copy => copy.Level)
            .ThenByDescending(copy => copy.Values!.Writes)
            .FirstOrDefault();

    /// <summary>The ending with which a file is set aside; null when it stays as it is.</summary>
    private string? WhyAside(SaveCopy copy, CipherKeys keys)
    {
        // The save of another game.
        if (copy.OpenedBy != null && copy.OpenedBy != keys)
            return IsReplaced(copy) ? null : Replaced;
        // Set aside at an earlier start.
        if (!inUse.Contains(copy.File.Path) && !IsFresh(copy))
            return null;
        var isForKeys = copy.File.Path.StartsWith(keysPath, StringComparison.Ordinal);
        var belongs = isForKeys ? Holds(copy, keys) : copy.OpenedBy != null || copy.IsBlank;
        if (belongs)
            return null;
        return copy.File.IsWhole ? Unused : Damaged;
    }

    private SaveCopy? At(string path) => copies.Find(copy => copy.File.Path == path);

    private bool IsFresh(SaveCopy copy) =>
        copy.File.Path == SafeFile.Fresh(savePath) || copy.File.Path == SafeFile.Fresh(keysPath);

    private static bool Holds(SaveCopy? copy, CipherKeys keys) => copy is { File.IsWhole: true } && keys.IsSame(copy.Keys);

    private static bool IsReplaced(SaveCopy copy) =>
        Path.GetExtension(copy.File.Path).StartsWith("." + Replaced, StringComparison.Ordinal);
}
