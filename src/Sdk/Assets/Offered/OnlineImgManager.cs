/*
 * Fetches pictures through CustomDownloadSubsystem, writes them to disk and turns the files into
 * sprites. The dictionary links an address to its file and starts empty, so a file from an earlier
 * run is not used until its address is downloaded again. LoadImage tries that link first and
 * otherwise goes through DownloadImage.
 */
using System.Text;
using Engine;
using Engine.Data;
using Engine.Drawing;
using Sdk.Core;

namespace Sdk.Assets;

/// <summary>Pictures by their address, each downloaded once a run.</summary>
public sealed class OnlineImgManager : Singletion<OnlineImgManager>
{
    private readonly Dictionary<string, string> onlineImgs = [];

    public void DownloadImage(string url, Action<bool> callback)
    {
        CustomDownloadSubsystem.Instance.Download(url, Take);

        void Take(bool _, ResourceServer.Reply? reply)
        {
            // The ignored flag only repeats whether reply is null. A picture that arrives but
            // cannot be written also counts as failed.
            var isKept = reply is not null && Keep(url, reply.Data);
            callback(isKept);
        }
    }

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

    // The file is named by the whole address, because two addresses may have the same ending.
    private bool Keep(string url, byte[] bytes)
    {
        var file = FilePathTools.GetBundleLoadPath(
            "room_img/" + AssetUtils.FormatMD5(AssetUtils.CreateMD5(Encoding.UTF8.GetBytes(url)))
        );
        try
        {
            FilePathTools.CreateFolderByFilePath(file);
            File.WriteAllBytes(file, bytes);
            // Linked only after the write succeeded, so LocalLoad never looks for a file that
            // failed on first download.
            onlineImgs[url] = file;
            return true;
        }
        catch (Exception error) when (DiskErrors.IsOfDisk(error))
        {
            Log.Warning($"The picture {url} cannot be kept: {error.Message}");
            return false;
        }
    }

    private Sprite? LocalLoad(string url) =>
        onlineImgs.GetValueOrDefault(url) is { } file && File.Exists(file) ? Sprite.From(File.ReadAllBytes(file)) : null;
}
