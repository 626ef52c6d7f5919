using Engine.Animation;
using Engine.Audio;
using Engine.Input;

namespace Engine.UI;

/// <summary>Something to tap: sinks a little while pressed, clicks once.</summary>
public sealed class Button : Component
{
    private const float PressTime = 0.06f, ReturnTime = 0.22f;

    private Tween? motion;
    private float depth;
    private bool interactable = true;

    /// <summary>It was clicked.</summary>
    public event Action? Clicked;

    /// <summary>False: greyed out and silent.</summary>
    public bool Interactable
    {
        get => interactable;
        set { if (interactable == value) return; interactable = value; if (!value) Sink(0, 0); Root.Changed(); }
    }

    /// <summary>Sound of a click; "" is silent.</summary>
    public string Sound { get; set; } = "sfx_ui_Common_ClickButton";

    /// <summary>Clicks by code, if it is interactable.</summary>
    public void Click() { if (Interactable) Clicked.Run(); }

    /// <summary>Replaces all listeners by one.</summary>
    public void OnClick(Action action) => Clicked = action;

    /// <summary>True while a finger presses it down, and until it has risen again.</summary>
    public bool IsSunk => depth != 0;

    internal bool LooksPlain => interactable && depth == 0;

    /// <summary>Makes the picture smaller about the middle and a little lower. The node itself stays as it is, whoever moves it.</summary>
    internal Matrix3x2 SinkMatrix
    {
        get
        {
            if (!Matrix3x2.Invert(Node.ToCanvas, out var toNode)) return Matrix3x2.Identity;
            var middle = Node.RectMin + Node.Size / 2;
            var sunk = Matrix3x2.CreateScale(1 - 0.05f * depth, middle) * Matrix3x2.CreateTranslation(0, -2 * depth);
            return toNode * sunk * Node.ToCanvas;
        }
    }

    /// <inheritdoc/>
    protected override void Awake() => Node.Listen()
        .On(PointerKind.Down, _ => { if (Interactable) Sink(1, PressTime); })
        .On(PointerKind.Up, _ => Sink(0, ReturnTime))
        .On(PointerKind.Click, _ => Press());

    /// <inheritdoc/>
    protected override void OnDisable() => Sink(0, 0);

    private void Press()
    {
        if (!Interactable) return;
        if (Sound.Length > 0) Audio.Sound.Play(Sound);
        Clicked.Run();
    }

    private void Sink(float to, float seconds)
    {
        motion?.Kill();
        motion = null;
        if (depth == to) return;
        if (seconds == 0) { depth = to; Root.Changed(); return; }
        // Not tied to the node, whose tweens anybody may end.
        motion = Tweens.Number(depth, to, seconds, at => { depth = at; Root.Changed(); }).SetReal()
            .SetEase(to > 0 ? Ease.OutQuad : Ease.OutBack);
    }
}
