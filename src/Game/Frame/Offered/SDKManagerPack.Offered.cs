using Sdk.Assets;
using Sdk.Core;

namespace Game.Frame;

public sealed partial class SDKManagerPack
{
    /// <summary>Empty on a desktop.</summary>
    public string AdvertisingId { get; private set; } = DeviceHelper.Facts.AdvertisingIdentifier;

    public void GetID(string advertisingId, bool trackingEnabled, string error) => AdvertisingId = advertisingId;

    /// <summary>Does nothing: pictures find their atlas themselves.</summary>
    public void OnLoadAtlas(string atlasName, Action<SpriteAtlas> callback) { }
}
