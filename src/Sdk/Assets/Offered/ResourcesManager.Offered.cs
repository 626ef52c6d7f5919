using Engine;
using Engine.Drawing;

namespace Sdk.Assets;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class ResourcesManager
{
    /// <summary>One more folder below <c>resources/sprites</c> to look into.</summary>
    public void AddAtlasPrefix(string prefix) => atlasPrefixList.Add(FilePathTools.NormalizeDirectory(prefix).ToLowerInvariant());

    /// <summary>A sprite of an atlas; null and one log line when there is none.</summary>
    public Sprite? GetSprite(string atlasPath, string spriteName) =>
        SpriteOf(LoadSpriteAtlas(atlasPath), atlasPath, spriteName, isQuiet: false);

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
}
