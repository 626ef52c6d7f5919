using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>A step, and the middle of its hole on the canvas. The hole is round unless it has the size of a counter.</summary>
public record struct HotelStepData(HotelGGStep step, Vector2 uiCenterPos, Vector2? CounterSize = null)
{
    public Vector2 HoleSize => CounterSize ?? new Vector2(2 * step.HoleRadius);
}
