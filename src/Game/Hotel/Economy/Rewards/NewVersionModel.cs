using Sdk.Core;
using Sdk.Storage;

namespace Game.Hotel;

/// <summary>An update brings no gift by itself: this only knows which versions were thanked for.</summary>
public sealed class NewVersionModel : Singletion<NewVersionModel>
{
    /// <summary>True when the gift of that version was taken.</summary>
    public bool Check(int version) => StorageManager.Instance.GetStorage<StorageHotel>().VersionRewardGots.Contains(version);

    public bool TryShowReward() => false;
}
