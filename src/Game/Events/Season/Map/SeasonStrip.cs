using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Config.Season;

namespace Game.Events.Season;

/// <summary>
/// The long picture of a season, made to the length of its table: scenery, a panel for each level, the track and its vessel.
/// </summary>
public sealed class SeasonStrip : Component
{
    public const string Content = "ScrollViewMap/Viewport/Content";

    // Sizes of the scenery: a piece, the distance between two levels, the first level, the beginning of the track, and the grand
    // prize on the last piece.
    private const float Piece = 880;
    private const float Height = 966;
    private const float Step = 220;
    private const float FirstX = 550;
    private const float TrackX = 400;
    private const float PrizeX = 470;

    // How fast the vessel moves to the free water between two levels when it stops, as a share a second.
    private const float Swing = 6;

    private readonly Dictionary<string, GameObject> panels = [];
    private GameObject content = null!;
    private GameObject carGroup = null!;
    private Slider track = null!;
    private Vector2 canvas;

    public ScrollView View { get; private set; } = null!;

    public GameObject Prize { get; private set; } = null!;

    public GameObject Car { get; private set; } = null!;

    /// <summary>The vessel's place on the track, from 0 to 1.</summary>
    public float Progress
    {
        get => track.Value;
        set => track.Value = value;
    }

    /// <summary>The place on the track where the vessel will stop.</summary>
    public float Goal { get; set; }

    /// <summary>0 shows the start, 1 the grand prize.</summary>
    public float Scroll
    {
        get => View.Normalised.X;
        set => View.Normalised = new Vector2(value, 1);
    }

    /// <summary>The scroll that has the vessel in the middle; over the last level it moves on to the grand prize.</summary>
    public float AtCar
    {
        get
        {
            var length = track.Node.Size.X;
            var levelsLeft = (1 - Progress) * length / Step;
            return float.Lerp(1, ScrollTo(TrackX + Progress * length), Math.Min(levelsLeft, 1));
        }
    }

    /// <summary>
    /// The place of a level on the track, in a season with that many levels. Its table row must have the same number.
    /// </summary>
    public static float TrackShare(int level, int levels) => (X(level) - TrackX) / (X(levels) - TrackX);

    public static string PanelName(int level) => $"LevelPanel{level}";

    public GameObject? PanelOf(SeasonMapConfig row) => panels.GetValueOrDefault(row.LevelRewardName);

    /// <summary>The scroll that brings a level into view.</summary>
    public float AtPanel(GameObject panel)
    {
        var half = View.Node.Size.X / 2;
        return Math.Clamp((panel.Anchored.X - half) / (content.Size.X - half), 0, 1);
    }

    public void Build(SeasonLadder ladder)
    {
        var season = SeasonLook.Of(Node);
        // 2 levels on the first piece, 4 on each between, and at most 1 beside the grand prize on the last.
        var pieces = ladder.Rows.Count / 4 + 2;
        var scenery = content.Find("Scenery")!;
        for (var i = 0; i < pieces; i++)
        {
            var picture =
                i == 0 ? "map-start"
                : i == pieces - 1 ? "map-end"
                : i % 2 == 1 ? "map-tile-a"
                : "map-tile-b";
            Copy(scenery.Find("Piece")!, $"Piece{i + 1}", i * Piece).Get<Image>()!.Show(season.Sprite(picture));
        }
        var model = content.Find("CardPassList/LevelPanel")!;
        for (var level = 1; level <= ladder.Rows.Count; level++)
            panels[PanelName(level)] = Copy(model, PanelName(level), X(level));
        content.Size = new Vector2(pieces * Piece, Height);
        track.Node.Size = track.Node.Size with { X = X(ladder.Rows.Count) - TrackX };
        Prize.Anchored = Prize.Anchored with { X = (pieces - 1) * Piece + PrizeX };
        Fit();
    }

    /// <summary>Starts or stops the vessel's animation.</summary>
    public void Sail(bool on)
    {
        Car.Get<Animator>()!.Play(on ? "run" : "idle");
        var wake = carGroup.Find<Particles>("Wake")!;
        if (on)
        {
            wake.Node.Active = true;
            wake.Restart();
        }
        else
        {
            wake.Stop();
        }
        View.Halt();
        View.Interactable = !on;
    }

    protected override void Awake()
    {
        View = Node.Find<ScrollView>("ScrollViewMap")!;
        content = Node.Find(Content)!;
        track = content.Find<Slider>("SelectPassFlagPoint/CompleteSlider")!;
        carGroup = track.Node.Find("Handle Slide Area/CarGroup")!;
        Car = carGroup.Find("Car")!;
        Prize = content.Find("CardPassList/SeasonSpecialRewardBtn")!;
    }

    protected override void Update(float dt)
    {
        if (canvas != Screen.Canvas)
            Fit();
        var aside = FreeWater(TrackX + Goal * track.Node.Size.X);
        Car.Anchored = Car.Anchored with { X = float.Lerp(Car.Anchored.X, aside, Math.Min(Swing * dt, 1)) };
    }

    // The distance to the middle between two levels, where the stopped vessel hides no number.
    private static float FreeWater(float x)
    {
        // One more, so that a vessel at a level counts as past it in spite of rounding.
        var passed = MathF.Floor((x + 1 - FirstX) / Step);
        return Math.Max(FirstX + (passed + 0.5f) * Step, TrackX) - x;
    }

    private static float X(int level) => FirstX + (level - 1) * Step;

    private static GameObject Copy(GameObject model, string name, float x)
    {
        var copy = GameObject.Instantiate(model, model.Parent);
        copy.Name = name;
        copy.Anchored = model.Anchored with { X = x };
        copy.Active = true;
        return copy;
    }

    private float ScrollTo(float x)
    {
        var way = content.Size.X - View.Node.Size.X;
        return way > 0 ? Math.Clamp((x - View.Node.Size.X / 2) / way, 0, 1) : 0;
    }

    // The scenery grows when the window is higher or wider.
    private void Fit()
    {
        canvas = Screen.Canvas;
        var scale = Math.Max(1, Math.Max(canvas.Y / Height, canvas.X / content.Size.X));
        View.Node.Scale = new Vector2(scale);
        View.Node.Size = new Vector2(canvas.X / scale, Height);
        Scroll = Math.Clamp(Scroll, 0, 1);
    }
}
