/*
 * Checks the player's stock of resources and the count of items in use, both kept in singletons.
 */
using Game.Frame;

namespace Game.Tests.Frame;

public sealed class UserDataTests : Scene
{
    [Fact]
    public void CostsArePaidOneByOneAndNeverFromUnlimitedEnergy()
    {
        var owned = UserData.Instance;
        owned.AddRes([new ItemData(ResourceId.quick_helper, 3), new ItemData(ResourceId.double_price, 1)]);
        Assert.True(owned.CanAfford((ItemData?)null));
        Assert.True(owned.CanAfford([]));
        // The helpers would suffice, but one missing double_price makes the whole list too dear.
        Assert.False(owned.CanAfford([new ItemData(ResourceId.quick_helper, 3), new ItemData(ResourceId.double_price, 2)]));

        owned.SetRes(ResourceId.infinity_energy, 3600);
        // Costs are settled singly: the 2 double_price are not paid from a stock of 1, while the
        // helpers still drop from 3 to 1. Paying the energy would leave 3000, outside the range
        // below.
        owned.CosumeRes([
            new ItemData(ResourceId.double_price, 2),
            new ItemData(ResourceId.quick_helper, 2),
            new ItemData(ResourceId.infinity_energy, 600),
        ]);
        Assert.Equal((1, 1), (owned.GetRes(ResourceId.quick_helper), owned.GetRes(ResourceId.double_price)));
        Assert.InRange(owned.GetRes(ResourceId.infinity_energy), 3590, 3600);
    }

    [Fact]
    public void ItemsInUseAreCountedDownToNothing()
    {
        var used = TempUseItemData.Instance;
        // The calls run from left to right: 3, 5, 1, then 0 because a count stops there; the
        // unknown item 8 also gives 0.
        Assert.Equal(
            (3, 5, 1, 0, 0),
            (used.AddCount(7, 3), used.AddCount(7, 2), used.RemoveCount(7, 4), used.RemoveCount(7, 5), used.RemoveCount(8, 1))
        );
    }
}
