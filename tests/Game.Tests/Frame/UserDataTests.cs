using Game.Frame;

namespace Game.Tests.Frame;

public sealed class UserDataTests : Scene
{
    [Fact]
    public void AListOfCostsIsPaidWholeOrNotAtAll()
    {
        var owned = UserData.Instance;
        owned.AddRes([new ItemData(ResourceId.quick_helper, 3), new ItemData(ResourceId.double_price, 1)]);
        Assert.True(owned.CanAfford((ItemData?)null));
        Assert.True(owned.CanAfford([]));
        Assert.False(owned.CanAfford([new ItemData(ResourceId.quick_helper, 3), new ItemData(ResourceId.double_price, 2)]));

        List<ItemData> twice = [new ItemData(ResourceId.quick_helper, 2), new ItemData(ResourceId.quick_helper, 2)];
        Assert.False(owned.CanAfford(twice));
        Assert.False(owned.CosumeRes(twice));
        Assert.Equal(3, owned.GetRes(ResourceId.quick_helper));
        Assert.True(owned.CosumeRes([new ItemData(ResourceId.quick_helper, 2), new ItemData(ResourceId.double_price, 1)]));
        Assert.Equal((1, 0), (owned.GetRes(ResourceId.quick_helper), owned.GetRes(ResourceId.double_price)));
    }

    [Fact]
    public void ItemsInUseAreCountedDownToNothing()
    {
        var used = TempUseItemData.Instance;
        Assert.Equal(
            (3, 5, 1, 0, 0),
            (used.AddCount(7, 3), used.AddCount(7, 2), used.RemoveCount(7, 4), used.RemoveCount(7, 5), used.RemoveCount(8, 1))
        );
    }
}
