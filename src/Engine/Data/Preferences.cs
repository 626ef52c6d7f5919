namespace Engine.Data;

/// <summary>The game's own preference store: named texts and numbers that outlive the run.</summary>
public static class Preferences
{
    /// <summary>The name of its file in the user folder.</summary>
    public const string FileName = "preferences.json";

    private static PreferenceStore store = new();

    static Preferences() => AppDomain.CurrentDomain.ProcessExit += (_, _) => store.Flush();

    /// <summary>The last write did not reach the disk.</summary>
    public static bool HasFailed => store.HasFailed;

    /// <summary>Takes the values of a user folder from now on; without a folder they start empty and stay in memory.</summary>
    public static void Open(string? folder)
    {
        store.Flush();
        store = new PreferenceStore(folder == null ? null : Path.Combine(folder, FileName));
    }

    /// <summary>Takes the values of this store from now on.</summary>
    public static void Use(PreferenceStore values)
    {
        store.Flush();
        store = values;
    }

    /// <summary>
    /// Ends like a killed program: earlier saves reach the disk, and later changes do not. For tools and tests.
    /// </summary>
    public static void Abandon()
    {
        store.WaitForSave();
        store = new PreferenceStore(null, store);
    }

    /// <summary>The text kept under the key, or the default.</summary>
    public static string GetString(string key, string fallback = "") => store.GetString(key, fallback);

    /// <summary>Keeps a text.</summary>
    public static void SetString(string key, string value) => store.SetString(key, value);

    /// <summary>Keeps a text that is made when it is first read or written, on whichever thread does that.</summary>
    public static void SetString(string key, Func<string> make) => store.SetString(key, make);

    /// <summary>Keeps bytes as base64 text. The store takes the array over; a large one never becomes a string.</summary>
    public static void SetBytes(string key, byte[] value) => store.SetBytes(key, value);

    /// <summary>Keeps bytes that are made when they are first read or written, on whichever thread does that.</summary>
    public static void SetBytes(string key, Func<byte[]> make) => store.SetBytes(key, make);

    /// <summary>The whole number kept under the key, or the default.</summary>
    public static int GetInt(string key, int fallback = 0) => store.GetInt(key, fallback);

    /// <summary>Keeps a whole number.</summary>
    public static void SetInt(string key, int value) => store.SetInt(key, value);

    /// <summary>The number kept under the key, or the default.</summary>
    public static float GetFloat(string key, float fallback = 0) => store.GetFloat(key, fallback);

    /// <summary>Keeps a number.</summary>
    public static void SetFloat(string key, float value) => store.SetFloat(key, value);

    /// <summary>Whether something is kept under the key.</summary>
    public static bool HasKey(string key) => store.HasKey(key);

    /// <summary>Forgets one key.</summary>
    public static void DeleteKey(string key) => store.DeleteKey(key);

    /// <summary>Forgets everything, or all but some keys.</summary>
    public static void DeleteAll(Predicate<string>? but = null) => store.DeleteAll(but);

    /// <summary>Has the changes written to disk in the background, without waiting.</summary>
    public static void Save() => store.Save();

    /// <summary>Returns when what <see cref="Save"/> has taken is on disk; for other threads.</summary>
    public static void WaitForSave() => store.WaitForSave();

    /// <summary>Writes the changes and returns when they are on disk: for a pause and the end of the game.</summary>
    public static bool Flush() => store.Flush();
}
