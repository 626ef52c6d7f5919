using Engine;

namespace Game.Tests.UI;

public class TreeFileTests : Scene
{
    /// <summary>
    /// A wrong attribute, a missing sprite or piece anywhere in the game's windows is named here with file and line.
    /// </summary>
    [Fact]
    public void EveryTreeIsReadWithoutAFault()
    {
        var files = new[] { "UI", "pieces", "characters", "Debug" }
            .SelectMany(Resources.FilesIn)
            .Where(path => path.EndsWith(".xml", StringComparison.Ordinal))
            .ToList();
        Assert.True(files.Count > 30);
        foreach (var file in files)
            Assert.True(Resources.Load<GameObject>(file[..^4]));
        Assert.True(Lines.Count == 0, string.Join("\n", Lines));
    }
}
