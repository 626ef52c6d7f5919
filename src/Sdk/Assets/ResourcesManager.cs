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

    // The folders in which an atlas is looked for.
    private readonly List<string> atlasPrefixList = [""];

    /// <summary>Loads an atlas by its name or by a path that ends in it: "CommonUI", "CommonUI/CommonUI".</summary>
    public SpriteAtlas? LoadSpriteAtlas(string name) => Hold(Prefixed(name) ?? SpriteAtlas.NameOf(name));

    /// <summary>A sprite of an atlas; null and one log line when there is none.</summary>
    public Sprite? GetSprite(string atlasPath, string spriteName) =>
        SpriteOf(LoadSpriteAtlas(atlasPath), atlasPath, spriteName, isQuiet: false);

    /// <summary>Forgets an atlas and frees the pixels of its sprites. A sprite that is drawn again is loaded again.</summary>
    public void UnloadSpriteAtlasImmediate(string name)
    {
        foreach (var prefix in atlasPrefixList)
            if (loadedAtlasDict.Remove(prefix + SpriteAtlas.NameOf(name), out var loaded))
                loaded.Release();
    }

    /// <summary>
    /// Suggests a garbage collection. Loaded resources stay: <see cref="Engine.Platform.NativeMemory.TidyBetweenScenes"/>
    /// releases trees.
    /// </summary>
    public void UnLoadAllCache() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);

    /// <summary>Draws with the small pictures also in a large window.</summary>
    public static void UseSDAtlas(bool useSd)
    {
        Singletons.OnReset(static () => Sprite.KeepsSmall = false);
        Sprite.KeepsSmall = useSd;
    }

    private string? Prefixed(string name) =>
        atlasPrefixList
            .Select(prefix => prefix + SpriteAtlas.NameOf(name))
            .FirstOrDefault(path => loadedAtlasDict.ContainsKey(path) || Resources.Has<SpriteAtlas>(path));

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
            Log.Warning(
                atlas is null
                    ? $"sprite load error:{atlasName}:{spriteName}"
                    : $"sprite load error, atlas : {atlasName}, sprite name : {spriteName}"
            );
        return sprite;
    }
}
