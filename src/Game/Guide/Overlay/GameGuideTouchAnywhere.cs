using Engine.Animation;
using Engine.Input;
using Engine.UI;

namespace Game.Guide;

/// <summary>Covers the screen and reports every press; it may hand them on to what lies behind.</summary>
public sealed class GameGuideTouchAnywhere : GuidePiece
{
    private Image maskImg = null!;
    private bool isRaycastLocationInvalid;

    public Action<GameGuideTouchMaskEnum, Vector2>? OnTouchMaskEvent { get; set; }

    /// <summary>Dims the screen if wanted, and hands presses on to what lies behind if wanted.</summary>
    public void Show(bool isAlpha, bool isRaycastInValid)
    {
        Node.KillTweens();
        maskImg.Alpha = isAlpha ? 0.5f : 0;
        isRaycastLocationInvalid = isRaycastInValid;
        Show();
    }

    public override void PlayCloseAnimation()
    {
        if (maskImg.Alpha > 0)
            Tweens.Number(maskImg.Alpha, 0, 0.25f, alpha => maskImg.Alpha = alpha, Node);
    }

    protected override void Awake()
    {
        maskImg = Node.Get<Image>()!;
        var listener = Node.Listen()
            .On(PointerKind.Down, press => OnTouchMaskEvent?.Invoke(GameGuideTouchMaskEnum.MaskBg, press.ScreenPosition));
        listener.Lifts = false;
        foreach (
            var kind in (PointerKind[])[PointerKind.Down, PointerKind.Up, PointerKind.Click, PointerKind.Enter, PointerKind.Exit]
        )
            listener.On(kind, touch =>
            {
                if (isRaycastLocationInvalid)
                    touch.PassOn();
            });
    }
}
