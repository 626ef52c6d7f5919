using System.Globalization;
using Engine;
using Engine.Data;
using Engine.Drawing;
using Engine.Platform;
using Game.Config.Hotel;
using Game.Config.Rooms;
using Game.Frame;
using Game.Homecoming;
using Game.Hotel;
using Game.Rooms;
using Game.UI;
using Protocol;
using Protocol.Uploads;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Social;

/// <summary>
/// The album's rules: each card is the room of a timed activity, and pays for the first time that it is shared.
/// </summary>
public sealed partial class PostCardModel : Singletion<PostCardModel>
{
    public const string MainUIPath = "Osk3UI/Postcards/UIPostcards";
    public const string HelpUIPath = MainUIPath + "Help";
    public const string ShareUIPath = MainUIPath + "Share";
    public const string PageButtonPath = "UI/Osk3UI/Postcards/UIPostcardsItem";
    public const string RoomMainPath = "Textures/Postcard/";
    public const string ROOM_DATE_RANGE_KEY = "room_date_range_";
    public const string IndexKey = "postcard_current_index";
    public const int NotStarted = 0;
    public const int InProgress = 1;
    public const int Over = 2;

    internal const string ResetKey = "postcard_index_reset_date";
    private const string VisitKey = "PostCard_IsTodayFirstTime2";
    private const string UnlockKey = "ShouldShowPostCardUnlock";
    private const int PhotoQuality = 75;

    private GameObject? entryBtn;

    public static PostCardModel I => Instance;

    public static List<PostcardConfig> Cards => HotelConfigManager.Instance.PostcardConfigs;

    public bool IsUnlock => ClientMgr.Instance.MaxLevel > HotelConfigManager.Instance.HotelGlobalConfig.PostcardUnlockLevel;

    /// <summary>Asks the server when each card's activity runs.</summary>
    public void Init()
    {
        if (!IsUnlock)
            return;
        APIManager.Instance.Send<CGetActivityTimes, SGetActivityTimes>(
            new() { ActivityTypes = { Cards.Select(static card => card.ActivityType) } },
            static reply =>
            {
                foreach (var time in reply.Activities)
                {
                    var end = time.RewardEndTime != 0 ? time.RewardEndTime : time.EndTime;
                    Keep(RangeKey(time.ActivityType, "start"), time.StartTime / 1000);
                    Keep(RangeKey(time.ActivityType, "end"), end / 1000);
                }
            },
            static (code, text, _) => Log.Info($"The post cards keep their dates: {code} {text}")
        );
    }

    public void InitEntryBtn(GameObject btn)
    {
        entryBtn = btn;
        btn.Active = IsUnlock;
    }

    /// <summary>The step at home. Shows the new button, if it is on the bar.</summary>
    public bool PostCardUnlockCheck()
    {
        if (!entryBtn || !TryNoteUnlock())
            return false;
        return ShowPostCardUnlockAni();
    }

    public bool ShowPostCardUnlockAni()
    {
        if (entryBtn is not { IsDestroyed: false } button || HomeBar.Instance is not { } bar)
            return false;
        bar.ShowBtnUnlockAnimation(button.WorldPosition, () =>
        {
            if (button)
                button.Active = true;
        });
        return true;
    }

    /// <summary>
    /// What the album says about a card. It opens and ends nothing, because the room can always be entered: so the player's own clock
    /// will do.
    /// </summary>
    public int GetRoomState(PostcardConfig cfg, out string openDateStr)
    {
        var start = MomentOf(cfg, "start");
        var end = MomentOf(cfg, "end");
        var now = Utils.GetTimeStamp();
        openDateStr = cfg.ActivityTime;
        // The server has told no dates, so the text of the table stays.
        if (start == 0 || end == 0)
            return Over;
        openDateStr = string.Create(CultureInfo.InvariantCulture, $"{DateOf(start):yyyy.M.d}-{DateOf(end):yyyy.M.d}");
        // The very moments of start and end count as not started.
        if (now <= start || now == end)
            return NotStarted;
        return now < end ? InProgress : Over;
    }

    /// <summary>The card that the player chose today, else the one whose start is nearest.</summary>
    public int DefaultShowIndex()
    {
        // The player's day ends by her own clock.
        if (Kept(ResetKey) < Utils.GetTimeStampSeconds())
        {
            Keep(ResetKey, Utils.GetTomorrowTimestamp());
            Preferences.DeleteKey(IndexKey);
        }
        // The nearest start goes by the server's clock, because a wrong answer would stay for the whole day.
        var now = (long)APIManager.Instance.GetServerTime();
        if (!Preferences.HasKey(IndexKey) && Cards.Count > 0)
            Preferences.SetInt(IndexKey, Cards.Index().MinBy(card => Math.Abs(now - MomentOf(card.Item, "start"))).Index);
        return Preferences.GetInt(IndexKey);
    }

    public bool HasShareReward(int roomId) =>
        GetConfigByRoomId(roomId) is { ShareReward.Length: 2 }
        && RoomManager.Instance.GetRoom(roomId) is { Data.AlreadyShared: false };

    public void GetRoomDecorationData(int roomId, out int current, out int max)
    {
        max = DataVisiter.Instance.GetRoomCfg(roomId)?.SumNodeCount ?? 0;
        current = StorageManager.Instance.GetStorage<StorageHome>().Rooms.TryGetValue(roomId, out var room)
            ? Math.Min(room.PurchasedNodeCount, max)
            : 0;
    }

    public void OnClickPostCardEntry()
    {
        if (TryNoteVisit())
            UIPostCardHelpController.Show(static () => UIPostCardController.Show());
        else
            UIPostCardController.Show();
    }

    public PostcardConfig? GetConfigByRoomId(int roomId) => Cards.Find(card => card.RoomId == roomId);

    public void ShareRoom(PostcardConfig cfg, Action<bool, int>? onShare)
    {
        ShareModel.Instance.ShareStaticRoom(cfg);
        // It counts as shared: what the player does with the words and the picture is not known.
        onShare?.Invoke(true, cfg.RoomId);
        HotelBI.Instance.SendGameEvent(GameEventType.GameEventRoomPostcardShare, $"{cfg.RoomId}");
    }

    /// <summary>Uploads a photo and shares it. A room without a card goes with the usual greeting.</summary>
    public void ShareRoom_Capture(int roomId, Sprite texture, Action<bool, int> onShare)
    {
        var cfg = GetConfigByRoomId(roomId)
            ?? new() { ShareTitle = ShareModel.APP_NAME_KEY, ShareDesc = "UI_social_invite_share_msg" };
        var file = new Protocol.Uploads.File
        {
            FileType = "jpg",
            FileData = Google.Protobuf.ByteString.CopyFrom(Picture.ToJpeg(texture, PhotoQuality)),
        };
        WaitingManager.Instance.OpenWindow();
        APIManager.Instance.Send<CUploadFile, SUploadFile>(
            new() { File = file },
            reply =>
            {
                ShareModel.Instance.ShareRoom(cfg, reply.FileRul, texture);
                onShare(true, roomId);
                WaitingManager.Instance.CloseWindow();
            },
            (_, _, _) =>
            {
                onShare(false, roomId);
                WaitingManager.Instance.CloseWindow();
            }
        );
    }

    /// <summary>Pays once a room. The reward flies to its counter unless another place is given.</summary>
    public void GetShareReward(int roomId, Vector2 from, Vector2? des = null)
    {
        if (!HasShareReward(roomId) || GetConfigByRoomId(roomId)?.ShareReward is not [var item, var count])
            return;
        HotelBI.Instance.SendGameEvent(GameEventType.GameEventRoomPostcardShareFirst, $"{roomId}");
        StorageManager.Instance.InOneWrite(() =>
        {
            RoomManager.Instance.GetRoom(roomId)!.Data.AlreadyShared = true;
            HotelItemModel.Instance.AddItem(item, count, new(ItemChangeReason.RoomShare) { data1 = $"{roomId}" });
        });
        Wallet.Gifts.Fly(item, count, from, to: des, seconds: 1.2f);
    }

    /// <summary>False when she has seen the button unlocked, or may not yet.</summary>
    private bool TryNoteUnlock() => IsUnlock && TryNote(UnlockKey, 1);

    /// <summary>False when she has been here today.</summary>
    private static bool TryNoteVisit() => TryNote(VisitKey, Utils.LocalNow.DayOfYear);

    private static bool TryNote(string key, int value)
    {
        if (Preferences.GetInt(key, -1) == value)
            return false;
        Preferences.SetInt(key, value);
        return true;
    }

    private static string RangeKey(string activity, string edge) => $"{ROOM_DATE_RANGE_KEY}_{activity}_{edge}";

    private static long MomentOf(PostcardConfig card, string edge) => Kept(RangeKey(card.ActivityType, edge)) * 1000;

    private static DateTime DateOf(long milliseconds) => DateTime.UnixEpoch.AddMilliseconds(milliseconds);

    // Numbers in the preferences have 32 bits and end in 2038; larger ones are kept as text.
    private static void Keep(string key, long seconds)
    {
        if (seconds <= int.MaxValue)
            Preferences.SetInt(key, (int)seconds);
        else
            Preferences.SetString(key, seconds.ToString(CultureInfo.InvariantCulture));
    }

    private static long Kept(string key) =>
        long.TryParse(Preferences.GetString(key), CultureInfo.InvariantCulture, out var seconds)
            ? seconds
            : Preferences.GetInt(key);
}
