/*
 * Tests a list that gives items just to the slots near its view and passes them on while
 * scrolling, once as a column and once as a grid of three. Each datum equals its own index, so the
 * data bound to the filled slots tell which lines are held. Items enter themselves in a list
 * handed over as context, which shows how many were ever made.
 */
using Engine;
using Engine.Prefabs;
using Game.Common;
using Game.UI;

namespace Game.Tests.UI;

public sealed class UIListTests : Scene
{
    /// <summary>
    /// The content is 320 wide and cells are 100, so three fit on a grid line. Index and line
    /// differ by that factor throughout.
    /// </summary>
    [Theory]
    [InlineData(UIListLayout.Vertical, "<VerticalLayout />", 1)]
    [InlineData(UIListLayout.Grid, """<GridLayout cell="100 100" />""", 3)]
    public void SlotsNearTheViewHoldItemsThatAreUsedAgain(UIListLayout layout, string arranger, int perLine)
    {
        var view = GameObject.Instantiate(
            Prefab.Read(
                $"""
                <ScrollView size="320 350" content="Content">
                  <Node name="Content" size="320 100">{arranger}<SizeFitter /><Node name="Item" size="100 100" /></Node>
                </ScrollView>
                """,
                "list.xml"
            )
        );
        var made = new List<Item>();
        var list = new UIList<Item, int>(view, "Content/Item", layout, made);
        list.SetDatas([.. Enumerable.Range(0, 30 * perLine)]);
        list.Select(4 * perLine);
        Show(line: 2, first: 1, last: 6);
        Assert.Equal(4 * perLine, made.Single(static item => item.IsSelected).Data);
        Show(line: 3, first: 1, last: 7);
        Show(line: 20, first: 19, last: 24);
        Assert.Equal(7 * perLine, made.Count);
        Assert.DoesNotContain(made, static item => item.IsSelected);

        List<int> data = [.. Enumerable.Range(0, perLine)];
        list.SetDatas(data);
        Show(line: 0, first: 0, last: 0);
        data[0] = 77;
        // The datum was replaced inside the same list, so the items show it once ApplyData binds
        // them again. The selection was already lost with the new data.
        list.ApplyData();
        Assert.Equal(77, list.Slots[0].GetItem()!.Data);
        Assert.False(list.GetSelectedData(out _));
        list.Dispose();
        // Dispose takes the slots away and leaves the template as the only child.
        Assert.Single(view.Find("Content")!.Children);

        void Show(int line, int first, int last)
        {
            // ScrollTo just moves the view; Update then decides which slots hold items, so it has
            // to come second.
            list.ScrollTo(line * perLine);
            list.Update();
            Assert.Equal(
                Enumerable.Range(first * perLine, (last - first + 1) * perLine),
                list.Slots.Where(static slot => slot.HasItem()).Select(static slot => slot.GetItem()!.Data)
            );
        }
    }

    [Fact]
    public void AListWithoutItsTemplateStaysEmpty()
    {
        var list = new UIList<Item, int>(new GameObject("List"), "Content/Item", UIListLayout.Vertical);
        // Without a template each call must pass without an exception, and the log names the node
        // concerned.
        list.SetDatas([1, 2]);
        list.ScrollTo(1);
        list.Update();
        list.Dispose();
        Assert.Empty(list.Slots);
        Assert.Contains(Lines, static line => line.Contains("'List' is no list", StringComparison.Ordinal));
    }

    private sealed class Item : UIListItem<int>
    {
        public int Data { get; private set; }

        public bool IsSelected { get; private set; }

        /// <summary>
        /// Runs once for each item made, not when one is used again, so the length of the list
        /// counts creations.
        /// </summary>
        protected override void InitUI(UIGameObjectWrapper go) => ((List<Item>)_context!).Add(this);

        protected override void OnDispose() => IsSelected = false;

        protected override void OnBindData(int data) => Data = data;

        protected override void OnSelected(bool selected) => IsSelected = selected;
    }
}
