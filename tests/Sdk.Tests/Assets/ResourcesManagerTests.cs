/*
 * Checks how ResourcesManager caches resources and sprite atlases, and how AtlasConfigController
 * and AssetConfigPrototype turn names and patterns into folders. Each test works on its own set of
 * files, written by the constructor and removed with Dispose. The managers are shared instances,
 * so the cache is cleared before each test, and tests that count atlas nodes empty that list
 * first. An atlas here is a folder of the sprite list, and a node can give it a large and a small
 * path.
 */
using Engine;
using Engine.Tests;
using Sdk.Assets;

namespace Sdk.Tests.Assets;

public sealed class ResourcesManagerTests : IDisposable
{
    private readonly OwnResources files = new();
    private readonly ResourcesManager resources;

    public ResourcesManagerTests()
    {
        Host.Reset();
        files.Write("configs/qz7/rules.txt", "one");
        files.Write("configs/other.txt", "other");
        // Behind each name, its size and edges.
        string[] sprites = ["fruit/apple", "fruit/pear", "shop/Nuts/hazel"];
        // One line per sprite, with tabs between the fields. The folder in front of the name makes
        // the atlas, so this list holds "fruit" with two sprites and "shop/Nuts" with one.
        files.Write("sprites/sprites.txt", string.Concat(sprites.Select(static name => $"{name}\t10\t10\t0\t0\t0\t0\t0\t0\n")));
        resources = ResourcesManager.Instance;
        // The shared manager may still hold what an earlier test loaded from other files under the
        // same paths.
        resources.Clear();
    }

    public void Dispose() => files.Dispose();

    [Fact]
    public void OneResourceIsReadOnceHoweverItsPathIsWritten()
    {
        var first = resources.LoadResource<string>("Configs/QZ7/rules");
        // The file changes after the first load. Getting the same object back therefore proves
        // that the cache answered, and "two" appears once the entry is released.
        files.Write("configs/qz7/rules.txt", "two");
        Assert.Same(first, resources.LoadResource<string>(@"configs\\qz7//RULES"));
        resources.ReleaseRes("configs/qz7/rules");
        Assert.Equal("two", resources.LoadResource<string>("configs/qz7/rules"));
        Assert.Null(resources.LoadResource<string>("configs/qz7/missing"));
        Assert.Null(resources.LoadResource<string>(null));
    }

    [Fact]
    public void ATreeThatWasDestroyedIsReadAgain()
    {
        files.Write("UI/tree.xml", "<Node />");
        var first = resources.LoadResource<GameObject>("UI/tree")!;
        Assert.Same(first, resources.LoadResource<GameObject>("UI/tree"));
        // The cache still refers to this tree, but a destroyed object must not be handed out
        // again.
        first.Destroy();
        Assert.False(resources.LoadResource<GameObject>("UI/tree")!.IsDestroyed);
    }

    [Fact]
    public void WhatIsOldGoesWhenSomethingElseIsLoaded()
    {
        var first = resources.LoadResource<string>("configs/qz7/rules");
        Host.Step(121);
        // An old entry is still returned when it is the one asked for. Asking does not make it
        // young again, since the load of another resource right after this drops it.
        Assert.Same(first, resources.LoadResource<string>("configs/qz7/rules"));
        resources.LoadResource<string>("configs/other");
        Assert.NotSame(first, resources.LoadResource<string>("configs/qz7/rules"));
    }

    [Fact]
    public void AnAtlasIsAFolderOfSprites()
    {
        Assert.Equal("fruit/apple", resources.GetSprite("Fruit/Fruit", "apple")?.Name);
        // The short name and the long one with its prefix must lead to one cached atlas, listed
        // once in lower case.
        Assert.Same(resources.LoadSpriteAtlas("fruit"), resources.LoadSpriteAtlas("SpriteAtlas/Fruit/Fruit"));
        Assert.Equal(["fruit"], resources.GetAllCachedAtlasName());
        Assert.Null(resources.GetSpriteVariant("fruit", "plum"));
        Assert.Null(resources.LoadSpriteAtlas("vegetables"));
        resources.UnloadSpriteAtlasImmediate("Fruit/Fruit");
        Assert.Empty(resources.GetAllCachedAtlasName());

        // Another one arrives while the game runs.
        files.Write("sprites/sprites.txt", "tea/cup\t10\t10\t0\t0\t0\t0\t0\t0\n");
        // Rewriting the list is not enough while the game runs; this call makes the new sprites
        // count.
        MountedBundles.Instance.LayAgain();
        Assert.Equal("tea/cup", resources.GetSpriteVariant("tea", "cup")?.Name);
    }

    [Fact]
    public void ADeeperAtlasIsFoundByItsNameOrBelowAPrefix()
    {
        AtlasConfigController.Instance.ParseAtlasPath("shop/");
        // Parsing "shop/" teaches the atlas configuration the bare name. LoadSpriteAtlas takes its
        // argument as a path and finds nothing, whereas the variant call goes by the
        // configuration.
        Assert.Null(resources.LoadSpriteAtlas("Nuts"));
        Assert.Equal("shop/Nuts/hazel", resources.GetSpriteVariant("Nuts", "hazel")?.Name);
        resources.UnloadSpriteAtlasImmediateExist("Nuts.ab");
        Assert.Empty(resources.GetAllCachedAtlasName());

        // With the prefix, LoadSpriteAtlas looks below "shop" too and reaches the same atlas as
        // the variant call.
        resources.AddAtlasPrefix("Shop");
        Assert.Same(resources.LoadSpriteAtlasVariant("Nuts"), resources.LoadSpriteAtlas("Nuts/Nuts"));
        Assert.Equal(["nuts"], resources.GetAllCachedAtlasName());
        resources.UnloadSpriteAtlasByName("Nuts");
        Assert.Empty(resources.GetAllCachedAtlasName());
    }

    [Fact]
    public void AtlasFilesAreListedOnceByTheirLargePictures()
    {
        foreach (
            var file in (string[])["Hd/Icons.spriteatlas", "Hd/Icons.SD.spriteatlas", "Sd/Icons.spriteatlas", "Cups.spriteatlas"]
        )
            files.Write("Export/Atlas/" + file, "");
        var atlases = AtlasConfigController.Instance;
        atlases.AtlasPathNodeList.Clear();
        atlases.ParseAtlasPath("Export");
        // The second pass over the same folder must not add its atlases again.
        atlases.ParseAtlasPath("Export");
        // Three of the four files are called Icons. The one with the SD ending and the one in the
        // Sd folder are left out, so one node for Icons remains.
        Assert.Equal(
            ["Atlas/Cups", "Atlas/Hd/Icons"],
            atlases.AtlasPathNodeList.Select(static node => node.SdPath).Order(StringComparer.Ordinal)
        );
        Assert.Equal("Atlas/Hd/Icons", atlases.GetAtlasPath("ui/common/Icons")?.HdPath);
        atlases.AtlasPathNodeList.Clear();
        atlases.ParseAtlasPath("");
        Assert.Equal(("Atlas/Cups", "fruit"), (atlases.GetAtlasPath("Cups")?.HdPath, atlases.GetAtlasPath("fruit")?.HdPath));
        // The ending is cut off and the backslash turned, so the path reads like those that were
        // parsed.
        atlases.AddAtlasPathNode("Pots.spriteatlas", @"shop\Pots.spriteatlas");
        Assert.Equal("shop/Pots", atlases.GetAtlasPath("Pots")?.HdPath);
    }

    [Fact]
    public void TheSmallAtlasStandsInUntilTheLargeOneIsDownloaded()
    {
        AtlasConfigController.Instance.AtlasPathNodeList.Add(new("Snacks", "shop/Nuts") { SdPath = "fruit" });
        // Without bundles the large atlas is at hand, so it is preferred.
        Assert.Equal("shop/Nuts", ResourcesManager.GetExistingSpriteAtlasPath("Snacks"));
        AssetConfigController.Instance.UseAssetBundle = true;
        Assert.Equal("fruit/apple", resources.GetSpriteVariant("Snacks", "apple")?.Name);
        // Forcing the bundle rules out the small atlas, and the large one is not there yet.
        Assert.Null(resources.LoadSpriteAtlasVariant("Snacks", forceBundle: true));

        var large = FilePathTools.GetBundleLoadPath("sprites/shop/nuts.ab");
        FilePathTools.CreateFolderByFilePath(large);
        // An empty file will do, because its presence decides. Once it is deleted the small atlas
        // is chosen again, so the choice is made anew at each call.
        File.WriteAllText(large, "");
        Assert.Equal("shop/Nuts/hazel", resources.GetSpriteVariant("UI/Snacks", "hazel")?.Name);
        File.Delete(large);
        Assert.Equal("fruit", ResourcesManager.GetExistingSpriteAtlasPath("Snacks"));
    }

    [Fact]
    public void PatternsBecomeTheFoldersThatFitThem()
    {
        foreach (
            var file in (string[])
                ["Rooms/Room1/a", "Rooms/Room2/a", "Rooms/Room2/Item/a", "Rooms/Room3/.hidden", "Rooms/Room4/a", "Rooms/Hall/a"]
        )
            files.Write(file, "");
        // Room5 has nothing but a placeholder and must still be found, unlike Room3 with its
        // hidden file.
        CommonResUtils.AddPlaceholderFile(FilePathTools.GetAssetEditorPath("Rooms/Room5"));
        var prototype = new AssetConfigPrototype
        {
            Groups =
            [
                new(
                    "HomeRes",
                    "2",
                    GroupIndex: 0,
                    [
                        new("Rooms/room1", true),
                        new(@"Rooms/Room\d+"),
                        new(@"Rooms/Room\d+\/Item", FromOutside: true, PathOutside: "lib/{0}"),
                    ],
                    UpdateWholeAB: false
                ),
            ],
        };
        // "Gone" fits no pattern and has to disappear. Room4 belongs to an activity and must stay
        // out although the second pattern fits it.
        var settings = new AssetConfigController
        {
            Groups = [new("old", "1", GroupIndex: 0, [new("Gone"), new("Lent", FromOutside: true)], UpdateWholeAB: true)],
            ActivityResPaths = ["Rooms/Room4"],
        };

        prototype.Modify(settings, includeOutside: false);
        // "Lent" stays because outside paths are not touched in this run. Room1 fits two patterns
        // but is listed once, with the flag of the first and spelled as its folder is.
        Assert.Equal(
            [new("Lent", FromOutside: true), new("Rooms/Room1", true), new("Rooms/Room2"), new BundleState("Rooms/Room5")],
            settings.Groups[0].Paths
        );

        prototype.Modify(settings, includeOutside: true);
        // Now the outside paths are rebuilt too, so "Lent" goes. The {0} is filled with the
        // lower-case path below Rooms, which gives "lib/room2/item".
        Assert.Equal(
            new("Rooms/Room2/Item", FromOutside: true, PathOutside: "lib/room2/item"),
            Assert.Single(settings.Groups[0].GetOutsideBundles())
        );
        Assert.True(settings.IsPathsNoRepetition());
        // Listing one group twice repeats each of its paths, which the check must notice across
        // groups.
        Assert.False((settings with { Groups = [settings.Groups[0], settings.Groups[0]] }).IsPathsNoRepetition());
    }
}
