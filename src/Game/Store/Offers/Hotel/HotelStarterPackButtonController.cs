/*
 * Fixes its type on waking, so its creator need not call Init.
 */
namespace Game.Store;

public sealed class HotelStarterPackButtonController : HotelSpecialOfferButtonController
{
    protected override void Awake()
    {
        base.Awake();
        Init(HotelSpecialOfferModel.StarterPack);
    }
}
