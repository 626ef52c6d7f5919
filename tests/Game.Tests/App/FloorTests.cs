using System.Text.RegularExpressions;
using Engine;
using Game.App;

namespace Game.Tests.App;

public sealed partial class FloorTests
{
    // All folders that are not in the list below: a feature each.
    private const int FeatureFloor = 6;

    /// <summary>The folders of src/Game that all features stand on, or that stand on them, as floors of a house.</summary>
    private static readonly Dictionary<string, int> Floors = new()
    {
        ["Common"] = 0,
        ["Config"] = 0,
        ["Cards.Rules"] = 1,
        ["Frame"] = 1,
        ["UI"] = 2,
        ["Wallet"] = 3,
        ["Homecoming"] = 4,
        ["Ads"] = 5,
        ["Guide"] = 5,
        ["Home"] = 7,
        ["Debug"] = 8,
        ["App"] = 9,
    };

    /// <summary>
    /// Which feature uses which. The fewer, the easier it is to change one without the others: this list may only shrink.
    /// </summary>
    private static readonly Dictionary<string, string> Neighbours = new()
    {
        ["Account"] = "Hotel Social",
        ["Cards"] = "Rooms",
        ["Downloads"] = "Rooms Startup",
        ["Events"] = "Cards Hotel Profile Rooms Store Story Tasks Unlocks",
        ["Hotel"] = "Cards Rooms Story Unlocks",
        ["LevelMap"] = "Cards Events Social Story Tasks",
        ["Profile"] = "Hotel Rooms",
        ["Prompts"] = "Hotel Social",
        ["Reminders"] = "Hotel",
        ["Rooms"] = "Hotel",
        ["Social"] = "Account Hotel Rooms",
        ["Startup"] = "Account Cards Hotel Rooms",
        ["Store"] = "Cards Hotel Unlocks",
        ["Story"] = "Cards Hotel Rooms",
        ["Tasks"] = "Cards Rooms",
    };

    [Fact]
    public void AFloorUsesOnlyThoseBelowIt()
    {
        var faults =
            from use in Uses()
            where Floor(use.Used) > Floor(use.Own)
            select $"{use.File} uses {use.Used}, which lies above it: let {use.Used} plug in what is needed here (Frame/Plugs/Sockets.cs).";

        Assert.True(!faults.Any(), string.Join('\n', faults));
    }

    [Fact]
    public void AFeatureUsesOnlyTheNeighboursItHad()
    {
        var now = Uses()
            .Where(static use => Floor(use.Own) == FeatureFloor && Floor(use.Used) == FeatureFloor)
            .ToLookup(static use => (use.Own, use.Used), static use => use.File);
        var listed = (
            from feature in Neighbours
            from used in feature.Value.Split(' ')
            select (Own: feature.Key, Used: used)
        ).ToHashSet();

        var added =
            from use in now
            where !listed.Contains(use.Key)
            select $"{use.Key.Own} did not use {use.Key.Used} until now, but {string.Join(", ", use.Distinct())} does. "
                + $"Let {use.Key.Used} plug in what {use.Key.Own} needs (Frame/Plugs/Sockets.cs), move what both need to a floor below, or make {use.Key.Own} a shelf of {use.Key.Used}.";
        var gone =
            from edge in listed
            where !now.Contains(edge)
            select $"{edge.Own} no longer uses {edge.Used}: take it off the list of neighbours, so that it stays so.";

        Assert.True(!added.Concat(gone).Any(), string.Join('\n', added.Concat(gone)));
    }

    private static int Floor(string folder) => Floors.GetValueOrDefault(folder, FeatureFloor);

    private static List<(string File, string Own, string Used)> Uses()
    {
        // "Guide.Hints" reaches another folder as well as "using Game.Guide" does.
        var folderOf = new Dictionary<string, string>();
        foreach (var type in typeof(Features).Assembly.GetTypes())
            if (type.FullName!.Split('.', '+', '`') is ["Game", var folder, var inside, ..])
            {
                folderOf[$"Game.{folder}"] = folder;
                folderOf[$"{folder}.{inside}"] = folder;
            }
        foreach (var inner in Floors.Keys.Where(static folder => folder.Contains('.')))
        {
            folderOf[inner] = inner;
            folderOf[$"Game.{inner}"] = inner;
        }

        var source = Path.GetFullPath(Path.Combine(Resources.Folder, "../src/Game"));
        var uses = new List<(string File, string Own, string Used)>();
        foreach (var file in Directory.GetFiles(source, "*.cs", SearchOption.AllDirectories))
        {
            var path = Path.GetRelativePath(source, file).Replace('\\', '/');
            if (path.StartsWith("obj/", StringComparison.Ordinal) || path.StartsWith("bin/", StringComparison.Ordinal))
                continue;
            var own = FolderOfFile(path);
            var text = OwnNamespace().Replace(TextsAndComments().Replace(File.ReadAllText(file), ""), "");
            foreach (Match name in DottedName().Matches(text))
            {
                var used = folderOf.GetValueOrDefault(name.Groups["three"].Value)
                    ?? folderOf.GetValueOrDefault(name.Groups["two"].Value);
                if (used is not null && used != own)
                    uses.Add((path, own, used));
            }
        }
        Assert.Contains(uses, static use => use is { Own: "Homecoming", Used: "Frame" });
        return uses;
    }

    private static string FolderOfFile(string path)
    {
        var folders = path.Split('/')[..^1];
        if (folders.Length == 0)
            return "Common";
        return folders.Length > 1 && Floors.ContainsKey($"{folders[0]}.{folders[1]}") ? $"{folders[0]}.{folders[1]}" : folders[0];
    }

    // The first two parts of a name, and the first three when there are as many.
    [GeneratedRegex(@"(?<![\w.])(?=(?<two>\w+\.\w+))(?=(?<three>\w+\.\w+(?:\.\w+)?))")]
    private static partial Regex DottedName();

    [GeneratedRegex(@"^namespace .*", RegexOptions.Multiline)]
    private static partial Regex OwnNamespace();

    [GeneratedRegex("""//.*|"(?:[^"\\\n]|\\.)*" """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex TextsAndComments();
}
