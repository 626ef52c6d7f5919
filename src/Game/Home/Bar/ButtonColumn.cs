using Engine;
using Engine.UI;

namespace Game.Home;

/// <summary>A column of the home bar. It is only as high as its buttons, so that taps below them reach the room; more than fit
/// are scrolled.</summary>
public sealed class ButtonColumn : Component
{
    // Share of the way at either end within which the arrow is gone.
    private const float ArrowSensitive = 0.1f;

    private const float Margin = 6;
    private const float Softness = 26;
    private const float Pitch = 120;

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

    protected override void Awake()
    {
        mask = Content.Parent!.Get<RectMask>()!;
        up = Arrows.Find("UP")!;
        down = Arrows.Find("Down")!;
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

    // Answers the height that all need.
    private float Arrange(float most)
    {
        var place = 0;
        for (var i = 0; i < Content.Children.Count; i++)
            if (Content.Children[i] is { Active: true } button)
                button.Position = new Vector2(0, -Margin / 2 - (place++ + 0.5f) * Pitch);
        var height = place * Pitch + Margin;
        (Content.Size, Node.Size) = (Content.Size with { Y = height }, Node.Size with { Y = Math.Min(height, most) });
        return height;
    }

    private void ShowEnd(bool first)
    {
        var shown = Content.Children.Where(static button => button.Active);
        List.ShowNode(first ? shown.First() : shown.Last());
    }
}
