using Engine;
using Engine.Data;
using Engine.Drawing;
using Engine.Platform;
using Engine.UI;
using Game.Frame;
using Game.UI;
using Sdk.Assets;

namespace Game.Rooms;

/// <summary>
/// Saves a picture to the player's folder, because a desktop has no window for sharing. Tells her where it is and offers to open
/// it.
/// </summary>
public static partial class ShareUtils
{
    public const string SHARE_IMG_NAME = "shared_img{0}.jpg";
    public const string SHARE_PATH = "Share";
    public const string deafaultWaterMarkImgPath = "UI/Basic/Login/logo";

    /// <summary>Saves the picture with the game's mark on it. False when the file could not be written.</summary>
    public static bool SaveMarked(Sprite picture, string waterMarkPath = "")
    {
        var marked = GetWatermark(waterMarkPath) is { } watermark ? AddWatermark(picture, watermark, 0, 0) : null;
        var isSaved = Save(marked ?? picture, "UI_picture_shared");
        if (isSaved)
            GamePauseManager.Instance.RegisterPauseReason(GamePauseManager.PauseReasonMask.Share);
        marked?.Release();
        return isSaved;
    }

    public static Sprite? GetWatermark(string waterMarkPath) =>
        Resources.Load<Sprite>(waterMarkPath.Length > 0 ? waterMarkPath : deafaultWaterMarkImgPath);

    /// <summary>A copy with the mark this many pixels from its lower right corner. The caller releases it.</summary>
    public static Sprite AddWatermark(Sprite background, Sprite watermark, int foffsetX, int offsetY)
    {
        var sheet = new GameObject("Sheet") { Size = background.Pixels };
        sheet.Add<Image>().Sprite = background;
        var corner = (sheet.Size - watermark.Size) / 2 - new Vector2(foffsetX, offsetY);
        new GameObject("Mark", sheet) { Size = watermark.Size, Position = corner with { Y = -corner.Y } }
            .Add<Image>()
            .Sprite = watermark;
        var marked = Renderer.Capture(sheet, 1);
        sheet.Destroy();
        return marked;
    }

    private static bool Save(Sprite picture, string doneKey)
    {
        if (TryWrite(picture) is not { } file)
        {
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "UI_picture_failed" });
            return false;
        }
        // A path has no spaces, so the line breaks are added here.
        var lines = file.Chunk(40).Select(static line => new string(line));
        CommonUtils.OpenCommonConfirmWindow(
            new NoticeUIData
            {
                DescString = $"{Label.Translate(doneKey)}\n<size=22>{string.Join('\n', lines)}</size>",
                OKButtonText = Label.Translate("UI_picture_open"),
                OKCallback = () =>
                {
                    if (!Host.Device.OpenFile(file))
                        CommonTipsCtrl.Instance.OpenTips("UI_picture_no_viewer");
                },
                OKLeaves = true,
                HasCancelButton = true,
                CancelButtonText = Label.Translate("UI_picture_done"),
            }
        );
        return true;
    }

    // No file is ever replaced: the player has nothing but these files.
    private static string? TryWrite(Sprite picture)
    {
        if (GameOptions.Current.Folder?.PathOf(SHARE_PATH) is not { } folder)
            return null;
        try
        {
            var file = Enumerable
                .Range(1, int.MaxValue)
                .Select(index => Path.Combine(folder, PathManager.Fill(SHARE_IMG_NAME, index)))
                .First(static path => !File.Exists(path));
            Picture.Save(picture, file);
            return file;
        }
        catch (Exception error) when (DiskErrors.IsOfDisk(error))
        {
            Log.Warning($"A picture could not be saved: {error.Message}");
            return null;
        }
    }
}
