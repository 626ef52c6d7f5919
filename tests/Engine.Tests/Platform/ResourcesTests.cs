/*
 * Checks how resources are looked up by path in several folders, kept, and released. The
 * constructor fills two folders and hands them to the static Resources, and Dispose withdraws them
 * before it deletes the files.
 */
namespace Engine.Tests.Platform;

public sealed class ResourcesTests : Scene, IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("resources").FullName;

    /// <summary>
    /// Records with equal paths are equal, so the test compares references to tell a kept thing
    /// from one loaded anew.
    /// </summary>
    private sealed record Thing(string Path);

    public ResourcesTests()
    {
        Write("resources/Tables/Towns.json", "[1]");
        // Both folders hold this path, so the text shows which one is searched first.
        Write("resources/tables/notes.txt", "from the first folder");
        Write("build/tables/notes.txt", "from the second");
        Write("build/sprites/icons/coin.webp", "");
        Resources.Use(folder + "/resources", folder + "/build");
    }

    public void Dispose()
    {
        Resources.Use();
        Directory.Delete(folder, true);
    }

    private void Write(string path, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, path))!);
        File.WriteAllText(Path.Combine(folder, path), text);
    }

    [Theory]
    [InlineData("tables/towns", "[1]")]
    [InlineData("TABLES//Towns.JSON", "[1]")]
    [InlineData("/tables/notes", "from the first folder")]
    [InlineData("tables/none", null)]
    [InlineData("../secret", null)]
    public void TextsAreFoundInAnyLetterCaseButOnlyInTheGamesFolders(string path, string? text)
    {
        // This file lies beside both folders, so '../secret' names a file that exists and must
        // still not be found.
        Write("secret.txt", "not for the game");
        Assert.Equal(text is not null, Resources.Has<string>(path));
        Assert.Equal(text, Resources.Load<string>(path));
        Assert.Equal(text, Resources.Load<string>(path));
        // A missing file is logged once, however often it is asked for.
        Assert.Equal(text is null ? 1 : 0, Lines.Count);
    }

    [Fact]
    public void LoadedThingsAreKeptUntilReleased()
    {
        // The loader returns null for a missing file, which makes Has answer false.
        Resources.Register<Thing>(static path =>
            Resources.FindFile("sprites/" + path, ".webp") is { } file ? new Thing(file) : null
        );
        var coin = Resources.Load<Thing>("icons/coin");
        Assert.NotNull(coin);
        // Letter case and doubled slashes do not make another key, neither here nor in Release.
        Assert.Same(coin, Resources.Load<Thing>("Icons//Coin"));
        Resources.Release("icons/COIN");
        Assert.NotSame(coin, Resources.Load<Thing>("icons/coin"));
        Assert.False(Resources.Has<Thing>("icons/gem"));
        Assert.Equal(["sprites/icons/coin.webp"], Resources.FilesIn("Sprites/icons"));
    }
}
