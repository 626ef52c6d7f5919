/*
 * Keeps at most one record per type in Pending; registering a type again replaces it.
 */
using Sdk.Storage;

namespace Game.Events.RewardSendCenter;

public sealed partial class Model
{
    public void Resigter(string type, StorageRewardSendCenter rewardSendCenter) => Pending[type] = rewardSendCenter;

    public void Logout(string type) => Pending.Remove(type);
}
