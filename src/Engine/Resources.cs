using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Everything the game loads by path: window trees, sprites, texts, sounds. Letter case and doubled slashes do not matter.
/// </summary>
public static class Resources
{
    private static readonly string[] TextEndings = ["", ".json", ".txt", ".xml", ".csv", ".srt"];
    private static readonly List<Action<string?>> Forgetters = [];
    private static Lazy<ResourceIndex> index = new(ResourceIndex.Find);

    static Resources() =>
        Register(
            static path => FindFile(path, TextEndings) is { } file ? File.ReadAllText(file) : null,
            static path => FindFile(path, TextEndings) is not null,
            keep: false
        );

    /// <summary>The <c>resources</c> folder that is in use.</summary>
    public static string Folder => index.Value.Folder;

    /// <summary>
    /// Sets how a type is loaded: null when there is no such resource. Without <paramref name="has"/>, the resource is loaded to
    /// find out whether it exists.
    /// </summary>
    public static void Register<T>(Func<string, T?> load, Func<string, bool>? has = null, bool keep = true)
        where T : class
    {
        Kind<T>.Load = load;
        Kind<T>.Has = has ?? (path => GetOrLoad<T>(path) is not null);
        Kind<T>.Keeps = keep;
        Kind<T>.Kept.Clear();
        lock (Forgetters)
            if (!Forgetters.Contains(Kind<T>.Forget))
                Forgetters.Add(Kind<T>.Forget);
    }

    /// <summary>
    /// Loads and keeps a <see cref="GameObject"/> template, a <see cref="Drawing.Sprite"/> or a text (string); null and one log
    /// line when missing.
    /// </summary>
    public static T? Load<T>(string path)
        where T : class
    {
        path = ResourceIndex.Tidy(path);
        var found = GetOrLoad<T>(path);
        if (found is null && Kind<T>.Missing.TryAdd(path, true))
            Log.Warning($"No {Kind<T>.Name} '{path}'");
        return found;
    }

    /// <summary>True when there is such a resource.</summary>
    public static bool Has<T>(string path)
        where T : class
    {
        path = ResourceIndex.Tidy(path);
        return Kind<T>.Kept.ContainsKey(path) || Kind<T>.Has(path);
    }

    /// <summary>Forgets a kept resource, so that the next load reads it anew.</summary>
    public static void Release(string path)
    {
        path = ResourceIndex.Tidy(path);
        lock (Forgetters)
            foreach (var forget in Forgetters)
                forget(path);
    }

    /// <summary>
    /// Forgets all kept resources of a type when there are more than this many. Each is read again when it is next needed.
    /// </summary>
    internal static bool ReleaseAbove<T>(int most)
        where T : class
    {
        if (Kind<T>.Kept.Count <= most)
            return false;
        Kind<T>.Kept.Clear();
        return true;
    }

    /// <summary>
    /// The file at a path below <c>resources</c> or <c>build</c>, with the first of the endings that exists; null when there is
    /// none.
    /// </summary>
    public static string? FindFile(string path, params ReadOnlySpan<string> endings) => index.Value.FindFile(path, endings);

    /// <summary>Paths of all files in a folder and below, as "levels/12.json".</summary>
    public static IEnumerable<string> FilesIn(string folder) => index.Value.FilesIn(folder);

    /// <summary>
    /// Uses other folders, the first one first: for tests and tools. Without any, looks for the game's own again.
    /// </summary>
    public static void Use(params string[] folders) =>
        Replace(folders.Length == 0 ? new(ResourceIndex.Find) : new(() => new ResourceIndex(folders)));

    /// <summary>Replaces shipped files, by path, by others. Earlier replacements end.</summary>
    public static void Cover(IReadOnlyList<KeyValuePair<string, string>> files)
    {
        var isCovering = index.IsValueCreated && index.Value.Cover.Count > 0;
        if (files.Count == 0 && !isCovering)
            return;
        Replace(new(new ResourceIndex(index.Value, files)));
    }

    /// <summary>The shipped text at a path that is replaced; null when it is not replaced.</summary>
    public static string? CoveredText(string path) =>
        index.Value.FindCovered(path, TextEndings) is { } file ? File.ReadAllText(file) : null;

    /// <summary>The files that <see cref="Cover"/> has set, by path.</summary>
    internal static IReadOnlyList<KeyValuePair<string, string>> Covering => index.Value.Cover;

    /// <summary>Finds files by another index from now on, and forgets all that the last one has found.</summary>
    private static void Replace(Lazy<ResourceIndex> next)
    {
        index = next;
        Drawing.Sprites.Refresh();
        lock (Forgetters)
            foreach (var forget in Forgetters)
                forget(null);
    }

    private static T? GetOrLoad<T>(string path)
        where T : class
    {
        if (Kind<T>.Kept.TryGetValue(path, out var kept))
            return kept;
        var loaded = Kind<T>.Load(path);
        // Two threads may load the same resource; both get the one that was loaded first.
        return loaded is null || !Kind<T>.Keeps ? loaded : Kind<T>.Kept.GetOrAdd(path, loaded);
    }

    private static class Kind<T>
        where T : class
    {
        public static readonly ConcurrentDictionary<string, T> Kept = new(StringComparer.OrdinalIgnoreCase);
        public static readonly ConcurrentDictionary<string, bool> Missing = new(StringComparer.OrdinalIgnoreCase);
        public static readonly string Name =
            typeof(T) == typeof(string) ? "text"
            : typeof(T) == typeof(GameObject) ? "object"
            : typeof(T).Name.ToLowerInvariant();
        public static Func<string, T?> Load = static _ => null;
        public static Func<string, bool> Has = static _ => false;
        public static bool Keeps = true;

        // Forgets the resource at a path, or without one all of them.
        public static readonly Action<string?> Forget = static path =>
        {
            if (path is null)
                Kept.Clear();
            else
                Kept.TryRemove(path, out _);
            Missing.Clear();
        };
    }
}
