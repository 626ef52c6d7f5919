using Engine;
using Engine.UI;

namespace Game.Home;

/// <summary>A column of the home bar. It is only as high as its buttons, so that taps below them reach the room; more than fit
/// stand in pairs, and more than that are scrolled.</summary>
public sealed class ButtonColumn : Component
{
    // Share of the way at either end within which the arrow is gone.
    private const float ArrowSensitive = 0.1f;

    private const float Margin = 6;
    private const float Softness = 26;

    private static readonly Vector2 Cell = new(126, 134);

    private RectMask mask = null!;
    private GameObject up = null!;
    private GameObject down = null!;

    public ScrollView List { get; set; } = null!;

    /// <summary>The parent of "UP" and "Down".</summary>
    public GameObject Arrows { get; set; } = null!;

    /// <summary>What stays free below the column.</summary>
    public float Foot { get; set; }

    /// <summary>The parent of the buttons.</summary>
    public GameObject Content => List.Content!;

    /// <summary>What its second lane takes of the canvas; 0 without one.</summary>
    public float Overhang => Math.Max(Node.Size.X - Cell.X - 2 * Margin, 0) * Node.Scale.X;

    protected override void Awake()
    {
        mask = Content.Parent!.Get<RectMask>()!;
        (up, down) = (Arrows.Find("UP")!, Arrows.Find("Down")!);
        up.Get<Button>()!.OnClick(() => ShowEnd(first: true));
        down.Get<Button>()!.OnClick(() => ShowEnd(first: false));
    }

    protected override void LateUpdate(float dt)
    {
        var most = (Screen.Canvas.Y + Node.Anchored.Y - Foot) / Node.Scale.Y;
        var overflows = List.Interactable = Arrange(most) > most;
        mask.Soft = overflows ? Softness : 0;
        up.Active = overflows && List.Normalised.Y <= 1 - ArrowSensitive;
        down.Active = overflows && List.Normalised.Y >= ArrowSensitive;
    }

    // The lane at the screen's edge keeps its place; the second grows towards the middle. Answers the height that all need.
    private float Arrange(float most)
    {
        var (count, inwards) = (0, Node.CanvasPosition.X < 0 ? 1 : -1);
        for (var i = 0; i < Content.Children.Count; i++)
            count += Content.Children[i].Active ? 1 : 0;
        var lanes = count * Cell.Y + Margin > most ? 2 : 1;
        var size = Content.Size = new Vector2(lanes, (count + lanes - 1) / lanes) * Cell + new Vector2(2 * Margin, Margin);
        var edge = -inwards * (lanes - 1) * Cell.X / 2;
        (Node.Size, Node.Pivot) = (size with { Y = Math.Min(size.Y, most) }, new Vector2(0.5f + edge / size.X, 1));
        for (var (i, place) = (0, 0); i < Content.Children.Count; i++)
            if (Content.Children[i] is { Active: true } button)
                button.Position = new Vector2(
                    edge + inwards * (place % lanes) * Cell.X,
                    -Margin / 2 - (place++ / lanes + 0.5f) * Cell.Y
                );
        return size.Y;
    }

    private void ShowEnd(bool first)
    {
        var shown = Content.Children.Where(static button => button.Active);
        List.ShowNode(first ? shown.First() : shown.Last());
    }
}
