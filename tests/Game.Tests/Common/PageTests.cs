/*
 * Drags through a scroll view of three pages and checks which page it settles on and which changes
 * are announced. The constructor builds the view and lets one frame pass, so each test starts on
 * the last page. Pages count from 0 and the scroll position runs from 0 to 1, so page 1 lies at
 * 0.5.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Engine.UI;
using Game.Common;

namespace Game.Tests.Common;

public sealed class PageTests : Scene
{
    private readonly UIPageable pages;
    private readonly ScrollView view;
    private readonly List<int> turned = [];

    public PageTests()
    {
        var list = new GameObject("List") { Size = new Vector2(400, 300) };
        list.Add<Canvas>().Order = 20000;
        list.Add<HitArea>();
        view = list.Add<ScrollView>();
        view.Horizontal = true;
        view.Vertical = false;
        view.Content = new GameObject("Content", list) { Size = new Vector2(1200, 300) };
        pages = list.Add<UIPageable>();
        pages.DelegatePageChanged += turned.Add;
        // Page 7 does not exist and is brought back to the last one, 2.
        pages.Init(view, 3, 7);
        Host.Frame(1 / 60f);
    }

    [Theory]
    [InlineData(160, 1)]
    [InlineData(40, 2)]
    public void ADragTurnsAPageOrComesBack(float way, int page)
    {
        Assert.Equal((2, 1f), (pages.CurrentPage, view.Normalised.X));
        turned.Clear();
        Pointer.Down(Screen.Size / 2);
        for (var step = 1; step <= 8; step++)
        {
            Pointer.Move(Screen.Size / 2 + new Vector2(way * step / 8, 0));
            Host.Frame(1 / 60f);
            // The first three steps may pass before the drag counts as moving; from the fourth on
            // it must.
            Assert.True(pages.Moving || step < 4);
        }
        Pointer.Up(Screen.Size / 2 + new Vector2(way, 0));
        Host.Step(0.5f);
        Assert.Equal((page, page / 2f, false), (pages.CurrentPage, view.Normalised.X, pages.Moving));
        // A drag that falls back to page 2 announces nothing; a real turn is announced once.
        Assert.Equal(page == 2 ? [] : [page], turned);
    }

    [Fact]
    public void AnotherViewTakesThePlaceOfTheFirst()
    {
        var list = new GameObject("Other") { Size = new Vector2(400, 300) };
        var other = list.Add<ScrollView>();
        other.Horizontal = true;
        other.Content = new GameObject("Content", list) { Size = new Vector2(1200, 300) };
        pages.Init(other, 3, 1);
        Host.Frame(1 / 60f);
        // The first view stays where it was, at the end, while the new one goes to page 1.
        Assert.Equal((1f, 0.5f), (view.Normalised.X, other.Normalised.X));
    }
}
