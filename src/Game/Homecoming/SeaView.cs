using Engine;
using Engine.Animation;
using Engine.Drawing;
using Engine.UI;
using Game.UI;
using Sdk.Core;

namespace Game.Homecoming;

/// <summary>The hotel by the sea in the light of the player's own hour. It is the title picture.</summary>
public sealed class SeaView : Component
{
    private const string Path = "UI/Osk3UI/MainUI/SeaView";
    private const float FadeSeconds = 0.5f;

    // The room that the pelican needs to his left, and below his feet.
    private const float Shoulder = 100;
    private const float Ground = 30;

    private static readonly (string Back, string Tint, string Light, string Host)[] Looks =
    [
        ("backgrounds/home", "#FFFFFF", "#FFFFFF", "#FFFFFF"),
        ("backgrounds/home-evening", "#FFD9CC", "#FFE9B8", "#FFF3EA"),
        ("backgrounds/home-night", "#7C88CC", "#DDE6FF", "#DCE0FA"),
    ];

    private static SeaView? instance;
    private DayPart? shown;
    private float untilLook;

    /// <summary>The hour where the player lives.</summary>
    public static int Hour => Utils.LocalNow.Hour;

    /// <summary>The light at the player's local time. Sunrise has the colours of the sunset.</summary>
    public static DayPart Now =>
        Hour switch
        {
            >= 7 and < 18 => DayPart.Day,
            5 or 6 or (>= 18 and < 21) => DayPart.Evening,
            _ => DayPart.Night,
        };

    /// <summary>The sprite that fills the view at this hour.</summary>
    public static string Picture => Looks[(int)Now].Back;

    /// <summary>Shows the picture behind all windows.</summary>
    public static void Show()
    {
        if (!instance && Resources.Load<GameObject>(Path) is { } tree)
            instance = GameObject.Instantiate(tree, UIRoot.Instance.MapRoot).Get<SeaView>();
        if (instance)
            instance.Node.Active = true;
    }

    /// <summary>Fades the picture out in front of the room, and frees its sprites.</summary>
    public static void Hide()
    {
        if (!instance)
            return;
        var leaving = instance.Node;
        instance = null;
        leaving
            .FadeTo(0, FadeSeconds)
            .OnComplete(() =>
            {
                leaving.Destroy();
                Sprites
                    .Like("home/")
                    .Concat(Sprites.Like("backgrounds/home"))
                    .ToList()
                    .ForEach(static sprite => sprite.Release());
            });
    }

    /// <summary>Hides the pelican while a window needs the room, or brings him back.</summary>
    public static void ShowBellhop(bool on)
    {
        if (instance)
            instance.Node.Find("Bellhop")!.Active = on;
    }

    protected override void OnEnable() => Look(Now);

    protected override void Start()
    {
        var host = Node.Find("Bellhop")!;
        // High and wide windows show only the middle of the picture: the pelican is moved into it.
        var view = Screen.Canvas / Node.CanvasScale;
        host.Anchored = new Vector2(
            Math.Max(host.Anchored.X, (Node.Size.X - view.X) / 2 + Shoulder),
            Math.Max(host.Anchored.Y, Ground - (Node.Size.Y + view.Y) / 2)
        );
        var pelican = host.Find<Character>("Pelican")!;
        pelican.Play("wave", loop: false);
        pelican.Queue("idle");
    }

    // Looks once a minute whether the light has changed.
    protected override void Update(float dt)
    {
        untilLook -= dt;
        if (untilLook > 0)
            return;
        untilLook = 60;
        Look(Now);
    }

    private void Look(DayPart part)
    {
        if (shown == part)
            return;
        shown = part;
        var (back, tint, light, host) = Looks[(int)part];
        Node.Find<Image>("Back")!.Show(back);
        foreach (var each in Enum.GetValues<DayPart>())
            Node.Find(each.ToString())!.Active = each == part;
        Node.Find("Lights")!.Active = part == DayPart.Night;
        foreach (var image in Node.GetBelow<Image>())
        {
            var color = image.Node.Tag switch
            {
                "tint" => tint,
                "light" => light,
                _ => "",
            };
            if (Color.TryParse(color, out var parsed))
                image.Color = parsed;
        }
        Node.Find<Character>("Bellhop/Pelican")!.Tint = Color.Parse(host);
    }
}
