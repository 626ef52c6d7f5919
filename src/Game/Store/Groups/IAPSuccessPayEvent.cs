using Game.Frame;

namespace Game.Store;

/// <summary>A purchase was noted among the player's.</summary>
public sealed class IAPSuccessPayEvent(string productId) : BaseEvent(EventEnum.IAP_ITEM_GET_PAID)
{
    public string ProductID { get; set; } = productId;
}
