/*
 * Asks its Floor for the component of the area DependOnArea.
 */
namespace Game.Hotel;

public sealed partial class VendingMachineComponent
{
    public HotelBaseComponent? TheSupplyMachine => Floor.GetComponentByAreaID(DependOnArea);
}
