using Engine;
using Engine.UI;

namespace Game.Homecoming;

/// <summary>
/// A column of the home bar. It is only as large as its buttons, so that taps beside and below them reach the room; more than fit
/// stand side by side or are scrolled, and none is cut off.
/// </summary>
public sealed class ButtonColumn : Component
{
    private const float Softness = 20;

    // The height of a button, and the distance to the next one.
    private const float Height = 112;
    private const float Pitch = 136;

    // The distance to the button beside it.
    private const float Across = 140;

    // With a clock below its sign, and without.
    private static readonly Shape Timed = new(SignHeight: -19, PictureHeight: 21, PictureSize: 70);
    private static readonly Shape Plain = new(SignHeight: -40, PictureHeight: 10, PictureSize: 90);

    private RectMask mask = null!;
    private float widthWithArrows;
    private GameObject up = null!;
    private GameObject down = null!;

    public ScrollView List { get; set; } = null!;

    /// <summary>The parent of "UP" and "Down".</summary>
    public GameObject Arrows { get; set; } = null!;

    /// <summary>The space that stays free below the column.</summary>
    public float Foot { get; set; }

    /// <summary>Share of the way at either end within which the arrow is gone.</summary>
    public float ArrowSensitive { get; set; } = 0.001f;

    /// <summary>How many buttons may stand side by side.</summary>
    public int Abreast { get; set; } = 1;

    /// <summary>The parent of the buttons.</summary>
    public GameObject Content => List.Content!;

    protected override void Awake()
    {
        mask = Content.Parent!.Get<RectMask>()!;
        widthWithArrows = Node.Size.X;
        up = Arrows.Find("UP")!;
        down = Arrows.Find("Down")!;
        List.Step = Pitch;
        up.Get<Button>()!.OnClick(() => ShowEnd(first: true));
        down.Get<Button>()!.OnClick(() => ShowEnd(first: false));
    }

    protected override void LateUpdate(float dt)
    {
        var most = (Screen.Canvas.Y + Node.Anchored.Y - Foot) / Node.Scale.Y;
        var height = Arrange(most);
        var overflows = height > most;
        List.Interactable = overflows;
        mask.Enabled = overflows;
        mask.Soft = List.IsMoving ? Softness : 0;
        up.Active = overflows && List.Normalised.Y <= 1 - ArrowSensitive;
        down.Active = overflows && List.Normalised.Y >= ArrowSensitive;
    }

    // Returns the height that all buttons need.
    private float Arrange(float most)
    {
        var count = 0;
        foreach (var button in Content.Children)
            count += button.Active ? 1 : 0;
        var fitting = (int)((most + Pitch - Height) / Pitch);
        var rows = count <= fitting ? count : (count + Abreast - 1) / Abreast;
        var index = 0;
        var reach = 0f;
        foreach (var button in Content.Children)
        {
            if (!button.Active)
                continue;
            reach = index / rows * Across;
            button.Position = new Vector2(reach, -Height / 2 - index % rows * Pitch);
            Fill(button, isAlone: rows == count);
            index++;
        }
        var height = HeightOf(rows);
        Content.Size = Content.Size with { Y = height };
        Node.Size = new Vector2(
            height > most ? widthWithArrows : Content.Size.X + 2 * reach,
            Math.Min(height, HeightOf(fitting))
        );
        return height;
    }

    // Places sign and picture so that a button without its clock is as high as the others. Beside another one its sign stands level.
    private static void Fill(GameObject button, bool isAlone)
    {
        if (button.TryFind("Clock") is not { } clock || button.TryFind("Icon") is not { } icon)
            return;
        var shape = clock.Active || !isAlone ? Timed : Plain;
        button.Find("Name")!.Position = new Vector2(0, shape.SignHeight);
        icon.Position = icon.Position with { Y = shape.PictureHeight };
        icon.Size = new Vector2(shape.PictureSize);
    }

    private static float HeightOf(int buttons) => Math.Max(0, buttons * Pitch - (Pitch - Height));

    private void ShowEnd(bool first)
    {
        var shown = Content.Children.Where(static button => button.Active);
        List.ShowNode(first ? shown.First() : shown.Last());
    }

    private readonly record struct Shape(float SignHeight, float PictureHeight, float PictureSize);
}
