/*
 * Drives the Inspector without a game: a test puts a value into root, Do draws it with one widget
 * pressed or typed into, and Lines draws it again and returns the visible rows as text. Widgets
 * are named by path, such as "r.Place.X Field", and must be visible to be used, so folds are
 * opened from the outside in. Edits of the root value come back through the callback in Draw,
 * while edits further inside change the object that root refers to. The small classes at the end
 * supply the awkward members.
 */
using System.Numerics;
using Engine;
using Game.Debug;

namespace Game.Tests.Debug;

public sealed class InspectorTests
{
    /// <summary>
    /// xUnit builds the class anew for each test, so options, open folds and root do not carry over
    /// from one test to the next.
    /// </summary>
    private readonly Gui gui = new();
    private readonly Inspector inspector = new();
    /// <summary>
    /// The inspected value. Draw reads it at each pass and its callback replaces it, which is how
    /// an edited number or string, boxed here, reaches the assertions.
    /// </summary>
    private object? root;

    public InspectorTests() => Host.Reset(1);

    /// <summary>
    /// With Flags the combined value 3 prints as "Front, Back"; without it Enum.ToString would give
    /// "3".
    /// </summary>
    [Flags]
    private enum Doors
    {
        Front = 1,
        Back = 2,
    }

    /// <summary>
    /// Small integers wrap: 300 - 256 = 44 for a byte, 200 - 256 = -56 for an sbyte. Text that an
    /// int cannot take, even "2.0" or "1e3", gives 0, while a float reads "1e3" as 1000. A long or
    /// ulong keeps its old value instead, and a char takes the first letter or stays as it is on
    /// empty input.
    /// </summary>
    [Theory]
    [InlineData((byte)1, "300", (byte)44)]
    [InlineData((sbyte)1, "200", (sbyte)-56)]
    [InlineData(1u, "-1", uint.MaxValue)]
    [InlineData(7, "-12", -12)]
    [InlineData(7, "12,500", 0)]
    [InlineData(7, "1e3", 0)]
    [InlineData(7, "2.0", 0)]
    [InlineData(0.5f, "1e3", 1000f)]
    [InlineData(7, "x", 0)]
    [InlineData(0.5f, "", 0f)]
    [InlineData(7L, "x", 7L)]
    [InlineData(7UL, "-5", 7UL)]
    [InlineData('a', "xyz", 'x')]
    [InlineData('a', "", 'a')]
    [InlineData("old", "new", "new")]
    public void WhatIsTypedBecomesAValueOfTheSameType(object before, string typed, object after)
    {
        root = before;
        Do("r Field", typed);
        Assert.Equal(after, root);
    }

    [Fact]
    public void VisualizersAreExchangedOnlyBeforeTheFirstLook()
    {
        var text = inspector.GetVisualizer(typeof(string));
        inspector.RemoveVisualizer(typeof(string));
        Assert.Throws<KeyNotFoundException>(() => inspector.GetVisualizer(typeof(string)));
        inspector.RemoveAllVisualizers();
        // With the other visualizers removed, a string falls through to the composite one, so the
        // string visualizer put there must still edit it.
        inspector.SetSpecialVisualizer(Inspector.SpecialVisualizer.Composite, text);
        root = "old";
        Do("r Field", "new");
        Assert.Equal("new", root);
        // Drawing has happened by now, and from then on the set of visualizers is closed to
        // changes.
        Assert.Throws<InvalidOperationException>(inspector.RemoveAllVisualizers);
    }

    [Fact]
    public void AnEditTravelsUpThroughStructsButNotIntoWhatIsFixed()
    {
        var hotel = new Hotel();
        root = hotel;
        Do("r Fold");
        // Vector2 is a struct, so X is changed in a copy that must be written back into Place, or
        // the hotel would never see the 4.
        Do("r.Place.X Field", "4");
        Do("r.Paint.G Field", "9");
        Do("r.Stars Field", "5");
        // Name and Rooms start as null; the button turns them into an empty string and an empty
        // array.
        Do("r.Name Button");
        Do("r.Rooms Button");
        // Founded is readonly, so the typed 1 must have no effect and 1923 stays.
        Do("r.Founded Field", "1");
        Do("r.Opened Fold");
        Do("r.Opened Field2", "-1");
        // This date replaces whatever the -1 in the second field made of Opened. It keeps the kind
        // Utc, and its time stamp, 1798859045, is expected below.
        Do("r.Opened Field", "2027-01-02 03:04:05");
        Assert.Equal(
            (4f, (byte)9, 5, "", 0, 1923),
            (hotel.Place.X, hotel.Paint.G, hotel.Stars, hotel.Name!, hotel.Rooms!.Length, hotel.Founded)
        );
        Assert.Equal((new DateTime(2027, 1, 2, 3, 4, 5), DateTimeKind.Utc), (hotel.Opened, hotel.Opened.Kind));
        Assert.Contains("Unix Time Stamp | 1798859045", Lines());
        Assert.Contains("Open | Front, Back", Lines());
        // Sold is 10, ten seconds after the Unix epoch. The check looks at the seconds alone,
        // since hours and minutes may depend on the time zone.
        Assert.Contains(Lines(), static line =>
            line.Contains("Sold [", StringComparison.Ordinal) && line.EndsWith(":10", StringComparison.Ordinal)
        );
        // The button works both ways: Name is an empty string by now, so a second press brings
        // back null.
        Do("r.Name Button");
        Assert.Null(hotel.Name);
    }

    [Fact]
    public void ACircleAndAThrowingGetterDoNoHarm()
    {
        root = new Hotel();
        inspector.options.showProperties = true;
        inspector.options.showNonPublicFields = true;
        // Self returns the hotel itself, so the tree has no end. Three folds are opened one by
        // one, and the counts of three below mean one row per open level.
        foreach (var path in (string[])["r", "r.Self", "r.Self.Self"])
            Do(path + " Fold");
        Assert.Equal(3, Lines().Count(static line => line == "secret | 1"));
        Assert.Equal(3, Lines().Count(static line => line == "Unreadable | unreadable"));
        // An auto-property also has a hidden backing field, and both kinds of member are switched
        // on here; three rows show that Stars is not listed twice per level.
        Assert.Equal(3, Lines().Count(static line => line.StartsWith("Stars", StringComparison.Ordinal)));
        Assert.DoesNotContain(Lines(), static line => line.Contains("Broken", StringComparison.Ordinal));
    }

    [Fact]
    public void AFailureLeavesNoIndentBehind()
    {
        root = new List<object> { new WronglyMarked() };
        Do("r Fold");
        // A string marked as a time stamp fails while its row is drawn, inside an open fold. The
        // indent is global state, so it must return to 0 despite the exception or later drawing
        // would be shifted.
        Assert.Throws<InvalidCastException>(() => Do("r.0 Fold"));
        Assert.Equal(0, GUITools.GetIndentLevel());
        Assert.Throws<InvalidOperationException>(() => inspector.SetVisualizer(typeof(Hotel), new StringVisualizer()));
    }

    /// <summary>
    /// When a collection exceeds the page size, pages are grouped until few rows remain: 100,000
    /// entries at 30 a page need groups of 30 * 30 * 30 = 27,000, which makes 4 rows. A page size
    /// of 0 must still give a usable split.
    /// </summary>
    [Theory]
    [InlineData(30, 30, 30)]
    [InlineData(31, 30, 2)]
    [InlineData(1000, 30, 2)]
    [InlineData(100_000, 30, 4)]
    [InlineData(4, 0, 2)]
    public void ALongCollectionIsShownInPages(int count, int page, int rows)
    {
        inspector.options.listBucketSize = page;
        // Above its entries stand the collection itself and, from ten entries on, a field to search in.
        var above = count < 10 ? 1 : 2;
        root = Enumerable.Range(0, count).ToDictionary(static key => key);
        inspector.isFoldout["r"] = true;
        Assert.Equal(above + rows, Lines().Length);
    }

    [Fact]
    public void AnEntryDeepInThePagesIsFoundAndEdited()
    {
        var guests = Enumerable.Range(0, 1000).ToDictionary(static key => key, static key => key * 2);
        root = guests;
        // The groups nest: 1000 entries split into blocks of 900, and the first of these into
        // pages of 30, so key 31 lies in 30~59.
        foreach (var path in (string[])["r", "r[0~899]", "r[30~59]"])
            Do(path + " Fold");
        Do("r.31 Field", "-1");
        Assert.Equal(-1, guests[31]);

        Do("r Search", "77");
        Host.Step(0.3f);
        Do("r Search", "777");
        // The search waits for a pause in typing. Right after the second input the pages are still
        // shown; 0.6 seconds later the filter applies.
        Assert.True(Lines().Length > 30);
        Host.Step(0.6f);
        Assert.Equal(["Search:  | 777", "777 | 1554"], Lines()[1..]);
        // A key that holds the number in its middle is found, too.
        guests[17770] = 1;
        Assert.Equal(4, Lines().Length);
    }

    [Fact]
    public void AnEntryIsEditedThoughItsListHasJustGrownBeyondAPage()
    {
        List<int> rooms = [.. Enumerable.Range(0, 30)];
        root = rooms;
        Do("r Fold");
        Assert.Contains("3 | 3", Lines());
        rooms.Add(30);
        // Before this pass the list was drawn flat, now it has 31 entries and would be paged. The
        // edit must still reach entry 3, and afterwards that entry is hidden in a closed page.
        Do("r.3 Field", "-1");
        Assert.Equal(-1, rooms[3]);
        Assert.DoesNotContain("3 | -1", Lines());
    }

    [Fact]
    public void APartOfAStructIsEditedInItsList()
    {
        List<Vector2> places = [Vector2.Zero];
        root = places;
        Do("r Fold");
        // A list hands out a copy of the struct, so the changed vector has to be stored back at
        // index 0.
        Do("r.0.X Field", "7");
        Assert.Equal(7, places[0].X);
    }

    [Fact]
    public void ListsAndArraysAreResized()
    {
        (object Before, string Size, object After)[] cases =
        [
            (new List<string> { "a" }, "2", new List<string?> { "a", null }),
            (new List<int> { 1, 2 }, "-3", new List<int>()),
            ((string[])["a"], "3", (string[])["a", "", ""]),
        ];
        inspector.isFoldout["r"] = true;
        foreach (var (before, size, after) in cases)
        {
            root = before;
            Do("r Field", size);
            Assert.Equal(after, root);
        }
    }

    [Fact]
    public void AClassShowsItsStaticMembersAndANodeItsComponents()
    {
        root = typeof(Hotel);
        inspector.isFoldout["r"] = true;
        inspector.options.showProperties = true;
        Do("r.Built Field", "3");
        Assert.Equal(3, Hotel.Built);
        // A static getter that throws still gets a row with a failure text, whereas the throwing
        // instance getter Broken is left out.
        Assert.Contains("Closed | read failed | -", Lines());

        var node = new GameObject("Lamp");
        node.Add<Engine.UI.Image>();
        root = node;
        Assert.Equal("+  | Image | Lamp | -", Lines()[1]);
        node.Destroy();
        // A destroyed node is drawn like a missing value instead of failing.
        Assert.Equal("- | r | - | -", Lines()[0]);

        root = new GameObject("Tower").Add<Bell>();
        Assert.Contains("Rung | 5", Lines());
    }

    /// <summary>Uses a widget of the inspected object "r", as "r.Stars Field": presses it, or types a text into it.</summary>
    private void Do(string id, string text = "") => gui.Pass(1000, Draw, new(id, text));

    private void Draw() => inspector.Inspect("r", "r", root, OnValueChanged: value => root = value);

    private string[] Lines()
    {
        // Draws again without input, so the rows reflect the state after the last edit. Cells of
        // one line are joined, as in "secret | 1", and spacing is dropped.
        gui.Pass(1000, Draw);
        return
        [
            .. gui
                .Cells.Where(static cell => cell.Kind != GuiKind.Space)
                .GroupBy(static cell => cell.Line, static cell => cell.Text)
                .Select(static line => string.Join(" | ", line)),
        ];
    }

    private sealed class WronglyMarked
    {
        [UnixTimestamp]
        public string Sold = "never";
    }

    private sealed class Bell : Component
    {
        [UnixTimestamp]
        public int Rung = 5;
    }

    /// <summary>
    /// Gathers the member kinds that need different treatment: structs, a readonly field, nullable
    /// references, a reference to itself, a getter that throws and a property without a getter.
    /// </summary>
    private sealed class Hotel
    {
        public readonly int Founded = 1923;
        public Vector2 Place = Vector2.Zero;
        public Color Paint = Color.Black;
        public DateTime Opened = DateTime.UnixEpoch;
        public Doors Open = Doors.Front | Doors.Back;

        [UnixTimestamp]
        public int Sold = 10;
        private int secret = 1;

        public static int Built { get; set; }

        public static int Closed => throw new InvalidOperationException();

        public string? Name { get; set; }

        public int[]? Rooms { get; set; }

        public int Stars { get; set; }

        public Hotel Self => this;

        public int Broken => throw new InvalidOperationException($"{secret}");

        public int Unreadable
        {
            // Writes to secret, so a stray write to this property would show up in the "secret |
            // 1" rows.
            set => secret = value;
        }
    }
}
