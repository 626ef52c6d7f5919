namespace Game.Hotel;

/// <summary>Where a press hit a lesson's mask: in its hole or beside it.</summary>
public enum HotelGGTouchMaskEnum
{
    Within,
    Outside,
}
