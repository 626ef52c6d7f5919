/*
 * Checks the bookkeeping around asset bundles: how a group sorts its bundles into inside and
 * outside ones, how a version file answers look-ups, how a folder is emptied, and how remote
 * entries replace local ones. The group test reads three static bundle states that differ in their
 * flags, while the other tests build their own data. Folder and Lines come from the fixture: the
 * first is the directory written to, the second is searched for logged messages.
 */
using Sdk.Assets;
using Sdk.Core;
using Sdk.Tests.Storage;

namespace Sdk.Tests.Assets;

public sealed class VersionFileTests : SaveFixture
{
    private static readonly BundleState Own = new("UI/Own", InInitialPacket: true);
    /// <summary>
    /// The outside path differs from the bundle's own path, so the look-up of "common/shared.ab"
    /// can succeed only through PathOutside, put in lower case and given the ".ab" ending.
    /// </summary>
    private static readonly BundleState Shared = new("UI/Shared", true, FromOutside: true, PathOutside: "Common/Shared");
    private static readonly BundleState Later = new("UI/Later", FromOutside: true);

    [Fact]
    public void AGroupTellsItsOwnBundlesFromTheLibrarys()
    {
        var group = new BundleGroup("ui", "1", GroupIndex: 0, [Own, Shared, Later], UpdateWholeAB: false);
        Assert.Equal([Own.Path], group.GetBundlePaths(inside: true));
        Assert.Equal([Shared, Later], group.GetOutsideBundles());
        Assert.Equal([Shared], group.GetInInitialPacketOutsideBundles());
        // Later belongs to the group but lacks the packet flag, and "ui/none.ab" belongs to no
        // bundle; both give false rather than an error.
        Assert.Equal([true, false, false], new[] { "ui/own.ab", "ui/later.ab", "ui/none.ab" }.Select(group.IsInInitialPacket));
        Assert.Equal(Shared, group.GetBundleByPathOutside("common/shared.ab"));
    }

    /// <summary>
    /// The second row shows that adding "ui" again neither replaces nor merges: "b.ab" exists only
    /// in the later group, so its sum comes back empty.
    /// </summary>
    [Theory]
    [InlineData("ui", "a.ab", "sum")]
    [InlineData("ui", "b.ab", "")]
    [InlineData("ui", null, "")]
    [InlineData("rooms", "a.ab", "")]
    public void TheFirstGroupOfANameHoldsAndWhatIsLackingIsEmpty(string group, string? bundle, string sum)
    {
        var file = new VersionInfo();
        file.Add(
            "ui",
            new()
            {
                AssetBundles =
                {
                    ["a.ab"] = new() { AssetBundleName = "a.ab", Md5 = "sum" },
                },
            }
        );
        file.Add(
            "ui",
            new()
            {
                AssetBundles =
                {
                    ["b.ab"] = new() { AssetBundleName = "b.ab", Md5 = "other" },
                },
            }
        );
        Assert.Equal(
            (sum, sum == "" ? "" : bundle),
            (file.GetAssetBundleMd5(group, bundle), file.GetAssetBundleByKeyAndName(group, bundle))
        );
    }

    [Fact]
    public void WhatAVersionFileLacksIsEmpty()
    {
        // The entry has a HashString but no Md5, and the file has no version: the missing sum
        // reads as empty text, the missing version as null.
        var file = VersionInfo.Parse("""{"ResGroups": {"ui": {"AssetBundles": {"ui/a.ab": {"HashString": "h"}}}}}""")!;
        Assert.Equal(
            (null, "h", ""),
            (file.Version, file.GetAssetBundleHash("ui", "ui/a.ab"), file.GetAssetBundleMd5("ui", "ui/a.ab"))
        );
        Assert.Equal("", file.GetAssetBundleNameOutside("ui/b.ab"));
        Assert.Contains("can not find : ui/b.ab in GetAssetBundleNameOutside", Lines);
        // A sum that holds a path step makes Parse return null for the whole file, not just drop
        // the entry.
        Assert.Null(VersionInfo.Parse("""{"ResGroups": {"ui": {"AssetBundles": {"ui/a.ab": {"Md5": "../x"}}}}}"""));
    }

    [Fact]
    public void AFolderIsEmptiedAndStays()
    {
        // The nested file makes sure that Empty also removes folders that are not empty
        // themselves; the listing afterwards would throw if Folder were gone.
        Directory.CreateDirectory($"{Folder}/deep");
        foreach (var file in (string[])["a.ab", "deep/a.ab"])
            File.WriteAllText($"{Folder}/{file}", "");
        AssetUtils.Empty(Folder);
        Assert.Empty(Directory.GetFileSystemEntries(Folder));
    }

    /// <summary>
    /// With false, only the named "a.ab" is renewed and "b.ab" keeps its old sum. With true, the
    /// remote group takes the place of the local one, so "b.ab" disappears and "c.ab" arrives
    /// although only "a.ab" was named.
    /// </summary>
    [Theory, InlineData(false, "a.ab new, b.ab old"), InlineData(true, "a.ab new, c.ab new")]
    public void OneArrivedBundleRenewsItselfOrItsWholeGroup(bool isWhole, string held)
    {
        PlayerFolder.Open(Folder);
        var versions = VersionManager.Instance;
        versions.localVersionFile.Add("ui", Group("old", "a.ab", "b.ab"));
        versions.SetRemoteVersion(new() { ResGroups = { ["ui"] = Group("new", "a.ab", "c.ab") } });
        versions.RefreshRemoteToLocal("ui", "a.ab");
        Assert.Equal(
            held,
            string.Join(
                ", ",
                versions.GetLocalVersion().ResGroups["ui"].AssetBundles.Select(static each => $"{each.Key} {each.Value.Md5}")
            )
        );

        VersionItemInfo Group(string sum, params string[] keys) =>
            new()
            {
                UpdateWholeGroup = isWhole,
                AssetBundles = keys.ToDictionary(static key => key, _ => new AssetBundleInfo { Md5 = sum }),
            };
    }
}
