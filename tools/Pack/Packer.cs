using System.Text.Json;
using System.Text.RegularExpressions;
using Sdk.Assets;

namespace Pack;

/// <summary>Makes a bundle of each resource folder, and the version file that lists them.</summary>
/// <param name="roots">A file that several have is taken from the first.</param>
public sealed class Packer(params string[] roots)
{
    // The first that fits a bundle's key holds; all else is common.
    private static readonly (string Group, Regex Keys)[] Groups =
    [
        (
            AssetBundleEnum.HomeRoom,
            new(@"^(roomres/(prefabs|configs)/room/room\d+|sprites/(icon\d+|rooms/.+|roomres/textures/blueprint/room\d+))\.ab$")
        ),
        (AssetBundleEnum.Map, new(@"^sprites/hotel/map-\d+\.ab$")),
        (AssetBundleEnum.World, new(@"^sprites/hotel/world-\d+\.ab$")),
        (AssetBundleEnum.CardSkinRes, new("^sprites/cardskin")),
        (AssetBundleEnum.CardPass, new(@"^(ui/cardpass|configs/cardpassdataconfig\.ab$)")),
        (AssetBundleEnum.Config, new("^configs/")),
    ];

    private readonly List<Shelf> shelves = Prepare(roots);

    /// <summary>
    /// Publishes the next version beside the earlier ones, its file last. When nothing has changed, the last one stays.
    /// </summary>
    public VersionInfo Write(string target)
    {
        var folder = Path.Combine(target, FilePathTools.targetName);
        var file = Path.Combine(folder, VersionManager.RemoteVersionFileName);
        var last = File.Exists(file) ? VersionInfo.Parse(File.ReadAllText(file)) : null;
        var id = Shelf.Hash(shelves.Select(static shelf => shelf.Key + shelf.HashString));
        if (last?.UniqueID == id)
            return last;

        var number = 1;
        while (Directory.Exists(Path.Combine(folder, Name(number))))
            number++;
        var name = Name(number);
        var version = new VersionInfo
        {
            Version = name,
            UniqueID = id,
            ZephraVersion = VersionInfo.EngineVersion,
        };
        // Several are written at a time, while the loop below lists them in order.
        var written = shelves
            .AsParallel()
            .AsOrdered()
            .Select(shelf => (shelf, shelf.Write(Path.Combine(folder, name, shelf.Key))));
        foreach (var (shelf, md5) in written)
        {
            var group = GroupOf(shelf.Key);
            var isCommon = AssetBundleEnum.Whole.Contains(group);
            var needs = shelf.SpriteBundles().Where(key => GroupOf(key) == group && shelves.Exists(each => each.Key == key));
            version.ResGroups.TryAdd(group, new() { Version = name, UpdateWholeGroup = isCommon });
            version
                .ResGroups[group]
                .Add(
                    shelf.Key,
                    new()
                    {
                        AssetBundleName = shelf.Key,
                        HashString = shelf.HashString,
                        Md5 = md5,
                        // Common bundles are always there.
                        DependenciesBundleNames = isCommon ? [] : [.. needs],
                    }
                );
        }
        return VersionManager.CreateFile(folder, VersionManager.RemoteVersionFileName, version.ToJson())
            ? version
            : throw new IOException($"{file} cannot be written.");

        static string Name(int number) => $"v{AssetConfigController.Instance.VersionCode}_0_{number}";
    }

    /// <summary>One folder as an event's own file; answers the name that its schedule must give.</summary>
    public string WriteEvent(string target, string eventId, string resourceFolder)
    {
        var shelf = shelves.Find(each => each.Key == AssetBundle.KeyOf(resourceFolder) && !each.Key.Contains('_'))
            ?? throw new InvalidDataException($"There is no folder '{resourceFolder}', or it has a '_' in its name.");
        var folder = Path.Combine(target, FilePathTools.targetName, "activities", eventId);
        var part = Path.Combine(folder, "part");
        var md5 = shelf.Write(part);
        var path = shelf.Key[..^AssetBundle.Ending.Length].Replace('/', '_');
        var name = $"{path}_{shelf.HashString[..8]}_{md5}{AssetBundle.Ending}";
        File.Move(part, Path.Combine(folder, name), overwrite: true);
        return name;
    }

    /// <summary>Makes a published version the one that the program comes with.</summary>
    public static void Ship(VersionInfo version, string target, string build)
    {
        FilePathTools.DeleteDirectory(Path.Combine(build, "assetpack"));
        FilePathTools.CopyDirectory(
            Path.Combine(target, FilePathTools.targetName, version.Version!),
            Path.Combine(build, "assetpack")
        );
        var groups = version.ResGroups.Select(
            static (group, place) =>
                new BundleGroup(
                    group.Key,
                    group.Value.Version!,
                    place,
                    [
                        .. group.Value.AssetBundles.Keys.Select(static key => new BundleState(
                            key[..^AssetBundle.Ending.Length],
                            InInitialPacket: true
                        )),
                    ],
                    group.Value.UpdateWholeGroup
                )
        );
        Put(AssetConfigController.GroupsFile + ".json", JsonSerializer.Serialize(groups));
        Put(VersionManager.BuiltInPath + ".txt", version.ToJson());

        void Put(string path, string text)
        {
            FilePathTools.CreateFolderByFilePath(Path.Combine(build, path));
            File.WriteAllText(Path.Combine(build, path), text);
        }
    }

    private static List<Shelf> Prepare(string[] roots)
    {
        // A studio's own step may still add files to the folders.
        AssetConfigController.Instance.ProjectPretreatmentDelegate?.ExecutePretreatment();
        return Shelf.Read(roots);
    }

    private static string GroupOf(string key) =>
        Array.Find(Groups, each => each.Keys.IsMatch(key)).Group ?? AssetBundleEnum.Common;
}
