using Engine.Input;
using Game.Guide;

namespace Game.Hotel;

/// <summary>Lies unseen over a step that any press ends, and tells each as one that met the hole.</summary>
public sealed class HotelGuideTouchAnywhere : GuidePiece
{
    public Action<HotelGGTouchMaskEnum, Vector2>? OnTouchMaskEvent { get; set; }

    public void SetActive(bool isActive) => Node.Active = isActive;

    protected override void Awake() =>
        Node.Listen().On(PointerKind.Down, _ => OnTouchMaskEvent?.Invoke(HotelGGTouchMaskEnum.Within, Vector2.Zero)).Lifts =
            false;
}
