using System.Text.RegularExpressions;
using Engine;
using Game.App;

namespace Game.Tests.App;

public sealed partial class FloorTests
{
    private const int FeatureFloor = 4;

    private static readonly Dictionary<string, int> Floors = new()
    {
        ["Common"] = 0,
        ["Config"] = 0,
        ["Frame"] = 1,
        ["UI"] = 2,
        ["Homecoming"] = 3,
        ["Debug"] = 5,
        ["App"] = 6,
    };

    [Fact]
    public void AFloorUsesOnlyThoseBelowIt()
    {
        // "Cards.Rules" reaches another folder as well as "using Game.Cards" does.
        var folderOf = new Dictionary<string, string>();
        foreach (var type in typeof(Features).Assembly.GetTypes())
            if (type.FullName!.Split('.', '+', '`') is ["Game", var folder, var inside, ..])
                folderOf[$"Game.{folder}"] = folderOf[$"{folder}.{inside}"] = folder;

        var source = Path.GetFullPath(Path.Combine(Resources.Folder, "../src/Game"));
        var files = Directory.GetFiles(source, "*.cs", SearchOption.AllDirectories);
        var faults =
            from file in files
            let path = Path.GetRelativePath(source, file)
            let own = path.Split(Path.DirectorySeparatorChar)[0]
            where own is not ("obj" or "bin")
            from name in DottedName().Matches(TextsAndComments().Replace(File.ReadAllText(file), ""))
            let used = folderOf.GetValueOrDefault(name.Groups[1].Value)
            where used is not null && Floor(used) > (own.EndsWith(".cs", StringComparison.Ordinal) ? 0 : Floor(own))
            select $"{path} uses {name.Groups[1].Value}";

        Assert.Contains(files, static file => file.EndsWith("Sockets.cs", StringComparison.Ordinal));
        Assert.True(!faults.Any(), string.Join('\n', faults));
    }

    private static int Floor(string folder) => Floors.GetValueOrDefault(folder, FeatureFloor);

    [GeneratedRegex(@"(?<![\w.])(?=(\w+\.\w+))")]
    private static partial Regex DottedName();

    [GeneratedRegex("""//.*|"(?:[^"\\\n]|\\.)*" """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex TextsAndComments();
}
