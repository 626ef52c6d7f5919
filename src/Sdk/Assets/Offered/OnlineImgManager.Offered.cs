using Engine.Drawing;

namespace Sdk.Assets;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class OnlineImgManager
{
    public void LoadImage(string url, Action<bool, Sprite?> callback, bool forceUpdateCache = false)
    {
        if (!forceUpdateCache && LocalLoad(url) is { } kept)
            callback(true, kept);
        else
            DownloadImage(url, arrived =>
            {
                var picture = arrived ? LocalLoad(url) : null;
                callback(picture is not null, picture);
            });
    }

    private Sprite? LocalLoad(string url) =>
        onlineImgs.GetValueOrDefault(url) is { } file && File.Exists(file) ? Sprite.From(File.ReadAllBytes(file)) : null;
}
