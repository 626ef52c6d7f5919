using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Engine;
using Engine.Data;
using Engine.Drawing;
using Game.Config;
using Game.Config.Global;
using Game.Frame;
using Game.Hotel;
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
    public const string EXPIRE_TIME_KEY = "NEWEVENT_EXPIRE_TIME_V2";

    public Announcement? Data { get; set; }

    /// <summary>When the window was last closed in this run, in milliseconds.</summary>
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
        if (!PostOffice.IsOpen || HotelUtils.IsLocalConfigValid(Preferences.GetString(EXPIRE_TIME_KEY)))
            return;
        Preferences.SetString(EXPIRE_TIME_KEY, Utils.TotalSeconds().ToString(CultureInfo.InvariantCulture));
        APIManager.Instance.Send<CListAnnouncements, SListAnnouncements>(
            new(),
            reply =>
            {
                Data = null;
                foreach (var each in reply.Announcement)
                {
                    Data = each;
                    // Begins to download the picture, also of an announcement that cannot be shown yet.
                    if (OwnPicture() is null)
                        Picture();
                    if (GetOpenState())
                        break;
                }
            },
            static (code, text, _) => Log.Info($"No announcements: {code} {text}")
        );
    }

    /// <summary>Whether an announcement can be shown. One with a picture waits until that has arrived.</summary>
    public bool GetOpenState()
    {
        if (Data is null || !Concerns(Data.PlayerCondition))
            return false;
        if (!HotelUtils.IsArrivedLevel(QZ7CfgGlobalConfigManager.Instance.CardGlobalConfigList[0].AnouncementUnlockPassId))
            return false;
        if (LastPopWindowTime != 0 && APIManager.Instance.GetServerTime() < LastPopWindowTime + Data.CdSeconds * 1000.0)
            return false;
        return Data.ImgUrl.Length == 0 || OwnPicture() is not null || Picture() is not null;
    }

    public string GetCustomizeMsg() =>
        Data?.LocaleMsgInfos.GetValueOrDefault(LocalizationManager.Instance.GetCurrentLocale())
        ?? Data?.LocaleMsgInfos.GetValueOrDefault("en")
        ?? Data?.MsgText
        ?? "";

    public Sprite? GetImageTexture2D() =>
        OwnPicture() ?? (Picture() is { } bytes ? Texture2DFactory.Instance.CreateTexture(Data!.ImgUrl, bytes) : null);

    private static bool IsMet(string need, JsonNode value)
    {
        var common = StorageManager.Instance.GetStorage<StorageCommon>();
        return need switch
        {
            "createdTimeRange" => value is JsonArray and [{ } first, { } last, ..]
                && (ulong)first <= common.InstalledAt
                && common.InstalledAt <= (ulong)last,
            "isFacebook" => (bool)value == AccountManager.Instance.HasBindFacebook(),
            "isPaid" => (bool)value == (common.RevenueUSDCents != 0),
            "platform" => (int)value == DeviceHelper.GetPlatform(),
            "maxNativeVersion" => IsBefore(value[$"{DeviceHelper.GetPlatform()}"]),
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

    // A name without a host is that of a picture that the game brings along, as "icons/coin".
    private Sprite? OwnPicture() =>
        Data is { ImgUrl: { Length: > 0 } name } && !name.Contains("://", StringComparison.Ordinal)
            ? Resources.Load<Sprite>(name)
            : null;

    // The first call begins to download it; null until it has arrived.
    private byte[]? Picture() =>
        Data is { ImgUrl.Length: > 0 } ? NetworkFileIOManager.Instance.GetFileBytesWithUrl(Data.ImgUrl, null) : null;
}
