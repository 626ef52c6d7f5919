/*
 * Checks that SimpleGameObjectPool hands released nodes out again and destroys those it will not
 * keep. Release answers true when the node was not kept and false when it lies in the pool, or
 * already lay there. The pool is a shared instance, and two tests also build pools of their own to
 * check foreign nodes and a smaller capacity.
 */
using Engine;
using Game.Common;

namespace Game.Tests.Common;

public sealed class SimpleGameObjectPoolTests : Scene
{
    private const string Arrow = "UI/Home/Arrow";

    private static SimpleGameObjectPool Pool => SimpleGameObjectPool.Instance;

    [Fact]
    public void CopiesComeBackInTheOppositeOrderAndNeverToTwoUsers()
    {
        var a = Pool.Create(Arrow);
        var b = Pool.Create(Arrow);
        Assert.False(Pool.Release(a));
        Assert.False(Pool.Release(b));
        // A second release must not store b twice, or two later users would get the same node.
        Assert.False(Pool.Release(b));
        Assert.False(b.Active);
        // The last one released comes out first.
        Assert.Equal([b, a], new[] { Pool.Create(Arrow), Pool.Create(Arrow) });
        Assert.True(b.Active);

        // A node destroyed while it lies in the pool must be passed over by the next Create.
        Pool.Release(a);
        a.Destroy();
        Assert.NotSame(a, Pool.Create(Arrow));
    }

    [Fact]
    public void WhatIsTooManyOrNotItsOwnIsDestroyed()
    {
        // ToArray makes all 16 nodes before the first release. Made one by one during the count,
        // each would be reused at once and the limit never reached. Two are turned away, so 14
        // stay.
        var made = Enumerable.Range(0, 16).Select(_ => Pool.Create()).ToArray();
        Assert.Equal(2, made.Count(Pool.Release));

        Pool.CreateCache(Arrow, node => node.Active = false, 3);
        // The number is the stock wanted, not an addition: three already lie there, so nothing is
        // made for a wish of two.
        Pool.CreateCache(Arrow, _ => Assert.Fail("There are enough"), 2);
        var used = Pool.Create(Arrow);
        Pool.ClearAll();
        Assert.True(used);
        // ClearAll leaves lent nodes alive but forgets them, so one that comes back later is
        // destroyed like a stranger.
        Assert.True(Pool.Release(used));
        Assert.False(used);
        Assert.True(Pool.Release(null));

        var other = new SimpleGameObjectPool(new GameObject("Other"));
        Assert.True(other.Release(Pool.Create(Arrow)));
    }

    [Fact]
    public void ASmallerCapacityKeepsFewer()
    {
        var small = new SimpleGameObjectPool(new GameObject("Spare"));
        small.SetCapacity("", 1, 2);
        // All three are lent before any is given back, so one finds room and the other two are
        // turned away.
        GameObject[] lent = [small.Create(), small.Create(), small.Create()];
        Assert.Equal([false, true, true], lent.Select(small.Release));
    }
}
