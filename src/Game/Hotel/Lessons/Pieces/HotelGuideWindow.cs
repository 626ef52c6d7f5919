using Engine.Animation;
using Game.Guide;
using Game.UI;

namespace Game.Hotel;

/// <summary>What the windows of both kinds of hotel lessons share: most of their pieces, and how they come and go.</summary>
public abstract class HotelGuideWindow<TWindow> : UIWindow
    where TWindow : HotelGuideWindow<TWindow>
{
    private const float LeaveSeconds = 0.3f;

    private static readonly string ItsPath = WindowClasses.PathOf<TWindow>();

    private readonly List<GuidePiece> pieces = [];

    public static TWindow? I => UIManager.Instance.GetOpenedWindowByPath<TWindow>(ItsPath);

    public HotelGuideMask Mask { get; private set; } = null!;

    public HotelGuideArrow Arrow { get; private set; } = null!;

    public HotelGuideNpcSay Npc { get; private set; } = null!;

    protected GameGuideTapContinue TapContinue { get; private set; } = null!;

    /// <summary>The open window, or a new one if that is closing.</summary>
    public static TWindow? Open() =>
        I is { IsClosing: false } window ? window : UIManager.Instance.OpenWindow<TWindow>(UIWindowType.Fixed);

    protected override void PrivateAwake()
    {
        SkipCommonEffects();
        Mask = Piece<HotelGuideMask>("GuideMask");
        Npc = Piece<HotelGuideNpcSay>("GuideNpc");
        TapContinue = Piece<GameGuideTapContinue>("GuideTapContinue");
        Arrow = Piece<HotelGuideArrow>("GuideArrow");
        Mask.OnTouchMaskEvent = OnTouch;
    }

    protected abstract void OnTouch(HotelGGTouchMaskEnum where, Vector2 place);

    /// <summary>A piece of the window's tree, hidden until a step shows it.</summary>
    protected T Piece<T>(string name)
        where T : GuidePiece, new()
    {
        var piece = GetItem<T>(name);
        piece.Hide();
        pieces.Add(piece);
        return piece;
    }

    /// <summary>Lets all pieces disappear, and closes the window after them.</summary>
    protected void FadeOut()
    {
        if (IsClosing)
            return;
        BeginClosing();
        foreach (var piece in pieces)
            piece.PlayCloseAnimation();
        Tweens.Delay(LeaveSeconds, () => CloseWindowWithinUIMgr(), Node).SetReal();
    }
}
