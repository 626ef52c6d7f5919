using Engine;
using Engine.Drawing;
using Sdk.Core;

namespace Sdk.Assets;

/// <summary>
/// Finds sprites by the name of their atlas, which is a folder of sprites. To load something by its path, take
/// <see cref="Resources.Load{T}"/>. Main thread only.
/// </summary>
public sealed partial class ResourcesManager : Manager<ResourcesManager>
{
    private readonly Dictionary<string, SpriteAtlas> loadedAtlasDict = [];

    // The folders in which an atlas is looked for. A "variant" is found in every folder that the settings know.
    private readonly List<string> atlasPrefixList = [""];

    /// <summary>Draws with the small pictures also in a large window.</summary>
    public static void UseSDAtlas(bool useSd)
    {
        Singletons.OnReset(static () => Sprite.KeepsSmall = false);
        Sprite.KeepsSmall = useSd;
    }

    public static bool IsSdVariant() => Sprite.KeepsSmall;

    /// <summary>Loads an atlas by its name or by a path that ends in it: "CommonUI", "CommonUI/CommonUI".</summary>
    public SpriteAtlas? LoadSpriteAtlas(string name) => Hold(Prefixed(name) ?? SpriteAtlas.NameOf(name));

    /// <summary>
    /// Also finds an atlas in a deeper folder, and uses the small pictures until the bundle of the large ones is here.
    /// </summary>
    /// <param name="forceBundle">Only from a bundle, not from the shipped files.</param>
    public SpriteAtlas? LoadSpriteAtlasVariant(string atlasName, bool forceBundle = false)
    {
        var path = Variant(atlasName);
        if (forceBundle && !MountedBundles.Instance.Names.Contains(BundleOf(path)))
            return null;
        return Hold(path);
    }

    /// <summary>A sprite of such an atlas; null and one log line when there is none.</summary>
    public Sprite? GetSpriteVariant(string atlasName, string spriteName, bool forceBundle = false, bool ignoreErrorLog = false) =>
        SpriteOf(LoadSpriteAtlasVariant(atlasName, forceBundle), atlasName, spriteName, ignoreErrorLog);

    /// <summary>The folder of the large atlas when its bundle is here, else of the small one.</summary>
    public static string? GetExistingSpriteAtlasPath(string atlasName)
    {
        if (AtlasConfigController.Instance.GetAtlasPath(atlasName) is not { } node)
        {
            Log.Warning("SpriteAtlas Path Error:" + atlasName);
            return null;
        }
        // Shipped atlases are always here.
        if (!AssetConfigController.Instance.UseAssetBundle)
            return node.HdPath;
        var usesLarge = !IsSdVariant() && FilePathTools.IsFileExists(BundleOf(node.HdPath));
        return usesLarge ? node.HdPath : node.SdPath;
    }

    /// <summary>Forgets an atlas and frees the pixels of its sprites. A sprite that is drawn again is loaded again.</summary>
    public void UnloadSpriteAtlasImmediate(string name) =>
        atlasPrefixList.ForEach(prefix => ReleaseAtlas(prefix + SpriteAtlas.NameOf(name), free: true));

    /// <summary>Forgets the atlas of a folder.</summary>
    public void ReleaseAtlas(string path, bool free)
    {
        if (loadedAtlasDict.Remove(KeyOf(path), out var loaded) && free)
            loaded.Release();
    }

    /// <summary>Frees the memory of unused resources. Those loaded lately stay.</summary>
    public void UnLoadAllCache() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);

    private string? Prefixed(string name) =>
        atlasPrefixList
            .Select(prefix => prefix + SpriteAtlas.NameOf(name))
            .FirstOrDefault(path => loadedAtlasDict.ContainsKey(path) || Resources.Has<SpriteAtlas>(path));

    private string Variant(string name) =>
        AtlasConfigController.Instance.GetAtlasPath(name) is null
            ? Prefixed(name) ?? SpriteAtlas.NameOf(name)
            : KeyOf(GetExistingSpriteAtlasPath(name)!);

    private static string BundleOf(string folder) => AssetBundle.KeyOf("sprites/" + folder);

    private SpriteAtlas? Hold(string path)
    {
        if (loadedAtlasDict.TryGetValue(path, out var held))
            return held;
        var atlas = Resources.Load<SpriteAtlas>(path);
        if (atlas is not null)
            loadedAtlasDict.Add(path, atlas);
        return atlas;
    }

    private static Sprite? SpriteOf(SpriteAtlas? atlas, string atlasName, string spriteName, bool isQuiet)
    {
        var sprite = atlas?.GetSprite(spriteName);
        if (sprite is null && !isQuiet)
            Log.Warning($"sprite load error, atlas : {atlasName}, sprite name : {spriteName}");
        return sprite;
    }

    // Some callers join paths with two slashes.
    private static string KeyOf(string name)
    {
        var key = FilePathTools.NormalizePath(name).ToLowerInvariant();
        while (key.Contains("//", StringComparison.Ordinal))
            key = key.Replace("//", "/", StringComparison.Ordinal);
        return key;
    }
}
