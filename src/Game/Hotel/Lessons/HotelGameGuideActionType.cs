namespace Game.Hotel;

/// <summary>Which lessons start: those not yet learned, all, or none.</summary>
public enum HotelGameGuideActionType
{
    Normal,
    Unlimit,
    Ignore,
}
