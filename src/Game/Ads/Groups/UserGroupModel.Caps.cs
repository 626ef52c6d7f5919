using Engine.Data;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Ads;

// The day's counts and the pauses between two adverts: first of videos, then of the breaks, then the day itself.
public sealed partial class UserGroupModel
{
    internal long SecondsToNewDay => Hotel.AdResetTime - Utils.GetTimeStampSeconds();

    private static StorageHotel Hotel => StorageManager.Instance.GetStorage<StorageHotel>();

    /// <summary>A video has started there: it counts for today, and the pause begins.</summary>
    public void AddVideoToday(RewardedVideoPositionEnum position)
    {
        Hotel.AdVideoWatchCount[GetStringKeyViaEnum(position)] = GetVideosToday(position) + 1;
        SetRewardedVideoTime(position, Utils.GetTimeStampSeconds());
    }

    /// <summary>The videos that were started there today.</summary>
    public int GetVideosToday(RewardedVideoPositionEnum position)
    {
        TryToSetAdResetTime();
        return Hotel.AdVideoWatchCount.GetOrAdd(GetStringKeyViaEnum(position), static _ => 0);
    }

    /// <summary>Whether today's videos there are used up. Without a row there are none; a negative limit is no limit.</summary>
    public bool IsRewardedVideoMeetCap(RewardedVideoPositionEnum position)
    {
        var limit = VideoAt(position)?.LimitPerDay ?? 0;
        return GetVideosToday(position) >= limit && limit >= 0;
    }

    public bool IsRewardedVideoInCD(RewardedVideoPositionEnum position) => PauseLeft(position) > 0;

    /// <summary>Seconds until the pause after the last video there is over; 0 or less when it is.</summary>
    internal long PauseLeft(RewardedVideoPositionEnum position)
    {
        var key = GetStringKeyViaEnum(position);
        var now = Utils.GetTimeStampSeconds();
        // After the clock was set back, the pause counts from now.
        if (Hotel.AdVideoWatchTime.GetValueOrDefault(key) > now)
            Hotel.AdVideoWatchTime[key] = now;
        return Hotel.AdVideoWatchTime.GetValueOrDefault(key) + GetRewardedVideoCDinSeconds(position) - now;
    }

    public long GetRewardedVideoCDinSeconds(RewardedVideoPositionEnum position) => VideoAt(position)?.ShowInterval ?? 0;

    internal static void SetRewardedVideoTime(RewardedVideoPositionEnum position, long time) =>
        Hotel.AdVideoWatchTime[GetStringKeyViaEnum(position)] = time;

    public static string GetStringKeyViaEnum(RewardedVideoPositionEnum position) => $"{(int)position}";

    public void AddInterstitialWatchCount(InterstitialEnumeration position)
    {
        Preferences.SetInt(CountKey(position), GetInterstitialWatchCount(position) + 1);
        SetInterstitialTime(position, Utils.GetTimeStamp());
    }

    public int GetInterstitialWatchCount(InterstitialEnumeration position)
    {
        TryToSetAdResetTime();
        return Preferences.GetInt(CountKey(position));
    }

    /// <summary>Unix milliseconds, and never after now.</summary>
    internal long GetInterstitialTime(InterstitialEnumeration position)
    {
        var time = long.TryParse(Preferences.GetString(TimeKey(position)), out var kept) ? kept : 0;
        if (time > Utils.GetTimeStamp())
        {
            time = Utils.GetTimeStamp();
            SetInterstitialTime(position, time);
        }
        return time;
    }

    internal void SetInterstitialTime(InterstitialEnumeration position, long time) =>
        Preferences.SetString(TimeKey(position), $"{time}");

    private static string CountKey(InterstitialEnumeration position) => $"ad_Interstitial_pos_{(int)position}";

    private static string TimeKey(InterstitialEnumeration position) => $"ad_Interstitial_last_show_time_pos_{(int)position}";

    /// <summary>A day ends at midnight in UTC. Its counts are cleared when they are next read.</summary>
    public void TryToSetAdResetTime()
    {
        if (IsNewDay(Hotel.AdResetTime))
            BeginDay();
    }

    /// <summary>A day that was begun with the clock set ahead is over too.</summary>
    internal static bool IsNewDay(long resetTime) =>
        resetTime < Utils.GetTimeStampSeconds() || resetTime > Utils.GetTomorrowTimestamp();

    /// <summary>Forgets the day's counts.</summary>
    public void BeginDay()
    {
        Hotel.AdResetTime = Utils.GetTomorrowTimestamp();
        Hotel.AdSettingWatchCount = 0;
        foreach (var place in Hotel.AdVideoWatchCount.Keys.ToArray())
            Hotel.AdVideoWatchCount[place] = 0;
        foreach (var place in Enum.GetValues<InterstitialEnumeration>())
            ResetInterstitialWatchCount(place);
    }

    internal void ResetInterstitialWatchCount(InterstitialEnumeration position) => Preferences.SetInt(CountKey(position), 0);
}
