/*
 * Checks two helpers for views: one scrolls a list until an item is in its middle, the other stops
 * drawing things that are out of sight. Both work over time, so each check follows a Host.Step.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Game.Home;
using Game.UI;

namespace Game.Tests.UI;

public sealed class ViewHelperTests : Scene
{
    [Theory]
    [InlineData(100, 0.75f)]
    [InlineData(-290, 0)]
    [InlineData(290, 1)]
    public void AnItemComesIntoTheMiddleAsFarAsTheListAllows(float x, float share)
    {
        // The content is 400 wider than the list, so an item at x stands in the middle at 0.5 + x
        // / 400: 100 gives 0.75, while 290 gives 1.225 and is held at 1.
        var list = new GameObject("List") { Size = new Vector2(200, 100) };
        var view = list.Add<ScrollView>();
        view.Content = new GameObject("Content", list) { Size = new Vector2(600, 100) };
        view.Horizontal = true;
        var navigation = list.Add<ScrollRectNavigation>();
        // This slower scroll is still running when the next begins, and must not pull against it.
        navigation.ScrollToItem(new GameObject("Other", view.Content) { Position = new Vector2(-100, 0) }, 2);
        Host.Step(0.2f);
        navigation.ScrollToItem(new GameObject("Item", view.Content) { Position = new Vector2(x, 30) }, 0.3f);
        Host.Step(1);
        Assert.Equal(share, view.Normalised.X, 0.001f);
        Assert.Equal(0, view.Content.Position.Y, 0.001f);
    }

    [Fact]
    public void WhatIsOutOfSightIsNotDrawnUnlessForced()
    {
        var thing = new GameObject("Thing") { Size = new Vector2(100), Position = new Vector2(700, 0) };
        var drawn = new GameObject("RenderNode", thing);
        var visible = thing.Add<UIRenderVisible_Home>();
        Assert.True(IsDrawnAfter(0.1f));
        thing.Position = new Vector2(730, 0);
        Assert.False(IsDrawnAfter(0.1f));
        // Forcing lasts more than 4.5 seconds and less than 5.5, after which position decides
        // again.
        visible.ForceActive();
        Assert.True(IsDrawnAfter(4.5f));
        Assert.False(IsDrawnAfter(1));

        bool IsDrawnAfter(float seconds)
        {
            Host.Step(seconds);
            return drawn.Active;
        }
    }
}
