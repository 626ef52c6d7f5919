using Engine;

namespace Sdk.Assets;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class ResourcesManager
{
    /// <summary>One more folder below <c>resources/sprites</c> to look into.</summary>
    public void AddAtlasPrefix(string prefix) => atlasPrefixList.Add(FilePathTools.NormalizeDirectory(prefix).ToLowerInvariant());

    /// <summary>Loads an atlas, and calls back when it is there.</summary>
    public void LoadSpriteAtlasAsync(string name, Action<SpriteAtlas?> onFinished) =>
        MainThread.Post(() => onFinished(LoadSpriteAtlas(name)));

    /// <summary>The bundle that an atlas is packed into; null for a name that no atlas has.</summary>
    public static string? GetNormalSpriteAtlasPath(string atlasName) =>
        AtlasConfigController.Instance.GetAtlasPath(atlasName) is { } node
            ? BundleOf(IsSdVariant() ? node.SdPath : node.HdPath)
            : null;

    /// <summary>Forgets an atlas; its sprites stay as they are.</summary>
    public void UnloadSpriteAtlas(string name) =>
        atlasPrefixList.ForEach(prefix => loadedAtlasDict.Remove(prefix + SpriteAtlas.NameOf(name)));

    public void UnloadSpriteAtlasByName(string atlasName) => loadedAtlasDict.Remove(Variant(atlasName));

    public void UnloadSpriteAtlasImmediateVariant(string atlasName) => ReleaseAtlas(Variant(atlasName), free: true);

    /// <summary>Unloads an atlas by a name that may end like its bundle.</summary>
    public void UnloadSpriteAtlasImmediateExist(string atlasName) =>
        UnloadSpriteAtlasImmediateVariant(
            atlasName.EndsWith(AssetBundle.Ending, StringComparison.Ordinal) ? atlasName[..^AssetBundle.Ending.Length] : atlasName
        );

    /// <summary>Names of the loaded atlases.</summary>
    public List<string> GetAllCachedAtlasName() => [.. loadedAtlasDict.Keys.Select(FilePathTools.GetFileName)];

    /// <summary>Loads a resource in the next frame. One that is loaded already is handed over at once.</summary>
    public void LoadResourceAsync<T>(string name, Action<T?> onFinished, bool isAddCache = true)
        where T : class
    {
        if (dicCacheObject.GetValueOrDefault(KeyOf(name))?.Obj is T kept)
            onFinished(kept);
        else
            MainThread.Post(() => onFinished(LoadResource<T>(name, addToCache: isAddCache)));
    }

    /// <summary>Forgets a resource that was loaded ahead.</summary>
    public void RemoveCacheByPath(string name) => dicCacheObject.Remove(KeyOf(name));

    public void SetObjectCacheDuration(int seconds) => objectCacheDuration = seconds;

    public void SetBundleCacheDuration(int seconds) => bundleCacheDuration = seconds;

    /// <summary>Sets the endings that a type's files have in bundles, unless some are set already.</summary>
    public void RegisterTypeSuffix(Type t, params string[] suffix) => typeSuffixArray.TryAdd(t, suffix);
}
