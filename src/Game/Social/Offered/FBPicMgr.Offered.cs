/*
 * Gives out portraits as sprites, starting from the url that GetFacebookPicUrl finds for an id.
 * FBPicMgr asks the network file manager at each call of GetFacebookPic, while FacebookPicMgr1
 * first looks in its own dictionary and fills it after a download.
 */
using Engine.Drawing;
using Game.Frame;
using Sdk.Core;
using Sdk.Network;

namespace Game.Social;

public sealed partial class FBPicMgr
{
    /// <summary>
    /// The request is found by its url, so the id must still give the same url as when the picture
    /// was asked for.
    /// </summary>
    public void RemoveImageDownloadingCallBack(string id) =>
        NetworkFileIOManager.Instance.RemoveGetFileBytesResponse(GetFacebookPicUrl(id));

    /// <summary>Calls back only with a picture.</summary>
    public void GetFacebookPic(string id, Action<string, Sprite> callback)
    {
        if (GetFacebookPicUrl(id) is not { Length: > 0 } url)
            return;
        NetworkFileIOManager.Instance.GetFileBytesWithUrl(url, (success, bytes, _) =>
        {
            if (success && Texture2DFactory.Instance.CreateTexture(url, bytes) is { } picture)
                callback(id, picture);
        });
    }
}

/// <summary>Portraits that are kept for this run once they are read. For an empty id it calls back without a picture.</summary>
public sealed class FacebookPicMgr1 : Manager<FacebookPicMgr1>
{
    private readonly Dictionary<string, Sprite> mFacebookPicCacheDict = [];

    public void GetFacebookPic(string? id, Action<string?, Sprite?> callback)
    {
        if (id is null or "" or "0")
            callback(id, null);
        else if (mFacebookPicCacheDict.TryGetValue(id, out var kept))
            callback(id, kept);
        else if (FBPicMgr.Instance.GetFacebookPicUrl(id) is { Length: > 0 } url)
            NetworkFileIOManager.Instance.DownloadAnew(url, bytes =>
            {
                // Bytes that make no picture end here: nothing is kept and nobody is called, so
                // the next request downloads again.
                if (Texture2DFactory.Instance.CreateTexture(url, bytes) is not { } picture)
                    return;
                mFacebookPicCacheDict[id] = picture;
                callback(id, picture);
            });
    }
}
