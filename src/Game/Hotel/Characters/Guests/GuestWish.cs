using Engine.Drawing;

namespace Game.Hotel;

/// <summary>
/// The wish in the bubble over a waiting guest: goods, a kind of room or a service by its tool, or, with neither, the bill.
/// </summary>
public sealed record GuestWish(HotelItemData? Item = null, HotelServiceData? Tool = null)
{
    public static readonly GuestWish Bill = new();

    public Sprite? GetSprite() =>
        Item is not null ? Item.GetSprite(isForUI: true)
        : Tool is not null ? Tool.GetSprite()
        : HotelUtils.GetCurCheckoutCoin();
}
