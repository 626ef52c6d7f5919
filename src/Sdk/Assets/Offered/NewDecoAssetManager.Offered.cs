using Engine.Drawing;

namespace Sdk.Assets;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class NewDecoAssetManager
{
    /// <summary>Loads a picture file in the same way.</summary>
    public ResObject? LoadJpeg(string key, Action<object?> callback) =>
        Load(key, callback, static path =>
            path.EndsWith(AssetBundle.Ending, StringComparison.Ordinal)
                ? FromBundle<Sprite>(path)
                : Sprite.From(File.ReadAllBytes(FilePathTools.GetBundleLoadPath(path)))
        );

    public AssetBundle? LoadDummyMaterialAssetBundle() =>
        PathOf(PathManager.DummyMaterialBundleName) is { } path ? ResourcesManager.Instance.LoadBundle(path, []) : null;
}
