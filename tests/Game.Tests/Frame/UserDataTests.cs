using Game.Frame;

namespace Game.Tests.Frame;

public sealed class UserDataTests : Scene
{
    [Fact]
    public void AListOfCostsIsPaidWholeOrNotAtAll()
    {
        var owned = UserData.Instance;
        owned.AddRes([new ItemData(2001, 3), new ItemData(2002, 1)]);
        Assert.True(owned.CanAfford((ItemData?)null));
        Assert.True(owned.CanAfford([]));
        Assert.False(owned.CanAfford([new ItemData(2001, 3), new ItemData(2002, 2)]));

        Assert.False(owned.CosumeRes([new ItemData(2001, 2), new ItemData(2001, 2)]));
        Assert.Equal(3, owned.GetRes(2001));
        Assert.True(owned.CosumeRes([new ItemData(2001, 2), new ItemData(2002, 1)]));
        Assert.Equal((1, 0), (owned.GetRes(2001), owned.GetRes(2002)));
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
