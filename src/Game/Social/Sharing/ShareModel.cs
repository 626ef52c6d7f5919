using Engine;
using Engine.Data;
using Engine.Drawing;
using Engine.Platform;
using Engine.UI;
using Game.Ads;
using Game.Config;
using Game.Config.Global;
using Game.Config.Hotel;
using Game.Frame;
using Game.Rooms;
using Game.UI;
using Sdk.Core;
using Sdk.Network;
using Sdk.Plugins;
using Sdk.Storage;
using static System.Net.WebUtility;

namespace Game.Social;

/// <summary>
/// Says what goes with a room, a feat or an invitation: words, a link, a picture. Where no messenger takes them, the words go to
/// the clipboard and the picture into a file.
/// </summary>
public sealed partial class ShareModel : Singletion<ShareModel>
{
    public const string APP_NAME_KEY = "&key.NAME";

    /// <summary>The parameter of an invitation's link for the sender's id.</summary>
    public const string InviteCode = "invite_code";

    private const string FixedPictures = "Share/";
    private const string InvitePicture = "share_invite_1";

    /// <summary>The card level that an invited friend must win before the invitation is paid.</summary>
    public static int InvitedUntil => QZ7CfgGlobalConfigManager.Instance.CardGlobalConfigList[0].InviteRewardLevel;

    /// <summary>
    /// Only a link tells the friend's game who has invited her. The server inside the game has no address that a friend could
    /// open.
    /// </summary>
    public static bool HasLinks => Settings.APIServerURL.Length > 0;

    private static ConfigurationController Settings => ConfigurationController.Instance;

    private static Words Invitation =>
        new(
            LocalizationManager.Say(
                "UI_social_invite_share_title",
                HotelConfigManager.Instance.HotelGlobalConfig.InviteRewardDiamond
            ),
            Label.Translate("UI_social_invite_share_msg"),
            CombineUrl("invite", $"{InviteCode}={StorageManager.Instance.GetStorage<StorageCommon>().PlayerId}")
        );

    public static string CombineUrl(string path, string query) =>
        $"{Settings.APIServerURL}/landing_page/{path}?locale={LocalizationManager.Instance.GetCurrentLocale()}&{query}";

    public static string CombineUrlDynamicShare(string path, string query, string imgUrl, string title, string msg) =>
        $"{CombineUrl(path, query)}&imgUrl={imgUrl}&title={title}&msg={msg}";

    public static string CombineImageUrl(string folder, string name) => $"{Settings.ResServerURL}share/{folder}/{name}.jpg";

    /// <summary>
    /// The folder with the fixed pictures as files, for programs that take no address; made when it is missing. Null without a
    /// player's folder.
    /// </summary>
    public static string? GetLocalShareImageSavePath() =>
        GameOptions.Current.Folder is { } folder ? Directory.CreateDirectory(folder.PathOf("ShareImages")).FullName : null;

    /// <summary>A room with the photo that was uploaded to that address.</summary>
    public void ShareRoom(PostcardConfig cfg, string imageUrl, Sprite? photo = null)
    {
        var title = Label.Translate(cfg.ShareTitle);
        var text = Label.Translate(cfg.ShareDesc);
        var link = CombineUrlDynamicShare(
            "activity_share",
            "name=roomshare",
            UrlEncode(imageUrl),
            UrlEncode(title),
            UrlEncode(text)
        );
        Share(cfg.ShareImage, new(title, text, link), imageUrl, photo);
    }

    public void ShareStaticRoom(PostcardConfig cfg)
    {
        var picture = CheckLoadImageToLocalPath(FixedPictures, cfg.ShareImage)
            ?? CheckLoadImageToLocalPath(PostCardModel.RoomMainPath, cfg.ShareImage);
        if (picture is not null)
            Share(
                cfg.ShareImage,
                new(Label.Translate(cfg.ShareTitle), Label.Translate(cfg.ShareDesc), CombineUrl("share", $"map={cfg.RoomId}")),
                CombineImageUrl("share", cfg.ShareImage),
                picture
            );
    }

    public void ShareAchievement(string achievementName) =>
        ShareFixed(
            "achievement",
            "share_achievement_1",
            new(
                LocalizationManager.Say("UI_share_achievement_title", achievementName),
                Label.Translate("UI_share_achievement_msg"),
                CombineUrl("achivements", "name=" + UrlEncode(achievementName))
            )
        );

    public void ShareRestaurant(int index) =>
        ShareFixed(
            $"map{index}",
            $"share_level_{index}",
            new(
                Label.Translate("UI_share_unlock_restaurant_title"),
                Label.Translate("UI_share_unlock_restaurant_msg"),
                CombineUrl("share", $"map=map{index}")
            )
        );

    public void MessagerInvite() => Share(InvitePicture, Invitation, CombineImageUrl("invite", InvitePicture), null);

    public void SystemInvite()
    {
        AdLogicManager.Instance.IsNextBreakSpared = true;
        Copy(Invitation);
        CommonTipsCtrl.Instance.OpenTips("UI_share_copied");
    }

    private static Sprite? PictureOf(string path) => Resources.Has<Sprite>(path) ? Resources.Load<Sprite>(path) : null;

    private static void Copy(Words words) =>
        Host.Device.Clipboard = $"{words.Title} {words.Text}\r\n{words.PublicLink}".TrimEnd();

    private static void ShareFixed(string folder, string name, Words words)
    {
        if (CheckLoadImageToLocalPath(FixedPictures, name) is { } picture)
            Share(name, words, CombineImageUrl(folder, name), picture);
        else
            Log.Warning($"There is no picture '{name}' to share");
    }

    /// <summary>Finds a fixed picture, and also keeps it as a file for programs that take no address.</summary>
    private static Sprite? CheckLoadImageToLocalPath(string source, string name)
    {
        if (PictureOf(source + name) is not { } picture)
            return null;
        try
        {
            if (GetLocalShareImageSavePath() is { } folder && !Path.Exists($"{folder}/{name}.jpg"))
                Picture.Save(picture, $"{folder}/{name}.jpg");
        }
        catch (Exception error) when (DiskErrors.IsOfDisk(error))
        {
            Log.Warning($"The picture '{name}' could not be kept: {error.Message}");
        }
        return picture;
    }

    private static void Share(string imageName, Words words, string imageUrl, Sprite? picture)
    {
        AdLogicManager.Instance.IsNextBreakSpared = true;
        var network = FacebookManager.Instance;
        var isTaken = network.MessangerShare(
            words.PublicLink,
            imageUrl,
            Settings.SharePageId,
            words.Title,
            words.Text,
            Label.Translate("UI_button_playnow")
        );
        if (isTaken)
            return;
        if (KorvelNativeBridge.IsFacebookInstalled())
        {
            network.FeedShare(words.PublicLink, imageName, words.Title, words.Text, imageUrl, "");
            return;
        }
        Copy(words);
        if (picture is not null)
            ShareUtils.SaveMarked(picture);
        else
            CommonTipsCtrl.Instance.OpenTips("UI_share_copied");
    }

    private sealed record Words(string Title, string Text, string Link)
    {
        public string PublicLink => HasLinks ? Link : "";
    }
}
