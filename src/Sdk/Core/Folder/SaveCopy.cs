using System.Security.Cryptography;
using System.Text.Json;
using Engine.Data;
using Sdk.Storage;

namespace Sdk.Core;

/// <summary>A file of the player's folder, recognised by its content and not by its name.</summary>
internal sealed class SaveCopy
{
    public SaveCopy(FileCopy file)
    {
        File = file;
        Keys = CipherKeys.TryParse(file.Content);
        Values = Keys == null && file.IsWhole ? PreferenceStore.TryParse(file.Content) : null;
    }

    public FileCopy File { get; }

    /// <summary>The keys in the file; null when it holds none.</summary>
    public CipherKeys? Keys { get; }

    /// <summary>The preferences in the file; null when it holds none.</summary>
    public PreferenceStore? Values { get; }

    /// <summary>Whether the preferences are from before the first save.</summary>
    public bool IsBlank => Values != null && !Values.HasKey(StorageManager.DataKey);

    /// <summary>
    /// The keys that open this save. Each new game gets new keys, so they also tell which game the save belongs to. All copies
    /// try the same list from its start, so the copies of one game have the same object here, even when several files hold its
    /// keys.
    /// </summary>
    public CipherKeys? OpenedBy { get; private set; }

    /// <summary>The card level that its player has reached.</summary>
    public int Level { get; private set; }

    /// <summary>Looks for the keys that open the save, and reads the level that is in it.</summary>
    public void Open(IEnumerable<CipherKeys> keys)
    {
        if (Values != null && !IsBlank)
            OpenedBy = keys.FirstOrDefault(TryOpen);
    }

    private bool TryOpen(CipherKeys keys)
    {
        // The manager has the keys of this run.
        using var aes = Aes.Create();
        aes.Key = keys.PreferencesKey;
        try
        {
            var save = Convert.FromBase64String(Values!.GetString(StorageManager.DataKey));
            using var json = JsonDocument.Parse(aes.DecryptCbc(save, keys.PreferencesIV));
            var progress = new StorageSolitaire();
            if (json.RootElement.TryGetProperty(nameof(StorageSolitaire), out var record))
                ((ISaved)progress).Read(record);
            Level = progress.CurrentSolitaireLevel;
            return true;
        }
        catch (Exception error)
            when (error
                    is FormatException
                        or CryptographicException
                        or JsonException
                        or InvalidOperationException
                        or ArgumentException
            )
        {
            return false;
        }
    }
}
