using System.Globalization;
using Engine;

namespace Game.Debug;

/// <summary>
/// Draws the entries of any keyed collection: with a search box when it is long, and in nested pages, so that a pass reads only
/// what is open.
/// </summary>
public static class GUIContainerTools
{
    private const int LongestName = 27;
    private const int NameEnds = 12;

    // Large collections are read again less often: after a second for each so many entries.
    private const int KeysASecond = 2_000;

    private static readonly Dictionary<string, DictionaryGUIState> guiCache = [];
    private static long lastCacheRecycleCheck;

    public interface IDictParser
    {
        int Size(object collection);

        object?[] Keys(Inspector.Options options, object collection);

        object? Get(object dict, object? key);

        void Set(object dict, object? key, object? value);

        Type? ValueType(object dict);

        bool Resizable(object collection);

        object Resize(object collection, int size);
    }

    /// <summary>True when an entry was changed; it is written back by then.</summary>
    public static bool EditDict(Inspector inspector, string path, object dict, IDictParser parser) =>
        new Entries(inspector, path, dict, parser).Draw(KeysToShow(inspector.options, path, dict, parser));

    // The keys that fit the search. They are kept for a while, because reading a large collection at every pass would take too long.
    private static object?[] KeysToShow(Inspector.Options options, string path, object dict, IDictParser parser)
    {
        RemoveDeadCache();
        if (!guiCache.TryGetValue(path, out var state))
        {
            state = new();
            guiCache[path] = state;
        }
        state.lastVisit = Time.RealNow;
        var size = parser.Size(dict);
        state.searchInput.Draw(isWanted: size >= options.showSearchAtSize);

        var wanted = new DictionaryDisplay(size, state.searchInput.Filter, options.sortFields);
        // The clock begins anew with each start of the game; this cache does not.
        var isFresh = state.display == wanted && Math.Abs(Time.RealNow - state.builtAt) < size / KeysASecond;
        // The pass of an input has to find the controls that were there, so new entries and a new search wait for the next layout.
        // Entries that are gone cannot be drawn.
        var canWait = !Gui.Current.IsLayout && size >= state.display.size;
        if (ReferenceEquals(state.dict.Target, dict) && (isFresh || canWait))
            return state.resultKeys;
        var keys = FilterKeys(parser.Keys(options, dict), wanted.filter);
        state.dict.Target = dict;
        state.display = wanted;
        state.resultKeys = wanted.sort ? Sorted(keys) : keys;
        state.builtAt = Time.RealNow;
        return state.resultKeys;
    }

    public static string CutName(object? key)
    {
        var text = TextOf(key).Replace("\n", "", StringComparison.Ordinal);
        return text.Length > LongestName ? $"{text[..NameEnds]}...{text[^NameEnds..]}" : text;
    }

    private static string TextOf(object? key) => key is null ? "null" : Convert.ToString(key, CultureInfo.InvariantCulture) ?? "";

    private static object?[] FilterKeys(object?[] keys, string filter) =>
        filter.Length == 0
            ? keys
            : [.. keys.Where(key => key is not null && TextOf(key).Contains(filter, StringComparison.Ordinal))];

    // The order that sortFields asks for: numbers of one type by their value, all other keys by their text.
    private static object?[] Sorted(object?[] keys)
    {
        var types = keys.Select(static key => key?.GetType()).Distinct().ToArray();
        return types is [{ IsPrimitive: true }] ? [.. keys.Order()] : [.. keys.OrderBy(TextOf, StringComparer.Ordinal)];
    }

    private static void RemoveDeadCache()
    {
        // Once a second is enough.
        var now = (long)Time.RealNow;
        if (lastCacheRecycleCheck == now)
            return;
        lastCacheRecycleCheck = now;
        foreach (var (path, state) in guiCache)
            if (!state.dict.IsAlive && Math.Abs(Time.RealNow - state.lastVisit) > 1)
                guiCache.Remove(path);
    }

    /// <summary>Draws the entries of one collection.</summary>
    private sealed record Entries(Inspector Inspector, string Path, object Dict, IDictParser Parser)
    {
        /// <summary>
        /// A long list is folded into groups, and those into groups again, until none is longer than a page. True when an entry was
        /// changed.
        /// </summary>
        public bool Draw(ReadOnlySpan<object?> keys)
        {
            var page = Math.Max(Inspector.options.listBucketSize, 2);
            var changed = false;
            if (keys.Length <= page)
            {
                foreach (var key in keys)
                    changed |= DrawOne(key);
                return changed;
            }
            long step = page;
            while (step * page < keys.Length)
                step *= page;
            for (var start = 0; start < keys.Length; start += (int)step)
                changed |= DrawGroup(keys.Slice(start, Math.Min((int)step, keys.Length - start)));
            return changed;
        }

        private bool DrawGroup(ReadOnlySpan<object?> keys)
        {
            var groupPath = $"{Path}[{keys[0]}~{keys[^1]}]";
            using (Gui.Current.Named(groupPath))
                if (!Inspector.Fold(groupPath, CutName(keys[0]) + ", ..."))
                    return false;
            using var indent = GUITools.Indent();
            return Draw(keys);
        }

        private bool DrawOne(object? key)
        {
            var value = Parser.Get(Dict, key);
            return Inspector.Inspect(
                CutName(key),
                $"{Path}.{TextOf(key)}",
                value,
                Parser.ValueType(Dict),
                OnValueChanged: Replace
            );

            void Replace(object? edited)
            {
                // A struct is a copy, also when only a part of it was edited.
                if (edited is ValueType || !ReferenceEquals(edited, value))
                    Parser.Set(Dict, key, edited);
            }
        }
    }

    /// <summary>The settings for which the shown keys were made.</summary>
    private readonly record struct DictionaryDisplay(int size, string filter, bool sort);

    private sealed class DictionaryGUIState
    {
        public readonly WeakReference dict = new(null);
        public readonly SearchInputState searchInput = new();
        public DictionaryDisplay display;
        public object?[] resultKeys = [];
        public double lastVisit;
        public double builtAt;
    }

    /// <summary>What is typed counts after a pause of half a second. Without a pause it counts once a second.</summary>
    private sealed class SearchInputState
    {
        private const double Pause = 0.5;
        private const double Every = 1;

        private string filter = "";
        private string text = "";
        private double? inputStart;
        private double lastTextChange;
        private double lastFilterChange = double.NegativeInfinity;

        /// <summary>An emptied field shows all at once.</summary>
        public string Filter => text.Length == 0 ? "" : filter;

        public void Draw(bool isWanted)
        {
            if (!isWanted)
            {
                text = "";
                filter = "";
                return;
            }
            string typed;
            using (GUITools.Indent())
                typed = GUITools.SearchField("Search: ", text);
            var now = Time.RealNow;
            if (typed != text)
            {
                text = typed;
                lastTextChange = now;
                inputStart ??= now;
            }
            else if (Math.Abs(now - lastTextChange) > Pause)
                inputStart = null;
            var isDue = inputStart is not { } start || Math.Min(Math.Abs(now - start), Math.Abs(now - lastFilterChange)) > Every;
            if (text == filter || !isDue)
                return;
            filter = text;
            lastFilterChange = now;
        }
    }
}
