using Sdk.Storage;

namespace Game.Events.RewardSendCenter;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class Model
{
    public void Resigter(string type, StorageRewardSendCenter rewardSendCenter) => Pending[type] = rewardSendCenter;

    public void Logout(string type) => Pending.Remove(type);
}
