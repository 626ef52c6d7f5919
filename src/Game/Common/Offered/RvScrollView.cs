using Engine;
using Engine.Input;
using Engine.UI;
using Sdk.Core;

namespace Game.Common;

/// <summary>
/// Makes its node a scroll view that forgives a finger which slips: a press that ends near its start clicks every
/// <see cref="RvEmptyButton"/> under it, though the content has moved a little.
/// </summary>
public sealed class RvScrollView : Component
{
    /// <summary>Milliseconds; a shorter press clicks nothing.</summary>
    public const int MinTapTime = 50;

    private const float MostPixels = 120;

    public delegate void OnTapEventDelegate();

    /// <summary>A finger has gone down on it.</summary>
    public OnTapEventDelegate? OnTapScreen { get; set; }

    public bool IsTouched { get; private set; }

    /// <summary>Where the last press began, in pixels.</summary>
    public Vector2 LastTouchPoint { get; private set; }

    /// <summary>When the last press began, by the player's own clock.</summary>
    public DateTime LastDownTime { get; private set; }

    /// <summary>Clicks every <see cref="RvEmptyButton"/> under the finger.</summary>
    public void OnPointerClick(PointerEvent press)
    {
        foreach (var node in Pointer.NodesAt(press.ScreenPosition))
            node.Get<RvEmptyButton>()?.OnClick();
    }

    protected override void Awake()
    {
        Node.GetOrAdd<ScrollView>();
        Node.Listen().On(PointerKind.Down, OnDown).On(PointerKind.Up, OnUp);
    }

    private void OnDown(PointerEvent press)
    {
        IsTouched = true;
        LastTouchPoint = press.ScreenPosition;
        LastDownTime = Utils.LocalNow;
        OnTapScreen?.Invoke();
    }

    private void OnUp(PointerEvent press)
    {
        IsTouched = false;
        if (press.PressTime * 1000 >= MinTapTime && Vector2.Distance(press.ScreenPosition, LastTouchPoint) < MostPixels)
            OnPointerClick(press);
    }
}
