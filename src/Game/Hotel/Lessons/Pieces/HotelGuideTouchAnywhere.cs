using Engine;
using Engine.Input;
using Game.Guide;

namespace Game.Hotel;

/// <summary>An invisible cover for steps that any press ends. Each press counts as one in the hole.</summary>
public sealed class HotelGuideTouchAnywhere : GuidePiece
{
    public Action<HotelGGTouchMaskEnum, Vector2>? OnTouchMaskEvent { get; set; }

    /// <summary>What a step shows that names nothing else.</summary>
    public GameObject Target => Node.Find("Target")!;

    public void SetActive(bool isActive) => Node.Active = isActive;

    protected override void Awake()
    {
        var listener = Node.Listen();
        listener.On(PointerKind.Down, press =>
        {
            // As with the mask: whoever is still tapping where the words came up has not read them.
            if (!press.IsLeftOver)
                OnTouchMaskEvent?.Invoke(HotelGGTouchMaskEnum.Within, Vector2.Zero);
        });
        listener.Lifts = false;
    }
}
