/*
 * Checks how DebugModel keeps named snapshots of the save in Preferences: a list of names under
 * one key and the data of each snapshot under a prefix plus its name. The tests write to these
 * keys directly to imitate an older list format or damaged data.
 */
using Engine.Data;
using Game.Debug;
using Game.Frame;

namespace Game.Tests.Debug;

public sealed class SnapshotTests : Scene
{
    private static string List => Preferences.GetString(DebugModel.CACHE_SAVE_LIST, "");

    private static string[] Names => [.. DebugModel.GetStorageSnapshots().Select(static snapshot => snapshot.name)];

    [Fact]
    public void TheListKeepsADeletedNameUntilTheSaveIsReset()
    {
        foreach (var name in (string[])["a", "b", "a"])
            DebugModel.CreateStorageSnapshot(name);
        // The semicolon separates names in the list, so a name that contains one is refused.
        Assert.Throws<FormatException>(static () => DebugModel.CreateStorageSnapshot("b;c"));
        Assert.Equal(";a;b", List);
        Preferences.SetString(DebugModel.CACHE_SAVE_LIST, "[\"a\",\"b\"]");
        DebugModel.DeleteStorageSnapshot("a");
        Assert.Equal(["b"], Names);
        DebugModel.CreateStorageSnapshot("a");
        // Deleting "a" removed its data but not its name. Creating it again appends a second "a",
        // and the old mention comes back to life with it.
        Assert.Equal(["a", "b", "a"], Names);
        Preferences.SetString(DebugModel.CACHE_SAVE_SNAPSHOT + "b", "{ cut");
        DebugModel.ResetStorage("a");
        // The reset rewrites the list from the snapshots that can be read: "b" is cut off, so its
        // name and data go, and both mentions of "a" stay.
        Assert.Equal(";a;a", List);
        Assert.Equal(["a", "a"], Names);
        Assert.False(Preferences.HasKey(DebugModel.CACHE_SAVE_SNAPSHOT + "b"));
        DebugModel.DeleteStorageSnapshot();
        Assert.False(Preferences.HasKey(DebugModel.CACHE_SAVE_SNAPSHOT + "a"));
        Assert.Empty(Names);
    }

    [Fact]
    public void ASnapshotNamedLikeACommandDoesNotTakeItsPlace()
    {
        DebugModel.CreateStorageSnapshot("Wait");
        Assert.DoesNotContain(DebugModel.Instance.GetCommonCfg(), static command => command is DebugCfgStorage);
    }

    [Fact]
    public void ADamagedSnapshotDoesNotCostTheSave()
    {
        UserData.Instance.SetRes(ResourceId.Gold, 123);
        // The outer JSON is valid and the save inside it is cut short, so the failure comes late;
        // the gold must survive it.
        Preferences.SetString(
            DebugModel.CACHE_SAVE_SNAPSHOT + "a",
            """{"name":"a","createTime":"","data":"{\"StorageGame\":"}"""
        );
        Assert.Throws<FormatException>(static () => DebugModel.ResetStorage("a"));
        Assert.Equal(123, UserData.Instance.GetRes(ResourceId.Gold));
    }
}
