using Engine.Drawing;
using Sdk.Core;

namespace Sdk.Assets;

/// <summary>Finds the folder of an atlas by its name. The list is made from the built sprites when it is first needed.</summary>
public sealed class AtlasConfigController : Singletion<AtlasConfigController>
{
    public AtlasConfigController() => ParseAtlasPath("");

    public List<AtlasPathNode> AtlasPathNodeList { get; } = [];

    /// <summary>The atlas with exactly this name, without folders.</summary>
    public AtlasPathNode? GetAtlasPath(string atlasName) =>
        AtlasPathNodeList.Find(node => node.AtlasName == FilePathTools.GetFileName(atlasName));

    /// <summary>
    /// Adds the atlases below a folder. Of two with the same name, the one nearer to the top is kept, or else the later one.
    /// </summary>
    public void ParseAtlasPath(string path)
    {
        var deepestFirst = Sprites
            .Like(path)
            .Select(static sprite => FilePathTools.GetDirectoryName(sprite.Name))
            .Distinct()
            .OrderByDescending(static folder => folder.Count(static letter => letter == '/'));
        foreach (var folder in deepestFirst)
        {
            AtlasPathNodeList.RemoveAll(node => node.AtlasName == FilePathTools.GetFileName(folder));
            AtlasPathNodeList.Add(new AtlasPathNode(FilePathTools.GetFileName(folder), folder));
        }
    }
}
