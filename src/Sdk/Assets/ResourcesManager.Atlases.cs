using Engine;
using Engine.Drawing;
using Sdk.Core;

namespace Sdk.Assets;

// An atlas is a folder of sprites. It is looked for below the prefixes, or as a "variant" wherever the settings know its name.
public sealed partial class ResourcesManager
{
    private readonly Dictionary<string, SpriteAtlas> loadedAtlasDict = [];
    private readonly List<string> atlasPrefixList = [""];

    /// <summary>One more folder below <c>resources/sprites</c> to look into.</summary>
    public void AddAtlasPrefix(string prefix) => atlasPrefixList.Add(FilePathTools.NormalizeDirectory(prefix).ToLowerInvariant());

    /// <summary>Draws with the small pictures also in a large window.</summary>
    public static void UseSDAtlas(bool useSd)
    {
        Singletons.OnReset(static () => Sprite.KeepsSmall = false);
        Sprite.KeepsSmall = useSd;
    }

    public static bool IsSdVariant() => Sprite.KeepsSmall;

    /// <summary>By its name or a path that ends in it: "CommonUI", "CommonUI/CommonUI".</summary>
    public SpriteAtlas? LoadSpriteAtlas(string name) => Hold(Prefixed(name) ?? SpriteAtlas.NameOf(name));

    /// <summary>The same, when it is there.</summary>
    public void LoadSpriteAtlasAsync(string name, Action<SpriteAtlas?> onFinished) =>
        MainThread.Post(() => onFinished(LoadSpriteAtlas(name)));

    /// <summary>Also finds an atlas in a deeper folder.</summary>
    public SpriteAtlas? LoadSpriteAtlasVariant(string atlasName) => Hold(Variant(atlasName));

    /// <summary>Null and one log line when there is none.</summary>
    public Sprite? GetSprite(string atlasPath, string spriteName) =>
        SpriteOf(LoadSpriteAtlas(atlasPath), atlasPath, spriteName, isQuiet: false);

    public Sprite? GetSpriteVariant(string atlasName, string spriteName, bool ignoreErrorLog = false) =>
        SpriteOf(LoadSpriteAtlasVariant(atlasName), atlasName, spriteName, ignoreErrorLog);

    /// <summary>The bundle that an atlas is packed into; null for a name that no atlas has.</summary>
    public static string? GetNormalSpriteAtlasPath(string atlasName) =>
        GetExistingSpriteAtlasPath(atlasName) is { } folder ? AssetBundle.KeyOf("sprites/" + folder) : null;

    public static string? GetExistingSpriteAtlasPath(string atlasName) =>
        AtlasConfigController.Instance.GetAtlasPath(atlasName)?.HdPath;

    /// <summary>Forgets an atlas; its sprites stay as they are.</summary>
    public void UnloadSpriteAtlas(string name) =>
        atlasPrefixList.ForEach(prefix => loadedAtlasDict.Remove(prefix + SpriteAtlas.NameOf(name)));

    public void UnloadSpriteAtlasByName(string atlasName) => loadedAtlasDict.Remove(Variant(atlasName));

    /// <summary>Forgets an atlas and frees the pixels of its sprites; one that is drawn again comes back by itself.</summary>
    public void UnloadSpriteAtlasImmediate(string name) =>
        atlasPrefixList.ForEach(prefix => ReleaseAtlas(prefix + SpriteAtlas.NameOf(name), free: true));

    public void UnloadSpriteAtlasImmediateVariant(string atlasName) => ReleaseAtlas(Variant(atlasName), free: true);

    /// <summary>The same for a name that may end like its bundle.</summary>
    public void UnloadSpriteAtlasImmediateExist(string atlasName) =>
        UnloadSpriteAtlasImmediateVariant(
            atlasName.EndsWith(AssetBundle.Ending, StringComparison.Ordinal) ? atlasName[..^AssetBundle.Ending.Length] : atlasName
        );

    /// <summary>By its folder.</summary>
    public void ReleaseAtlas(string path, bool free)
    {
        if (!loadedAtlasDict.Remove(KeyOf(path), out var loaded))
            return;
        if (free)
            loaded.Release();
        ReleaseRes(path, free);
    }

    /// <summary>Names of the loaded atlases.</summary>
    public List<string> GetAllCachedAtlasName() => [.. loadedAtlasDict.Keys.Select(FilePathTools.GetFileName)];

    private string? Prefixed(string name) =>
        atlasPrefixList
            .Select(prefix => prefix + SpriteAtlas.NameOf(name))
            .FirstOrDefault(path => loadedAtlasDict.ContainsKey(path) || Resources.Has<SpriteAtlas>(path));

    // The settings come last: making them walks all sprites.
    private string Variant(string name) => Prefixed(name) ?? KeyOf(GetExistingSpriteAtlasPath(name) ?? SpriteAtlas.NameOf(name));

    private SpriteAtlas? Hold(string path)
    {
        if (!loadedAtlasDict.TryGetValue(path, out var atlas) && (atlas = LoadResource<SpriteAtlas>(path)) is not null)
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
}
