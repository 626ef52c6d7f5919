/*
 * Decides whether a player meets a list of conditions, each paired with the number at the same
 * index of a second list. The text overload parses its lists and hands them to the list overload,
 * which asks Holds about one pair after another and stops at the first that fails.
 */
using Game.Common;
using Game.UI;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;

namespace Game.Events.Activity;

/// <summary>The opening conditions of events and sales.</summary>
public static class UtilsCustom
{
    private static StorageCommon Common => StorageManager.Instance.GetStorage<StorageCommon>();

    /// <summary>
    /// Subtracts as signed numbers, so a device clock set before the install gives 0.
    /// </summary>
    private static long SecondsSinceInstall =>
        Math.Max(0, (long)DeviceHelper.CurrentTimeMillis() - (long)Common.InstalledAt) / 1000;

    /// <summary>Whether all conditions hold. One without its number does not.</summary>
    public static bool CheckOpenType(List<int>? openType, List<int>? openTypeParam)
    {
        // A null openType skips the loop and passes. Types [1, 5] with numbers [3] fail at index
        // 1.
        for (var i = 0; i < openType?.Count; i++)
            if (openTypeParam is null || i >= openTypeParam.Count || !Holds((OpenType)openType[i], openTypeParam[i]))
                return false;
        return true;
    }

    /// <summary>For lists written as "1,3". When one of them is empty there are no conditions.</summary>
    public static bool CheckOpenType(string? openType, string? openTypeParam) =>
        string.IsNullOrEmpty(openType)
        || string.IsNullOrEmpty(openTypeParam)
        || CheckOpenType(StringUtils.StringToIntList(openType), StringUtils.StringToIntList(openTypeParam));

    private static bool Holds(OpenType type, int param) =>
        type switch
        {
            OpenType.PassLevel => Configure.IsPassLevel(param),
            // Numbers other than 1 and 2 ask for nothing.
            OpenType.PlayerType => Common.RevenueUSDCents > 0 ? param != 2 : param != 1,
            OpenType.GreaterThanRegisterTime => SecondsSinceInstall >= param,
            OpenType.LessThanRegisterTime => SecondsSinceInstall <= param,
            OpenType.LessThanLevel => Configure.GetCurLevelId() < param,
            OpenType.SinceLastLogin => WasAway(param),
            _ => true,
        };

    private static bool WasAway(int seconds)
    {
        // Without an earlier login the answer is no, even for 0 seconds. 90,500 ms away count as
        // 90 seconds.
        var last = PlayerPropertiesManager.Instance.PlayerProperties.LastLoginDate;
        var now = CommonUtils.GetLastSyncServerTime();
        return last > 0 && last < now && (long)(now - last) / 1000 >= seconds;
    }
}
