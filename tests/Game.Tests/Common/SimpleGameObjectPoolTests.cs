using Engine;
using Game.Common;

namespace Game.Tests.Common;

public sealed class SimpleGameObjectPoolTests : Scene
{
    private const string Arrow = "UI/Home/Arrow";

    private static SimpleGameObjectPool pool => SimpleGameObjectPool.Instance;

    [Fact]
    public void CopiesComeBackInTheOppositeOrderAndNeverToTwoUsers()
    {
        var a = pool.Create(Arrow);
        var b = pool.Create(Arrow);
        Assert.False(pool.Release(a));
        Assert.False(pool.Release(b));
        Assert.False(pool.Release(b));
        Assert.False(b.Active);
        Assert.Equal([b, a], new[] { pool.Create(Arrow), pool.Create(Arrow) });
        Assert.True(b.Active);

        pool.Release(a);
        a.Destroy();
        Assert.NotSame(a, pool.Create(Arrow));
    }

    [Fact]
    public void WhatIsTooManyOrNotItsOwnIsDestroyed()
    {
        var made = Enumerable.Range(0, 16).Select(_ => pool.Create()).ToArray();
        Assert.Equal(2, made.Count(pool.Release));

        pool.CreateCache(Arrow, node => node.Active = false, 3);
        pool.CreateCache(Arrow, _ => Assert.Fail("There are enough"), 2);
        var used = pool.Create(Arrow);
        pool.ClearAll();
        Assert.True(used);
        Assert.True(pool.Release(used));
        Assert.False(used);
        Assert.True(pool.Release(null));

        var other = new SimpleGameObjectPool(new GameObject("Other"));
        Assert.True(other.Release(pool.Create(Arrow)));
    }

    [Fact]
    public void ASmallerCapacityKeepsFewer()
    {
        var small = new SimpleGameObjectPool(new GameObject("Spare"));
        small.SetCapacity("", 1, 2);
        GameObject[] lent = [small.Create(), small.Create(), small.Create()];
        Assert.Equal([false, true, true], lent.Select(small.Release));
    }
}
