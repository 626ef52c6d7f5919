/*
 * Passes a plain number through Defined to set the service type.
 */
namespace Game.Hotel;

public sealed partial class HotelGuestComponent
{
    public void SetServiceType(int type) => ServiceType = Defined<SpecialServiceType>(type);
}
