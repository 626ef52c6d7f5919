using System.Text.RegularExpressions;
using Engine;
using Game.App;

namespace Game.Tests.App;

public sealed partial class FloorTests
{
    // Each folder that is not in the list below is a feature.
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
    public void NoCircleOfFolders()
    {
        var uses = Uses().ToLookup(static use => (use.Own, use.Used), static use => use.File);
        // The step with the fewest files is the one to mend, and as a rule the newest.
        var closing = (
            from use in uses
            let files = use.Distinct().ToList()
            orderby files.Count
            let back = Way(use.Key.Used, use.Key.Own)
            where back is not null
            select $"{use.Key.Own} uses {string.Join(", which uses ", back)}: a circle, which {string.Join(", ", files)} closes. "
                + $"Let {use.Key.Used} plug in what {use.Key.Own} needs (Frame/Plugs/Sockets.cs), or move what both need to a floor below."
        ).FirstOrDefault();

        Assert.True(closing is null, closing);

        // The folders on the shortest way from one to the other, both included; null when there is none.
        List<string>? Way(string from, string to)
        {
            var ways = new Queue<List<string>>([
                [from],
            ]);
            var seen = new HashSet<string> { from };
            while (ways.TryDequeue(out var way))
            {
                if (way[^1] == to)
                    return way;
                foreach (var next in uses.Select(static use => use.Key).Where(key => key.Own == way[^1] && seen.Add(key.Used)))
                    ways.Enqueue([.. way, next.Used]);
            }
            return null;
        }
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
            var text = OwnNamespace().Replace(TextsAndComments().Replace(File.ReadAllText(file), "${code}"), "");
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

    // An interpolated text has code in it, and stays.
    [GeneratedRegex("""//.*|(?<code>\$"(?:[^"\\\n]|\\.)*")|"(?:[^"\\\n]|\\.)*" """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex TextsAndComments();
}
