using Engine;
using Engine.Drawing;
using Sdk.Assets;

namespace Sdk.Tests.Assets;

public sealed class ResourcesManagerTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("resources").FullName;
    private readonly ResourcesManager resources;

    public ResourcesManagerTests()
    {
        Host.Reset();
        Write("configs/qz7/rules.txt", "one");
        Write("configs/other.txt", "other");
        Write("sprites/sprites.txt", "fruit/apple\t10\t10\t0\t0\t0\t0\t0\t0\nfruit/pear\t10\t10\t0\t0\t0\t0\t0\t0\n");
        Resources.Use(folder);
        Sprites.Refresh();
        resources = ResourcesManager.Instance;
        resources.Clear();
    }

    public void Dispose()
    {
        Resources.Use();
        Sprites.Refresh();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void One_resource_is_read_once_however_its_path_is_written()
    {
        var first = resources.LoadResource<string>("Configs/QZ7/rules");
        Write("configs/qz7/rules.txt", "two");
        Assert.Same(first, resources.LoadResource<string>(@"configs\\qz7//RULES"));
        resources.ReleaseRes("configs/qz7/rules");
        Assert.Equal("two", resources.LoadResource<string>("configs/qz7/rules"));
        Assert.Null(resources.LoadResource<string>("configs/qz7/missing"));
    }

    [Fact]
    public void What_is_old_goes_when_something_else_is_loaded()
    {
        var first = resources.LoadResource<string>("configs/qz7/rules");
        Host.Step(121);
        Assert.Same(first, resources.LoadResource<string>("configs/qz7/rules"));
        resources.LoadResource<string>("configs/other");
        Assert.NotSame(first, resources.LoadResource<string>("configs/qz7/rules"));
    }

    [Fact]
    public void An_atlas_is_a_folder_of_sprites()
    {
        Assert.Equal("fruit/apple", resources.GetSprite("Fruit/Fruit", "apple")?.Name);
        Assert.Same(resources.LoadSpriteAtlas("fruit"), resources.LoadSpriteAtlas("SpriteAtlas/Fruit/Fruit"));
        Assert.Equal(["fruit"], resources.GetAllCachedAtlasName());
        Assert.Null(resources.GetSpriteVariant("fruit", "plum"));
        Assert.Null(resources.LoadSpriteAtlas("vegetables"));
        resources.UnloadSpriteAtlasImmediate("Fruit/Fruit");
        Assert.Empty(resources.GetAllCachedAtlasName());
    }

    private void Write(string path, string text)
    {
        FilePathTools.CreateFolderByFilePath(Path.Combine(folder, path));
        File.WriteAllText(Path.Combine(folder, path), text);
    }
}
