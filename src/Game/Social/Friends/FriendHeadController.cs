/*
 * Fills a portrait in one of two ways. Show either loads a built-in picture or sets HeadUrl, and
 * UpdateImage requests that address; OnBytes later hands the result to SetTextureToHead. HeadUrl
 * is also the key by which OnDestroy withdraws the request.
 */
using Engine;
using Engine.UI;
using Game.Frame;
using Sdk.Network;

namespace Game.Social;

/// <summary>A friend's portrait: the game's own for a guest of the hotel, else downloaded.</summary>
public class FriendHeadController : Component
{
    public const string Guest = "guest-";

    public string HeadUrl { get; set; } = "";

    private Image ImageImage => Node.Find<Image>("Image")!;

    public void Show(string? id)
    {
        // "guest-anna" shows "portraits/anna", while "guest-12" goes the way of a download because
        // of its digits. A null id gives an empty address, and so no request.
        if (id?.StartsWith(Guest, StringComparison.Ordinal) == true && id[Guest.Length..].All(char.IsAsciiLetter))
            ImageImage.Show("portraits/" + id[Guest.Length..]);
        else
            HeadUrl = FBPicMgr.Instance.GetFacebookPicUrl(id);
        UpdateImage();
    }

    public void UpdateImage()
    {
        if (HeadUrl.Length > 0)
            NetworkFileIOManager.Instance.GetFileBytesWithUrl(HeadUrl, OnBytes);
    }

    public void SetTextureToHead(byte[]? bytes)
    {
        // After a failed download the bytes are null and the present picture stays.
        if (bytes is not null && Texture2DFactory.Instance.CreateTexture(HeadUrl, bytes) is { } picture)
            ImageImage.Sprite = picture;
    }

    // Removes only this listener, because others may wait for the same picture.
    protected override void OnDestroy()
    {
        if (HeadUrl.Length > 0)
            NetworkFileIOManager.Instance.RemoveGetFileBytesResponse(HeadUrl, OnBytes);
    }

    private void OnBytes(bool success, byte[] bytes, int statusCode) => SetTextureToHead(success ? bytes : null);
}

public sealed class HotelFriendHeadController : FriendHeadController;
