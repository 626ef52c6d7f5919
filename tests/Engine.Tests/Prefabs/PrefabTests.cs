/*
 * Checks how XML files become trees of nodes, how pieces are laid into one another, and how faults
 * are reported. Load writes the given files into resources of the test's own and loads one as a
 * template; Instantiate then makes copies of it. LevelDoor stands for a game's component and has a
 * property for each kind of value that a file can set. Lines holds what was logged, so a test of a
 * sound file expects it to be empty.
 */
using System.Numerics;
using Engine.Prefabs;
using Engine.UI;

namespace Engine.Tests.Prefabs;

/// <summary>A component as a game would write it.</summary>
public sealed class LevelDoor : Component
{
    /// <summary>
    /// Several nodes are given as paths separated by semicolons, each starting from the component's
    /// own node.
    /// </summary>
    public GameObject[] Lamps { get; set; } = [];
    /// <summary>
    /// Without a setter the list cannot be replaced, so the loader has to fill the one that is
    /// there.
    /// </summary>
    public List<Label> Names { get; } = [];
    public Button? Close { get; set; }
    /// <summary>
    /// Set by the test to a node outside the tree: a copy has no counterpart for it and must keep
    /// the same reference.
    /// </summary>
    public GameObject? Outside { get; set; }
    public int Number { get; set; }
    public Vector4 Space { get; set; }
    public string SeenInAwake { get; private set; } = "";
    public event Action? Opened;

    /// <summary>
    /// Notes what is set by the time of Awake, which shows that values and references are filled in
    /// before it runs.
    /// </summary>
    protected override void Awake() => SeenInAwake = $"{Number} {Lamps.Length} {Close?.Node.Name}";

    public void Open() => Opened?.Invoke();
}

public sealed class PrefabTests : Scene, IDisposable
{
    /// <summary>
    /// LevelDoor has no name and belongs to the Node around it, while the named Label and Button
    /// get nodes of their own. Its paths point to nodes further down in the text, so they can be
    /// resolved only after those have been read.
    /// </summary>
    private const string Window = """
        <Node size="stretch">
          <LevelDoor lamps="Root/LampA;Root/LampB" names="Root/Title" close="Root/CloseButton" number="7" space="1 2 3 4" />
          <Node name="Root" size="760 560" anchor="top right" at="-20 -30" pivot="right top">
            <Label name="Title" text="UI_title" style="title" align="top left" color="#FF8000" at="0 232" size="stretch 40" />
            <Button name="CloseButton" at="352 250" scale="0.5" rotation="90" sound="" />
            <Node name="LampA" active="false" /><Node name="LampB" margin="10 20 30 40" />
          </Node>
        </Node>
        """;

    /// <summary>
    /// Takes effect only from the first Write; a test that writes nothing reads the game's own
    /// resources.
    /// </summary>
    private readonly OwnResources resources = new();

    /// <summary>
    /// Makes LevelDoor known as an element, which has to happen before a file that uses it is
    /// loaded.
    /// </summary>
    public PrefabTests() => Prefab.Register(typeof(PrefabTests).Assembly);

    public void Dispose() => resources.Dispose();

    /// <summary>Writes these prefabs, and loads the first.</summary>
    private GameObject Load(string name, string xml, params (string Path, string Xml)[] others)
    {
        // An index of no sprites.
        resources.Write("sprites/sprites.txt", "");
        // Every file is written before the first load, because loading a prefab looks up the
        // pieces that it uses.
        foreach (var (path, text) in others.Append((name, xml)))
            resources.Write(path + ".xml", text);
        return Resources.Load<GameObject>(name)!;
    }

    [Fact]
    public void AFileBecomesATreeWhoseCopiesReferToThemselves()
    {
        var template = Load("UI/Window", Window);
        var first = GameObject.Instantiate(template);
        var outside = new GameObject("Outside");
        // Three changes that a further copy must treat differently: it keeps the outside
        // reference, drops the listener and takes over the place.
        first.Get<LevelDoor>()!.Outside = outside;
        first.Get<LevelDoor>()!.Opened += () => Assert.Fail("listeners stay behind");
        first.Find("Root")!.Anchored = new(5, 6);
        // This is a copy of a changed copy, not of the template, hence the name with two endings.
        var second = GameObject.Instantiate(first);

        Assert.Empty(Lines);
        Assert.Equal(["Window(Clone)", "Window(Clone)(Clone)"], new[] { first.Name, second.Name });
        foreach (var window in new[] { first, second })
        {
            var door = window.Get<LevelDoor>()!;
            Assert.Equal("7 2 CloseButton", door.SeenInAwake);
            Assert.Equal([window.Find("Root/LampA")!, window.Find("Root/LampB")!], door.Lamps);
            Assert.Same(window.Find<Label>("Root/Title"), Assert.Single(door.Names));
            Assert.Same(window.Find<Button>("Root/CloseButton"), door.Close);
            Assert.Equal(new(1, 2, 3, 4), door.Space);
            Assert.False(window.Find("Root/LampA")!.ActiveInTree);
        }
        // Would fail the test if the listener of the first window had been copied along.
        second.Get<LevelDoor>()!.Open();
        Assert.Same(outside, second.Get<LevelDoor>()!.Outside);
        Assert.Equal(new(5, 6), second.Find("Root")!.Anchored);
        // The change to the first copy must not reach the template, which later copies are made
        // from.
        Assert.Equal(new(-20, -30), template.Find("Root")!.Anchored);

        // What the file says of sizes, places and colours, each in its own way.
        var title = second.Find<Label>("Root/Title")!;
        Assert.Equal(
            ("UI_title", "title", TextAlign.TopLeft, new Color(255, 128, 0)),
            (title.Key, title.Style, title.Align, title.Color)
        );
        // 'stretch 40' takes the width of Root, 760, and sets the height to 40.
        Assert.Equal(new(760, 40), title.Node.Size);
        // The margins take 10 + 30 from the width of 760 and 20 + 40 from the height of 560.
        Assert.Equal(new(720, 500), second.Find("Root/LampB")!.Size);
        Assert.Equal(new(0.5f), second.Find("Root/CloseButton")!.Scale);
        Assert.Equal(Vector2.One, second.Find("Root")!.AnchorMin);
    }

    [Fact]
    public void APieceIsLaidOverAndFilled()
    {
        // Buy uses Green, which uses Base, and the outermost value wins: the sound is 'cash', not
        // 'click'. Base passes its text on to the Label inside. Frame sends added children to its
        // slot, Rows, but a name that is a path to an existing node, such as Head/Title, is laid
        // over that node.
        var template = Load(
            "Window",
            """
            <Node name="Top">
              <Button name="Buy" use="Green" text="Buy it" size="300 90" sound="cash" />
              <Node name="Frame" use="Frame"><Label name="Head/Title" text="Shop" /><Node name="Row" /><Node name="Row" /></Node>
            </Node>
            """,
            (
                "pieces/Base",
                """<Button pass="text=Label.text" size="200 70"><Label name="Label" style="button" size="stretch" /></Button>"""
            ),
            ("pieces/Green", """<Button use="Base" sound="click" />"""),
            (
                "pieces/Frame",
                """<Node slot="Rows"><Node name="Head"><Label name="Title" style="title" /></Node><Node name="Rows" /></Node>"""
            )
        );

        Assert.Empty(Lines);
        var buy = template.Find("Buy")!;
        Assert.Equal(
            ("cash", "Buy it", "button"),
            (buy.Get<Button>()!.Sound, buy.Find<Label>("Label")!.Key, buy.Find<Label>("Label")!.Style)
        );
        // The label stretches over the button, so it must follow the size given last and not the
        // 200 x 70 of Base.
        Assert.Equal(new(300, 90), buy.Find("Label")!.Size);
        // The three Button elements are merged into one component, not added one after the other.
        Assert.Single(buy.Components);
        Assert.Equal(
            ("Shop", "title"),
            (template.Find<Label>("Frame/Head/Title")!.Key, template.Find<Label>("Frame/Head/Title")!.Style)
        );
        Assert.Equal(2, template.Find("Frame/Rows")!.Children.Count);
        // The piece itself is left as it was.
        Assert.Equal("", Resources.Load<GameObject>("pieces/Green")!.Find<Label>("Label")!.Key);
    }

    [Theory]
    [InlineData("<Node>\n<Label\n</Node>", "Error", "Window.xml(3)", "<")]
    [InlineData("<Node>\n  <Label txt='a' />\n</Node>", "Warning", "Window.xml(2)", "Label has no 'txt'")]
    [InlineData("<Node>\n  <Node use='Nothing' name='a' />\n</Node>", "Warning", "Window.xml(2)", "no piece 'Nothing'")]
    [InlineData("<Node>\n  <Node use='/Window' name='a' />\n</Node>", "Warning", "Window.xml(2)", "uses itself")]
    [InlineData("<Lable />", "Warning", "Window.xml(1)", "no component 'Lable'")]
    [InlineData("<Node>\n  <Lable text='a' />\n</Node>", "Warning", "Window.xml(2)", "no component 'Lable'")]
    [InlineData("<Node>\n  <Image name='a' sprite='no/such' />\n</Node>", "Warning", "Window.xml(2)", "no sprite 'no/such'")]
    [InlineData("<Node>\n  <Node at='1 b' />\n</Node>", "Warning", "Window.xml(2)", "at=\"1 b\"")]
    [InlineData("<Node>\n  <LevelDoor close='Root/Close' />\n</Node>", "Warning", "Window.xml(2)", "no node 'Root/Close'")]
    [InlineData("<Node>\n  <Image mode='round' />\n</Node>", "Warning", "Window.xml(2)", "Sliced")]
    public void AFaultIsOneLineAndTheTreeStillStands(string xml, string level, string place, string reason)
    {
        var template = Load("Window", xml);
        var line = Assert.Single(Lines);
        Assert.StartsWith($"{level}: {place}", line);
        Assert.Contains(reason, line);
        // Even after an error there must be a template that can be copied, so a faulty file does
        // not stop the game.
        Assert.True(GameObject.Instantiate(template));
    }

    [Fact]
    public void PiecesThatMultiplyWithoutEndAreCutShort()
    {
        // Each piece holds the next one ten times.
        List<(string, string)> pieces = [("pieces/P10", "<Node />")];
        // Ten levels of ten would make ten thousand million nodes at the bottom, from eleven tiny
        // files.
        for (var level = 0; level < 10; level++)
        {
            var inside = string.Concat(Enumerable.Repeat($"<Node use='P{level + 1}' />", 10));
            pieces.Add(($"pieces/P{level}", $"<Node>{inside}</Node>"));
        }
        var template = Load("Window", "<Node><Node use='P0' /></Node>", [.. pieces]);

        Assert.All(Lines, static line => Assert.Contains("more than 100000 nodes", line));
        // Needed beside the check above, which passes when there are no lines at all.
        Assert.NotEmpty(Lines);
        Assert.InRange(CountOf(template), 2, 100_000);

        // Counts the node itself and, through the recursion, everything below it.
        static int CountOf(GameObject node) => 1 + node.Children.Sum(CountOf);
    }

    [Fact]
    public void TheSharedPiecesStandWithoutAFault()
    {
        var pieces = Resources.FilesIn("pieces").Where(path => path.EndsWith(".xml", StringComparison.Ordinal)).ToList();
        // Guards against a wrong folder: with an empty list the loop would check nothing and the
        // test would pass.
        Assert.True(pieces.Count > 20);
        foreach (var path in pieces)
            Assert.True(GameObject.Instantiate(Resources.Load<GameObject>(path[..^4])!));
        Assert.Empty(Lines);
    }
}
