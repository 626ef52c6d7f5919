/*
 * Numbers the facility kinds from 0 by position, so inserting or reordering one shifts later
 * values.
 */
namespace Game.Hotel;

/// <summary>The kinds of facility.</summary>
public enum eHotelComponentType
{
    Tool,
    Room,
    Reception,
    GuestService,
    RestZone,
    Fountain,
    Stage,
    Slot,
    Musician,
    Lover,
    HotSpring,
    VendingMachine,
    SupplyMachine,
}
