/*
 * Adds and releases random rectangles in a 512 by 512 Shelves and checks each new place against a
 * list of those still held.
 */
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Tests.Drawing;

public class ShelvesTests
{
    [Fact]
    public void RectanglesNeverOverlapAndAllRoomComesBack()
    {
        // The fixed seed gives the same sequence in each run.
        var random = new Random(7);
        var shelves = new Shelves(512, 512);
        var taken = new List<SKRectI>();
        for (var i = 0; i < 5000; i++)
        {
            // A null place, for want of room, falls to the branch that releases one.
            if (random.Next(100) < 55 && shelves.TryAdd(random.Next(1, 120), random.Next(1, 90)) is { } place)
            {
                Assert.True(place is { Left: >= 0, Top: >= 0, Right: <= 512, Bottom: <= 512 });
                Assert.DoesNotContain(taken, other => other.IntersectsWith(place));
                taken.Add(place);
            }
            else if (taken.Count > 0)
            {
                var index = random.Next(taken.Count);
                shelves.Release(taken[index]);
                taken.RemoveAt(index);
            }
        }
        Assert.NotEmpty(taken);
        taken.ForEach(shelves.Release);
        // The whole area fits only if the releases have joined all room again, and then leaves
        // none for one pixel.
        Assert.NotNull(shelves.TryAdd(512, 512));
        Assert.Null(shelves.TryAdd(1, 1));
    }
}
