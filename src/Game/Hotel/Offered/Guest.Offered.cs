using Engine.Drawing;

namespace Game.Hotel;

public sealed partial class Guest
{
    /// <summary>What <see cref="OrderAttrManager"/> has marked the order with.</summary>
    public List<OrderAttrType> orders { get; } = [];

    /// <summary>For callers: the game does not number its guests so.</summary>
    public int GuestIndex { get; set; }

    public bool IsMan => AvatarName.StartsWith("man", StringComparison.OrdinalIgnoreCase);

    /// <summary>Also while the valet drives it.</summary>
    public HotelCar? GuestCar => Floor.Vehicles.OfType<HotelCar>().FirstOrDefault(car => car.Owner == this);

    /// <summary>The picture in the guest's bubble.</summary>
    public Sprite? NeedsItemSprite => Wish?.GetSprite();

    // The service, or the souvenir machine, that the guest goes to or uses; 0 for none.

    public int CurSpecialServiceToolId => Visited is HotelGuestComponent or StageComponent ? Visited.ID : 0;

    public int CurVendingServiceToolId => Visited is VendingMachineComponent ? Visited.ID : 0;

    public ServiceTriggerType CurVendingServiceTriggerType =>
        Visited is VendingMachineComponent ? CurSpecialServiceTriggerType : ServiceTriggerType.None;
}
