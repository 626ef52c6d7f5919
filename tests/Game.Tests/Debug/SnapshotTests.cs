using Engine.Data;
using Game.Debug;
using Game.Frame;

namespace Game.Tests.Debug;

public sealed class SnapshotTests : Scene
{
    private static string[] Names => [.. DebugModel.GetStorageSnapshots().Select(static snapshot => snapshot.name)];

    [Fact]
    public void EachNameIsListedOnceWhateverItHolds()
    {
        foreach (var name in (string[])["a", "b;c", "a"])
            DebugModel.CreateStorageSnapshot(name);
        Assert.Equal(["a", "b,c"], Names);
        Assert.Equal(";a;b,c", Preferences.GetString(DebugModel.CACHE_SAVE_LIST, ""));
        Preferences.SetString(DebugModel.CACHE_SAVE_LIST, "[\"a\",\"b,c\"]");
        DebugModel.DeleteStorageSnapshot("a");
        DebugModel.CreateStorageSnapshot("a");
        Assert.Equal(["b,c", "a"], Names);
        Preferences.SetString(DebugModel.CACHE_SAVE_SNAPSHOT + "a", "{ cut");
        Assert.Equal(["b,c"], Names);
        DebugModel.DeleteStorageSnapshot();
        Assert.False(Preferences.HasKey(DebugModel.CACHE_SAVE_SNAPSHOT + "b,c"));
        Assert.Empty(Names);
    }

    [Fact]
    public void ADamagedSnapshotDoesNotCostTheSave()
    {
        UserData.Instance.SetRes(ResourceId.Gold, 123);
        Preferences.SetString(
            DebugModel.CACHE_SAVE_SNAPSHOT + "a",
            """{"name":"a","createTime":"","data":"{\"StorageGame\":"}"""
        );
        Assert.Throws<FormatException>(static () => DebugModel.ResetStorage("a"));
        Assert.Equal(123, UserData.Instance.GetRes(ResourceId.Gold));
    }
}
