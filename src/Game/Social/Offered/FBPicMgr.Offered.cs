using Sdk.Network;

namespace Game.Social;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class FBPicMgr
{
    public void RemoveImageDownloadingCallBack(string id) =>
        NetworkFileIOManager.Instance.RemoveGetFileBytesResponse(GetFacebookPicUrl(id));
}
