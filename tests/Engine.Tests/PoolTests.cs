/*
 * Checks that Pool lends out clones of a prefab, takes them back to rest and lends them again. The
 * constructor writes the Coin prefab into resources of the test's own, so it must run before any
 * Take.
 */
using System.Numerics;
using Engine.Animation;

namespace Engine.Tests;

public sealed class PoolTests : Scene, IDisposable
{
    private readonly OwnResources resources = new();

    public PoolTests() => resources.Write("Coin.xml", """<Node size="10 10"><Image name="Face" /></Node>""");

    public void Dispose() => resources.Dispose();

    [Fact]
    public void WhatIsGivenBackRestsUntilItIsTakenAgain()
    {
        var parent = new GameObject("parent");
        var coin = Pool.Take("Coin", parent)!;
        // Giving back must end the movements of the node and of its children, or half a second
        // later both would have left zero.
        coin.MoveTo(new(100, 0), 1);
        coin.Find("Face")!.MoveTo(new(100, 0), 1);
        Pool.Give(coin);
        // A second Give must not store the coin twice, or two takers would get the same one.
        Pool.Give(coin);
        Host.Step(0.5f);
        Assert.Equal(
            (false, 0, Vector2.Zero, Vector2.Zero),
            (coin.ActiveInTree, parent.Children.Count, coin.Position, coin.Find("Face")!.Position)
        );

        Assert.Same(coin, Pool.Take("coin", parent));
        Assert.True(coin.ActiveInTree);
        Assert.NotSame(coin, Pool.Take("Coin", parent));
        Assert.Equal(2, parent.Children.Count);
    }

    [Fact]
    public void ClonesMadeAheadAreTakenFirst()
    {
        Pool.Fill("Coin", 2);
        // The number is how many should lie ready, not how many to add, so there are 2 and not 4.
        Pool.Fill("Coin", 2);
        var kept = Root.TryFind("Pool")!.Children;
        Assert.Equal(2, kept.Count);
        Pool.Take("Coin");
        Pool.Take("Coin");
        Assert.Empty(kept);
    }

    [Fact]
    public void WhatWasDestroyedNeverComesBack()
    {
        var window = new GameObject("window");
        var lost = Pool.Take("Coin", window)!;
        var given = Pool.Take("Coin", window)!;
        window.Destroy();
        // Both clones died with their parent, and a destroyed one must not go back into store.
        Pool.Give(lost);
        var fresh = Pool.Take("Coin")!;
        Assert.False(fresh.IsDestroyed);
        Assert.DoesNotContain(fresh, new[] { lost, given });
        Assert.Null(Pool.Take("Nothing"));
    }
}
