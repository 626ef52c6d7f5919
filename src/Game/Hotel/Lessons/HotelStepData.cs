using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>A step, and the middle of its hole on the canvas.</summary>
public readonly record struct HotelStepData(HotelGGStep step, Vector2 uiCenterPos);
