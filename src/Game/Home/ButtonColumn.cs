using Engine;
using Engine.UI;

namespace Game.Home;

/// <summary>A column of the home bar. It is only as high as its buttons, so that taps below them reach the room; more than fit are scrolled.</summary>
public sealed class ButtonColumn : Component
{
    // Share of the way at either end within which the arrow is gone.
    private const float ArrowSensitive = 0.1f;

    private GameObject up = null!, down = null!;

    public ScrollView List { get; set; } = null!;

    /// <summary>The parent of "UP" and "Down".</summary>
    public GameObject Arrows { get; set; } = null!;

    /// <summary>What stays free below the column.</summary>
    public float Foot { get; set; }

    /// <summary>The parent of the buttons.</summary>
    public GameObject Content => List.Content!;

    protected override void Awake()
    {
        (up, down) = (Arrows.Find("UP")!, Arrows.Find("Down")!);
        up.Get<Button>()!.OnClick(() => ShowEnd(first: true));
        down.Get<Button>()!.OnClick(() => ShowEnd(first: false));
    }

    protected override void LateUpdate(float dt)
    {
        var (wanted, most) = (Content.Size.Y, (Screen.Canvas.Y + Node.Anchored.Y - Foot) / Node.Scale.Y);
        Node.Size = Node.Size with { Y = Math.Min(wanted, most) };
        var overflows = List.Interactable = wanted > most;
        up.Active = overflows && List.Normalised.Y <= 1 - ArrowSensitive;
        down.Active = overflows && List.Normalised.Y >= ArrowSensitive;
    }

    private void ShowEnd(bool first)
    {
        var shown = Content.Children.Where(static button => button.Active);
        List.ShowNode(first ? shown.First() : shown.Last());
    }
}
