namespace Game.Frame;

/// <summary>
/// Why something that the player owns has changed, for the hotel game's statistics: always a <c>HotelBI.ItemChangeReasonArgs</c>,
/// which the frame cannot name.
/// </summary>
public abstract class HotelChangeReason;
