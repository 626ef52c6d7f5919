using System.Diagnostics.CodeAnalysis;
using Engine;
using Engine.Drawing;
using Sdk.Core;

namespace Sdk.Assets;

/// <summary>
/// Finds an atlas by its name. Without a list in the settings, one is made from the built sprites when it is first needed, and
/// gets those that are downloaded later.
/// </summary>
public sealed class AtlasConfigController : Singletion<AtlasConfigController>
{
    public const string AtlasConfigPath = "Settings/AtlasConfigController";

    private const string Ending = ".spriteatlas";
    private const string ExportFolder = "Export/";

    public AtlasConfigController()
    {
        if (Utils.ReadResource<Dictionary<string, List<AtlasPathNode>>>(AtlasConfigPath) is { } settings)
            AtlasPathNodeList = settings.GetValueOrDefault(nameof(AtlasPathNodeList)) ?? [];
        else
        {
            AddSprites("");
            MountedBundles.Instance.Changed += () => AddSprites("");
        }
    }

    [AllowNull]
    public List<AtlasPathNode> AtlasPathNodeList
    {
        get;
        set => field = value ?? [];
    } = [];

    /// <summary>The atlas with exactly this name, without folders.</summary>
    public AtlasPathNode? GetAtlasPath(string atlasName) =>
        AtlasPathNodeList.Find(node => node.AtlasName == atlasName[(atlasName.LastIndexOf('/') + 1)..]);

    /// <summary>
    /// Adds the atlases below a folder, or all for "": those of built sprites, and the atlas files of a project whose export lies
    /// among the resources.
    /// </summary>
    public void ParseAtlasPath(string path)
    {
        AddSprites(path);
        var files = Path.Join(Resources.Folder, path);
        if (Directory.Exists(files))
            SearchDirectory(files);
    }

    // Of two folders with the same name, the one nearer to the top is kept, or else the later one.
    private void AddSprites(string path)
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

    /// <summary>Adds the atlas files of a folder and of all below it.</summary>
    public void SearchDirectory(string path)
    {
        GetFileName(path);
        foreach (var folder in Directory.GetDirectories(path))
            SearchDirectory(folder);
    }

    /// <summary>Adds the atlas files of one folder. Those of small pictures belong to the large ones.</summary>
    public void GetFileName(string path)
    {
        foreach (var file in Directory.GetFiles(path, "*" + Ending))
        {
            var name = Path.GetFileName(file);
            if (name.Contains(".SD", StringComparison.Ordinal))
                continue;
            Log.Info(file);
            AddAtlasPathNode(name, file);
        }
    }

    /// <summary>Adds the atlas of a file, or changes the one that has its name. Its path counts from the export folder.</summary>
    public void AddAtlasPathNode(string atlasName, string fullPath)
    {
        var name = atlasName[..^Ending.Length];
        // A path without that folder stays whole.
        var relativePath = fullPath.Replace('\\', '/').Split(ExportFolder, 2)[^1];
        var node = GetAtlasPath(name);
        if (node is null)
        {
            node = new AtlasPathNode(name, "");
            AtlasPathNodeList.Add(node);
        }
        RefreshAtlasPath(node, relativePath);
    }

    /// <summary>Gives an atlas the path of its file. A file of small pictures alone changes nothing.</summary>
    public void RefreshAtlasPath(AtlasPathNode atlasPathNode, string relativePath)
    {
        if (!relativePath.Contains("/Sd/", StringComparison.Ordinal))
            atlasPathNode.HdPath = relativePath[..^Ending.Length];
        atlasPathNode.SdPath = atlasPathNode.HdPath;
    }
}
