using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Engine;
using Engine.Data;
using Engine.Drawing;
using Game.Cards.Rules;
using Game.Config;
using Game.Config.Global;
using Game.Frame;
using Game.UI;
using Protocol;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;

namespace Game.Social;

/// <summary>
/// The server's announcements: requested now and then, and shown at home to the players for whom they are meant.
/// </summary>
public sealed class NewEventModel : Manager<NewEventModel>
{
    /// <summary>Despite its name: when the announcements were last requested, in seconds.</summary>
    public const string EXPIRE_TIME_KEY = "NEWEVENT_EXPIRE_TIME_V2";

    /// <summary>The announcement that is shown as soon as it can be; null when there is none.</summary>
    public Announcement? Data { get; set; }

    /// <summary>When the window was last closed in this run, in milliseconds of the server's time.</summary>
    public long LastPopWindowTime { get; set; }

    /// <summary>Whether an announcement is meant for this player; false if its conditions cannot be read.</summary>
    public static bool Concerns(string condition)
    {
        if (condition.Length == 0)
            return true;
        try
        {
            return JsonNode.Parse(condition) is JsonObject needs
                && needs.All(static need => need.Value is null || IsMet(need.Key, need.Value));
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException or ArgumentException)
        {
            return false;
        }
    }

    public void GetUpdateInfo()
    {
        if (!PostOffice.IsOpen || CommonUtils.IsLocalConfigValid(Preferences.GetString(EXPIRE_TIME_KEY)))
            return;
        Preferences.SetString(EXPIRE_TIME_KEY, Utils.GetTimeStampSeconds().ToString(CultureInfo.InvariantCulture));
        APIManager.Instance.Send<CListAnnouncements, SListAnnouncements>(
            new(),
            reply => Data = Choose(reply.Announcement),
            static (code, text, _) => Log.Info($"No announcements: {code} {text}")
        );
    }

    /// <summary>Whether the announcement can be shown now.</summary>
    public bool GetOpenState() => Data is not null && IsDue(Data) && HasPicture(Data);

    public string GetCustomizeMsg() =>
        Data?.LocaleMsgInfos.GetValueOrDefault(LocalizationManager.Instance.GetCurrentLocale())
        ?? Data?.LocaleMsgInfos.GetValueOrDefault("en")
        ?? Data?.MsgText
        ?? "";

    public Sprite? GetImageTexture2D()
    {
        if (Data is not { ImgUrl: { Length: > 0 } name })
            return null;
        if (OwnPicture(name) is { } own)
            return own;
        return Download(name) is { } bytes ? Texture2DFactory.Instance.CreateTexture(name, bytes) : null;
    }

    private static bool IsMet(string need, JsonNode value)
    {
        var common = StorageManager.Instance.GetStorage<StorageCommon>();
        return need switch
        {
            "createdTimeRange" => value is JsonArray and [{ } first, { } last, ..]
                && (ulong)first <= common.InstalledAt
                && common.InstalledAt <= (ulong)last,
            "isFacebook" => (bool)value == AccountManager.Instance.HasBindFacebook(),
            "isPaid" => (bool)value == common.HasPaid,
            "platform" => (int)value == (int)DeviceHelper.GetPlatform(),
            "maxNativeVersion" => IsBefore(value[$"{(int)DeviceHelper.GetPlatform()}"]),
            _ => true,
        };
    }

    // Without a version there is no limit; one that is no number is never met.
    private static bool IsBefore(JsonNode? version)
    {
        if (version is null)
            return true;
        return int.TryParse(version.ToString(), CultureInfo.InvariantCulture, out var code)
            && DeviceHelper.GetVersionCode() < code;
    }

    private static bool HasPicture(Announcement announcement)
    {
        var name = announcement.ImgUrl;
        return name.Length > 0 && (OwnPicture(name) is not null || Download(name) is not null);
    }

    // A name without a host is that of a picture that the game brings along, as "icons/coin".
    private static Sprite? OwnPicture(string name) =>
        name.Contains("://", StringComparison.Ordinal) ? null : Resources.Load<Sprite>(name);

    // The first call begins to download it; null until it has arrived.
    private static byte[]? Download(string name) => NetworkFileIOManager.Instance.GetFileBytesWithUrl(name, null);

    /// <summary>
    /// The first announcement that can be shown now. While there is none, the last one waits until it can be shown. One whose
    /// picture is still loading is passed over until the server's next answer.
    /// </summary>
    private Announcement? Choose(IReadOnlyList<Announcement> announcements) =>
        // The picture is asked for first, so that it loads even if the announcement is not due yet.
        announcements.FirstOrDefault(each => HasPicture(each) && IsDue(each)) ?? announcements.LastOrDefault();

    /// <summary>Whether it is meant for this player, at her level, and the pause since the last showing is over.</summary>
    private bool IsDue(Announcement announcement) =>
        Concerns(announcement.PlayerCondition)
        && CardPassModle.Instance.IsReached(QZ7CfgGlobalConfigManager.Instance.CardGlobalConfigList[0].AnouncementUnlockPassId)
        && (LastPopWindowTime == 0 || APIManager.Instance.GetServerTime() >= LastPopWindowTime + announcement.CdSeconds * 1000.0);
}
