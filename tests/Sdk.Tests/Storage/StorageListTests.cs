/*
 * Checks that rearranging a StorageList in bulk raises Manager.LocalVersion, which marks the
 * records as changed. The four steps share one list, so each expected array builds on the step
 * before: their order can't be changed alone.
 */
using Sdk.Storage;

namespace Sdk.Tests.Storage;

public sealed class StorageListTests : SaveFixture
{
    [Fact]
    public void EveryWayToRearrangeAListCountsAsAChange()
    {
        Restart();
        StorageList<int> list = [3, 1];
        (Action Change, int[] Then)[] changes =
        [
            (() => list.InsertRange(1, [5, 4]), [3, 5, 4, 1]),
            (list.Reverse, [1, 4, 5, 3]),
            (list.Sort, [1, 3, 4, 5]),
            (() => list.RemoveRange(1, 2), [1, 5]),
        ];
        foreach (var (change, then) in changes)
        {
            var version = Manager.LocalVersion;
            change();
            Assert.Equal(then, list);
            Assert.True(Manager.LocalVersion > version);
        }
    }
}
