using Sdk.Core;
using Sdk.Storage;

namespace Game.Hotel;

/// <summary>Remembers which updates have paid a gift. At present no update brings one.</summary>
public sealed class NewVersionModel : Singletion<NewVersionModel>
{
    /// <summary>True when the gift of that version was taken.</summary>
    public bool Check(int version) => StorageManager.Instance.GetStorage<StorageHotel>().VersionRewardGots.Contains(version);

    public bool TryShowReward() => false;
}
