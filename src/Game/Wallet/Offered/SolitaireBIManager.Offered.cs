/*
 * Sends an event at most once per save: SendOneTimeGameBI looks for a mark in FteBiMap, sets it
 * and only then sends through SendGameEvent, while ad events go straight to BIManager.
 */
using Sdk.Network;
using Sdk.Storage;
using static Protocol.BiEventCommon.Types;
using static Protocol.BiEventPennmark.Types;

namespace Game.Wallet;

public sealed partial class SolitaireBIManager
{
    /// <summary>
    /// The key alone is the mark; the value is not looked at.
    /// </summary>
    private static StorageDictionary<int, bool> SentOnce => StorageManager.Instance.GetStorage<StorageGame>().FteBiMap;

    public bool IsAlreadySendBI(GameEventType eventType) => SentOnce.ContainsKey((int)eventType);

    public void AddFteSendBI(GameEventType eventType) => SentOnce.TryAdd((int)eventType, true);

    /// <summary>Sends the event once in the life of a save.</summary>
    public void SendOneTimeGameBI(
        GameEventType eventType,
        string? data1 = null,
        string? data2 = null,
        string? data3 = null,
        Dictionary<string, string>? extras = null,
        string? status = null,
        bool isAuto = false
    )
    {
        if (IsAlreadySendBI(eventType))
            return;
        // Marked before sending, so an event whose sending throws is not tried again.
        AddFteSendBI(eventType);
        SendGameEvent(eventType, data1, data2, data3, extras, status, isAuto);
    }

    /// <summary>
    /// The reason is the enum's number, cast as it is.
    /// </summary>
    public void SendADEvent(CommonMonetizationAdEventType eventType, string placement, int reason = 0) =>
        BIManager.Instance.SendCommonMonetizationAdEvent(eventType, placement, (CommonMonetizationAdEventFailedReason)reason);
}
