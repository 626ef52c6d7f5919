/*
 * Offers further ways to give, take and show items, built on the model's own adding, costing and
 * unlocking.
 */
using Game.Config.General;
using Game.Frame;
using Game.UI;
using static Game.Config.eBoosterType;

namespace Game.Hotel;

public sealed partial class HotelItemModel
{
    /// <summary>Gives, or takes when the number is negative.</summary>
    public bool ChanageItem(int itemId, int num) => num < 0 ? CostItem(itemId, -num, new()) : AddItem(itemId, num, new());

    /// <summary>Lets timed boosters run out. The game does so by itself.</summary>
    public void Tick(float dt) => Update(dt);

    /// <summary>
    /// A negative cost is refused, although any stock would cover it; a cost of 0 passes with a
    /// stock of 0.
    /// </summary>
    public bool AffordItem(int itemId, int costNum) => costNum >= 0 && ItemNumber(itemId) >= costNum;

    public void AddFurniture(int itemId, int furnitureId, HotelChangeReason? args)
    {
        UnlockItem(itemId, args);
        // The event carries the furniture's id, not the item's.
        EventDispatcher.Queue(EventEnum.OnRewardRoomItem, furnitureId);
    }

    public void AddUserPortrait(int itemId, int subId, HotelChangeReason args)
    {
        UnlockItem(itemId, args);
        PortraitGiven?.Invoke(subId, args.reason.ToString());
    }

    /// <summary>
    /// Infinite energy has a text of its own; 3 of another item gives "x3", and a missing row gives
    /// an empty text.
    /// </summary>
    public static string ParseRewardNumText(HotelItemConfig? rewardsConfig, int num) =>
        rewardsConfig is null ? ""
        : Type2Booster(rewardsConfig.ItemType) == EnergyInfinite ? CommonUtils.GetInfinityEnergyNumText(num)
        : $"x{num}";
}
