/*
 * Turns convenient arguments into statistics events and hands them to the class's common senders.
 * Typed events go through SendCommonEvent, raw payloads become a ByteString for SendEvent, and
 * tracking by name goes to ThirdPartyTrack. Only TrackIAPLTV decides for itself whether to send,
 * from the totals in StorageCommon.
 */
using Google.Protobuf;
using Sdk.Storage;
using static Protocol.BiEventCommon.Types;

namespace Sdk.Network;

public sealed partial class BIManager
{
    private const ulong MillisecondsADay = 86_400_000;

    public void onThirdPartyTracking(string gameEventType) => ThirdPartyTrack(gameEventType);

    public void SetUserGroupDic(IDictionary<string, string>? groups) => userGroupDic = groups;

    /// <summary>
    /// Null keeps the present filler, whereas null in SetUserGroupDic replaces the groups.
    /// </summary>
    public void SetCommonExtraFiller(ProtoMapFieldFillerFunc? filler) => extraCommonFiller = filler ?? extraCommonFiller;

    /// <summary>
    /// Protobuf string fields refuse null, so a missing product or transaction becomes an empty
    /// string.
    /// </summary>
    public void SendCommonMonetizationIAPEvent(
        CommonMonetizationIAPEventType eventType,
        string placement,
        CommonMonetizationIAPEventFailedReason reason = default,
        string? productId = null,
        string? transactionId = null,
        params string[] args
    ) =>
        SendCommonEvent(
            new CommonMonetizationIAPEvent
            {
                MonetizationEventType = eventType,
                Placement = placement,
                Reason = reason,
                ProductId = productId ?? "",
                TransctionId = transactionId ?? "",
                Params = { args },
            }
        );

    public void SendDebugEvent(IDictionary<string, string> infos) => SendCommonEvent(new DebugEvent { Infos = { infos } });

    /// <summary>
    /// Tracks a purchase of the first days when the total, in US cents, has reached the threshold. The first event has the whole
    /// total.
    /// </summary>
    public void TrackIAPLTV(string eventName, ulong revenue, ulong threshold, uint day)
    {
        if (StorageManager.Instance.TryGetStorage<StorageCommon>() is not { RevenueUSDCents: var total } saved)
            return;
        // The stored total must already include this purchase. The last test also keeps the
        // unsigned subtraction below from wrapping around.
        if (saved.UpdatedAt >= saved.InstalledAt + day * MillisecondsADay || total < threshold || total < revenue)
            return;
        // With a threshold of 1000, purchases of 600, 500 and 300 send nothing, then 11.00 (the
        // whole 1100), then 3.00. With a threshold of 0 no purchase counts as first, and each
        // sends its own amount.
        var isFirst = total - revenue < threshold;
        var cents = isFirst ? total : revenue;
        ThirdPartyTrack(eventName, new() { ["value"] = cents / 100.0, ["currency"] = "USD" });
    }

    public void SendEvent(string payloadType, byte[] payload) => SendEvent(payloadType, ByteString.CopyFrom(payload));

    public void SendEvent(string payloadType, string payload) => SendEvent(payloadType, ByteString.CopyFromUtf8(payload));
}
