using Engine;
using Engine.Drawing;
using Engine.Prefabs;

namespace Sdk.Assets;

// Reads single files of a bundle that is not mounted.
public sealed partial class AssetBundle
{
    /// <summary>
    /// A text, bytes, a tree or a picture, by its file name with or without the ending; null when there is none.
    /// </summary>
    public T? LoadAsset<T>(string name)
        where T : class
    {
        var kind = typeof(T);
        var names = new List<string> { name };
        ResourcesManager.Instance.AddSuffix(kind, name, names);
        var file = names.Select(FileNamed).FirstOrDefault(static found => found is not null);
        return file is null ? null : Read(kind, file) as T;
    }

    private string? FileNamed(string name) =>
        Files.Values.FirstOrDefault(file => Path.GetFileName(file).Equals(name, StringComparison.OrdinalIgnoreCase));

    private object? Read(Type kind, string file)
    {
        if (kind == typeof(string))
            return File.ReadAllText(file);
        if (kind == typeof(GameObject))
            return Prefab.Read(File.ReadAllText(file), $"{Name}/{Path.GetFileName(file)}");
        if (kind == typeof(Sprite))
            return Sprite.From(File.ReadAllBytes(file));
        return File.ReadAllBytes(file);
    }
}
