/*
 * Tests a table that keeps cells just for the rows near its window and uses them again while
 * scrolling. Make builds a list with a window of 250 and, unless told otherwise, rows of 100,
 * wires the table's delegates to the fields here and loads it. Tests then scroll, move, resize or
 * reload the table and compare the rows that are active. Callbacks write to told, so their order
 * and number can be checked at the end.
 */
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Input;
using Engine.UI;
using Game.UI;

namespace Game.Tests.UI;

public sealed class TableViewTests : Scene
{
    private readonly List<string> told = [];
    private TableView table = null!;
    /// <summary>
    /// The table reads this through a delegate, so the tests follow a change with ReloadData to
    /// bring the cells in line.
    /// </summary>
    private int count = 100;

    /// <summary>
    /// Cells waiting to be used again may stay under the content while inactive, so they are left
    /// out. The indices are sorted because the order of the children need not be that of the rows.
    /// </summary>
    private IEnumerable<int> Shown =>
        table.content.Children.Where(static cell => cell.Active).Select(static cell => cell.Get<Row>()!.Index).Order();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyTheCellsInSightAndOneOnEachSideExist(bool vertical)
    {
        Make(vertical, rests: true);
        // Rows 0 to 2 fill the window of 250, and row 3 is the spare one after them. There is none
        // before row 0.
        Assert.Equal([0, 1, 2, 3], Shown);

        // A long jump, then a view that grows at both ends.
        table.ScrollRect.Normalised = new Vector2(0.5f);
        Host.Step(1);
        // The content is 10,000 long, so halfway the window spans 4,875 to 5,125. That touches
        // rows 48 to 51, and one more on each side gives 47 to 52. Six children in all show that
        // the first four cells were used again.
        Assert.Equal([47, 48, 49, 50, 51, 52], Shown);
        Assert.Equal(6, table.content.Children.Count);
        Assert.Equal(["rests"], told);

        // In a larger window there is room for more.
        table.Node.Size = new Vector2(450);
        Host.Frame(0);
        Assert.Equal([47, 48, 49, 50, 51, 52, 53, 54], Shown);
        // A cell is stretched across the list but not along it: a vertical list widens it to 450,
        // a horizontal one keeps its 100.
        Assert.Equal(vertical ? 450 : 100, table.GetCell(50)!.Node.Size.X);
        table.Node.Size = new Vector2(250);

        count = 500;
        // An index past the end is held to the last row, so the window shows the final 250 units.
        table.ReloadData(TableView.ReloadType.ScrollTo, 9999);
        Assert.Equal([496, 497, 498, 499], Shown);

        // Between one and two views long: the last cell can be reached.
        count = 4;
        table.ReloadData(TableView.ReloadType.Keep);
        // At the very end the last cell's middle lies 75 from the window's middle, half of 250
        // less half of 100. The added 25 brings that to 100, compared to two decimals.
        Assert.Equal(100, Vector2.Dot(table.GetCell(3)!.Node.CanvasPosition, vertical ? -Vector2.UnitY : Vector2.UnitX) + 25, 2);

        count = 0;
        table.ReloadData(TableView.ReloadType.ScrollTo, 3);
        Assert.Empty(Shown);
        // An empty table reports 0 and -1, so last minus first plus one still gives a count of
        // zero.
        Assert.Equal((0, -1), (table.MinVisibleIndex, table.MaxVisibleIndex));
    }

    /// <summary>
    /// A target past the end is held to the last row, so 400 arrives at 99. The move must end
    /// between 0.15 and 0.25 seconds after the time given.
    /// </summary>
    [Theory]
    [InlineData(3, 0, 0, 0.9f)]
    [InlineData(50, 43, 43, 0.7f)]
    [InlineData(93, 400, 99, 1.2f)]
    public void AMovedCellTravelsAndThePlayerCanScrollAgain(int from, int to, int arrives, float seconds)
    {
        Make();
        // The callback has to run while scrolling is still locked; if the lock were lifted first,
        // it would note "too late".
        table.MoveCellToTargetIndex(from, to, () => told.Add(table.ScrollEnable ? "too late" : "done"));
        Host.Step(seconds + 0.15f);
        Assert.False(table.ScrollEnable);
        Assert.Empty(told);
        Host.Step(0.1f);
        Assert.True(table.ScrollEnable);
        Assert.Equal(["done"], told);
        Assert.Equal(1, ((Row)table.GetCell(arrives)!).Arrivals);
        Assert.Equal(Enumerable.Range(table.MinVisibleIndex, table.MaxVisibleIndex - table.MinVisibleIndex + 1), Shown);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(50)]
    public void TheClimberTravelsNotWhoTookHerPlaceAndHerArrivalOutlastsTheOwnersReload(int from)
    {
        var names = Enumerable.Range(0, count).Select(index => index == from ? "player" : "rival").ToList();
        Make(
            fill: (row, index) =>
            {
                row.Who = names[index];
                row.IsCheered = false;
            }
        );
        // The data changes places after the cells were filled, as when an owner already holds the
        // new ranking. The travelling cell must go on showing the player although her old row now
        // belongs to a rival.
        names[from] = "rival";
        names[1] = "player";
        // This reload fills the cells again, which clears IsCheered. The last check therefore
        // demands that her cheer is still there after it.
        table.MoveCellToTargetIndex(from, 1, () => table.ReloadData(TableView.ReloadType.Keep));
        Host.Step(0.3f);
        // The last child is drawn on top, so the travelling cell passes over the rows.
        Assert.Equal("player", table.content.Children[^1].Get<Row>()!.Who);
        Host.Step(4.65f);
        Assert.Single(table.content.Children, static node => node.Active && node.Get<Row>()!.Who == "player");
        Host.Step(6);
        Assert.Equal(
            ["player"],
            table.GetVisibleCells().Cast<Row>().Where(static row => row.IsCheered).Select(static row => row.Who)
        );
    }

    [Fact]
    public void WhoeverWaitsForAMotionIsCalledOnceHoweverItEnds()
    {
        Make();
        table.MoveCellToTargetIndex(2, 2, () => told.Add("stayed"));
        table.ScrollToTargetIndex(0, 80, Ease.OutQuad, 0.8f, () => told.Add("scrolled"));
        Host.Step(1);
        Assert.True(table.ScrollEnable && Shown.Contains(80));
        table.MoveCellToTargetIndex(80, 70, () => told.Add("cut short"));
        // Starting a move while another is under way ends the first one, whose callback still
        // comes, and comes before that of the new move. Destroying the table likewise settles the
        // move in progress.
        table.MoveCellToTargetIndex(70, 60, () => told.Add("destroyed"));
        Host.Step(0.3f);
        table.Node.Destroy();
        Host.Step(2);
        count = 3;
        table.Core.ReloadData(TableView.ReloadType.Start, startIndex: 0, indexAtCenter: true, clearCell: false);
        // Three rows would make 2 the last visible index. Any other value shows that the reload
        // did nothing on a destroyed table, and it must not log anything either.
        Assert.NotEqual(2, table.MaxVisibleIndex);
        Assert.Equal(["stayed", "scrolled", "cut short", "destroyed"], told);
        Assert.Empty(Lines);
    }

    [Fact]
    public void ARowOutOfSightIsPinnedToItsEdgeAndTheEndsTellTheirShares()
    {
        Make();
        var shares = default((int, float, int, float));
        table.Core.SetCellFadingDelegate((_, first, top, last, foot) => shares = (first, top, last, foot));
        table.SetFloatingTransformAndIndex(static () => Row.Make(), static () => 20);
        // While row 20 is in sight, it needs no copy at an edge.
        foreach (var (index, edge) in (ReadOnlySpan<(int, float?)>)[(5, -75), (20, null), (40, 75)])
        {
            table.ReloadData(TableView.ReloadType.ScrollTo, index);
            Host.Frame(0);
            Assert.Equal(
                edge,
                table.Node.Children.SingleOrDefault(static node => node.Active && node.Get<Row>()?.Index == 20)?.Position.Y
            );
            // ScrollTo puts the row in the middle, which leaves 75 units above and below it, so
            // the neighbours are each three quarters in sight.
            Assert.Equal((index - 1, 0.75f, index + 1, 0.75f), shares);
        }
        Assert.False(table.ScrollRect.Elastic);
    }

    [Fact]
    public void PagesTurnByADragAndCellsRideOnAnArc()
    {
        count = 3;
        Make(vertical: false, size: 250);
        table.PageScroll = true;
        table.ArcCell = true;
        table.ArcRadiusScale = 1;
        table.Core.SetOnPageChangedDelegate(page => told.Add($"page {page}"));
        // The first drag pulls towards a page before the first, the second is too short to turn
        // one, and the third turns a single page.
        foreach (var way in (ReadOnlySpan<float>)[100, -30, -100])
        {
            var middle = Camera.Interface.CanvasToScreen(Vector2.Zero);
            Pointer.Down(middle);
            Pointer.Up(middle + new Vector2(way, 0));
            Host.Step(1);
        }
        Assert.Equal(["page 1"], told);
        // Pages lie 250 apart on an arc of the same radius. The neighbours are turned a quarter
        // each way, and the last one sits 250 below the middle.
        Assert.Equal([90, 0, -90], table.GetVisibleCells().Select(static cell => MathF.Round(cell!.Node.Rotation)));
        Assert.Equal(0, table.GetCell(1)!.Node.CanvasPosition.Length(), 1);
        Assert.Equal(-250, table.GetCell(2)!.Node.CanvasPosition.Y, 0.5f);
    }

    [Fact]
    public void AShortListCanStandInTheMiddle()
    {
        count = 1;
        Make(centralized: true);
        Host.Step(1);
        // Left at the start of the list, the single row would stand 75 off the middle.
        Assert.Equal(0, table.GetCell(0)!.Node.CanvasPosition.Length(), 2);
    }

    private void Make(
        bool vertical = true,
        float size = 100,
        bool rests = false,
        bool centralized = false,
        Action<Row, int>? fill = null
    )
    {
        var node = new GameObject("List") { Size = new Vector2(250) };
        var content = new GameObject("Content", node);
        // The centred case leaves the scroll view without content and names it through the table
        // instead, before Init, so both ways of wiring are used.
        var isNamedLater = centralized;
        node.Add<ScrollView>().Content = isNamedLater ? null : content;
        node.Add<Canvas>().Order = 100;
        table = node.Add<TableView>();
        if (isNamedLater)
            table.content = content;
        table.vertical = vertical;
        table.Init(
            _ => count,
            (_, _) => size,
            static (core, index) => core.DequeueReusabelCell(index) ?? Row.Make(),
            (cell, index) =>
            {
                ((Row)cell).Index = index;
                fill?.Invoke((Row)cell, index);
            },
            onStopMove: rests ? () => told.Add("rests") : null,
            centralized: centralized
        );
        table.ReloadData(TableView.ReloadType.Start);
        Host.Frame(0.01f);
    }

    public sealed class Row : TableViewCell
    {
        public int Index { get; set; }

        public string Who { get; set; } = "";

        public bool IsCheered { get; set; }

        public int Arrivals { get; private set; }

        public static Row Make() => new GameObject("Row") { Size = new Vector2(100) }.Add<Row>();

        /// <summary>
        /// The table calls this when a moved cell has landed. Arrivals is not reset by filling, so
        /// a second call would show, whereas IsCheered can be cleared by the owner's fill.
        /// </summary>
        public override void ShowComplete()
        {
            Arrivals++;
            IsCheered = true;
        }
    }
}
