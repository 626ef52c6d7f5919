/*
 * Finds the item that the next video pays: the last step's once the ladder is finished, null
 * without steps.
 */
using Game.Config.General;

namespace Game.Hotel;

public sealed partial class WatchVideoTaskModel
{
    public HotelItemConfig? GetCurrentReward() =>
        Steps == 0
            ? null
            : HotelItemModel.Instance.GetItemConfigByID(CurTaskConfig!.RewardIDs[Math.Clamp(Watched, 0, Steps - 1)]);
}
