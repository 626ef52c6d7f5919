using Engine;
using Engine.Drawing;
using Sdk.Core;

namespace Sdk.Assets;

public sealed partial class ResourcesManager
{
    /// <summary>One more folder below <c>resources/sprites</c> to look into.</summary>
    public void AddAtlasPrefix(string prefix) => atlasPrefixList.Add(FilePathTools.NormalizeDirectory(prefix).ToLowerInvariant());

    /// <summary>Loads an atlas in the next frame. One that is loaded already is handed over at once.</summary>
    public void LoadSpriteAtlasAsync(string name, Action<SpriteAtlas?> onFinished)
    {
        if (loadedAtlasDict.GetValueOrDefault(Prefixed(name) ?? "") is { } held)
            onFinished(held);
        else
            MainThread.Post(() => onFinished(LoadSpriteAtlas(name)));
    }

    /// <summary>The bundle that an atlas is packed into; null for a name that no atlas has.</summary>
    public static string? GetNormalSpriteAtlasPath(string atlasName) =>
        AtlasConfigController.Instance.GetAtlasPath(atlasName) is { } node
            ? BundleOf(IsSdVariant() ? node.SdPath : node.HdPath)
            : null;

    /// <summary>Forgets an atlas; its sprites stay as they are.</summary>
    public void UnloadSpriteAtlas(string name) =>
        atlasPrefixList.ForEach(prefix => loadedAtlasDict.Remove(prefix + SpriteAtlas.NameOf(name)));

    public void UnloadSpriteAtlasByName(string atlasName)
    {
        if (Variant(atlasName) is { } path)
            loadedAtlasDict.Remove(path);
    }

    public void UnloadSpriteAtlasImmediateVariant(string atlasName)
    {
        if (Variant(atlasName) is { } path)
            ReleaseAtlas(path, free: true);
    }

    /// <summary>Unloads an atlas by a name that may end like its bundle.</summary>
    public void UnloadSpriteAtlasImmediateExist(string atlasName) =>
        UnloadSpriteAtlasImmediateVariant(
            atlasName.EndsWith(AssetBundle.Ending, StringComparison.Ordinal) ? atlasName[..^AssetBundle.Ending.Length] : atlasName
        );

    /// <summary>Names of the loaded atlases.</summary>
    public List<string> GetAllCachedAtlasName() => [.. loadedAtlasDict.Keys.Select(FilePathTools.GetFileName)];

    public static bool IsSdVariant() => Sprite.KeepsSmall;

    /// <summary>
    /// Also finds an atlas in a deeper folder, and uses the small pictures until the bundle of the large ones is here.
    /// </summary>
    /// <param name="forceBundle">Only from a bundle, not from the shipped files.</param>
    public SpriteAtlas? LoadSpriteAtlasVariant(string atlasName, bool forceBundle = false)
    {
        if (Variant(atlasName) is not { } path)
            return null;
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

    private static string? Variant(string name) => GetExistingSpriteAtlasPath(name) is { } path ? KeyOf(path) : null;

    private static string BundleOf(string folder) => AssetBundle.KeyOf("sprites/" + folder);

    /// <summary>Forgets the atlas of a folder.</summary>
    public void ReleaseAtlas(string path, bool free)
    {
        if (loadedAtlasDict.Remove(KeyOf(path), out var loaded) && free)
            loaded.Release();
    }

    // Some callers join paths with two slashes, and some have no path.
    private static string KeyOf(string? name)
    {
        var key = FilePathTools.NormalizePath(name ?? "").ToLowerInvariant();
        while (key.Contains("//", StringComparison.Ordinal))
            key = key.Replace("//", "/", StringComparison.Ordinal);
        return key;
    }
}
