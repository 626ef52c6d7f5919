/*
 * Checks three parts used in scrolling lists: the press that RvScrollView passes on to buttons,
 * the costly child that UIReuseable lends to whichever place is in view, and the clip that
 * switches off what a mask cannot cut. Each test builds its own small list, moves a pointer or a
 * node, and lets the Host run frames before it looks at the result, since the parts react while
 * frames run.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Engine.UI;
using Game.Common;

namespace Game.Tests.Common;

public sealed class ScrollingTests : Scene
{
    /// <summary>
    /// The cases enclose the limits: a press of 0.02 seconds is too short and one of 0.3 is enough,
    /// while a way of 100 still counts as a click and 120 does not. A long press of 1.02 seconds
    /// clicks as well.
    /// </summary>
    [Theory]
    [InlineData(0.3f, 0, 2)]
    [InlineData(1.02f, 0, 2)]
    [InlineData(0.3f, 100, 2)]
    [InlineData(0.3f, 120, 0)]
    [InlineData(0.02f, 0, 0)]
    public void APressThatEndsNearItsStartClicksEveryUnseenButtonUnderIt(float seconds, float way, int expected)
    {
        var list = new GameObject("List") { Size = new Vector2(600) };
        list.Add<Canvas>().Order = 20000;
        var view = list.Add<RvScrollView>();
        var content = new GameObject("Content", list) { Size = new Vector2(600, 2000) };
        list.Get<ScrollView>()!.Content = content;
        var clicks = 0;
        var touches = 0;
        view.OnTapScreen += () => touches++;
        // Both buttons cover the same spot, so an expected count of 2 means that the upper one
        // does not keep the click from the lower one.
        for (var i = 0; i < 2; i++)
            new GameObject("Button", content) { Size = new Vector2(500) }
                .Add<RvEmptyButton>()
                .OnPointClick += () => clicks++;
        Host.Frame(0);

        Pointer.Down(Screen.Size / 2);
        Host.Step(seconds);
        Assert.True(view.IsTouched);
        Pointer.Move(Screen.Size / 2 + new Vector2(0, way));
        Pointer.Up(Screen.Size / 2 + new Vector2(0, way));
        Host.Frame(0);

        // The touch is reported once in every case, even where no button is clicked, and the view
        // must have let go of the press.
        Assert.Equal((expected, 1, false), (clicks, touches, view.IsTouched));
    }

    [Fact]
    public void AHeavyChildGoesFromThePlaceThatLeftToTheOneThatCame()
    {
        var template = new GameObject("Heavy") { Active = false };
        var filled = new List<GameObject>();
        var places = Array.ConvertAll([0, 900], x => new GameObject("Place")
        {
            Position = new Vector2(x, 0),
            Size = new Vector2(80),
        });
        // The place at 0 lies in the given area and the one at 900 outside it, so a single child
        // is filled, switched on and fitted to the place's size of 80.
        foreach (var place in places)
            place.Add<UIReuseable>().Init(template, new(-2, -2, 4, 4), filled.Add);
        Host.Step(0.3f);
        Assert.Equal((places[0], true, new Vector2(80)), (Assert.Single(filled).Parent, filled[0].Active, filled[0].Size));

        (places[0].Position, places[1].Position) = (places[1].Position, places[0].Position);
        Host.Step(0.1f);
        // The callback runs again for the new place but gets the same object: the child moved over
        // and no second one was made.
        Assert.Equal([filled[0], filled[0]], filled);
        Assert.Same(places[1], filled[0].Parent);

        places[1].Position = new Vector2(900, 0);
        // This step lets places[1] leave the area before it is destroyed. The child that places[0]
        // receives afterwards must be alive and not one that went down with the other place.
        Host.Step(0.1f);
        places[1].Destroy();
        places[0].Position = default;
        Host.Step(0.1f);
        Assert.True(filled[2]);
    }

    /// <summary>
    /// The list is 200 high, so its edge is 100 from the middle, and the edge itself still counts
    /// as inside. The item stands at 900 to the side in all cases, which shows that width plays no
    /// part.
    /// </summary>
    [Theory]
    [InlineData(100, true)]
    [InlineData(101, false)]
    [InlineData(-101, false)]
    public void WhatAMaskCannotCutShowsOnlyWhileItsItemIsInside(float height, bool isShown)
    {
        var list = new GameObject("List") { Size = new Vector2(200) };
        var item = new GameObject("Item", list) { Position = new Vector2(900, height) };
        var clip = item.Add<ScrollRectVerticalClip>();
        clip.tr = item;
        clip.mask = list.Add<RectMask>();
        // Starts in the opposite state, so the check passes only if the clip really switched it.
        clip.amount = new GameObject("Sparks", item) { Active = !isShown };
        Host.Step(0.1f);
        Assert.Equal(isShown, clip.amount.Active);
    }
}
