using Engine.Drawing;
using Sdk.Core;

namespace Sdk.Assets;

/// <summary>
/// Knows the folder of each atlas by its name. The list is made of what the build has baked, when it is first asked for.
/// </summary>
public sealed class AtlasConfigController : Singletion<AtlasConfigController>
{
    public AtlasConfigController() => ParseAtlasPath("");

    public List<AtlasPathNode> AtlasPathNodeList { get; } = [];

    /// <summary>The atlas of exactly that name; folders before it do not count.</summary>
    public AtlasPathNode? GetAtlasPath(string atlasName) => AtlasPathNodeList.Find(node => node.AtlasName == NameOf(atlasName));

    /// <summary>Adds the atlases below a folder; of two with one name that nearer to the top holds, or the later.</summary>
    public void ParseAtlasPath(string path)
    {
        foreach (
            var folder in Sprites
                .Like(path)
                .Select(static sprite => sprite.Name[..Math.Max(sprite.Name.LastIndexOf('/'), 0)])
                .Distinct()
                .OrderByDescending(static folder => folder.Count(static letter => letter == '/'))
        )
        {
            AtlasPathNodeList.RemoveAll(node => node.AtlasName == NameOf(folder));
            AtlasPathNodeList.Add(new AtlasPathNode(NameOf(folder), folder));
        }
    }

    private static string NameOf(string path) => path[(path.LastIndexOf('/') + 1)..];
}
