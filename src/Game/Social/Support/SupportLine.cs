/*
 * Fetches the conversation with support and sends messages to it, keeping the last list and the
 * last message for the window to read. A subclass adds the address and the level and calls Send.
 * Callers start a request and read the matching property in its result callback; a failure is
 * logged and passed on without its code.
 */
using System.Globalization;
using Engine;
using Game.Frame;
using Protocol;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;

namespace Game.Social;

/// <summary>The conversation with support. Each request has its own callbacks.</summary>
public abstract class SupportLine<T> : Singletion<T>
    where T : SupportLine<T>, new()
{
    /// <summary>The last list that arrived.</summary>
    public SListUserComplainMessage? MessageList { get; private set; }

    /// <summary>The message last sent, whether it arrived or not.</summary>
    public UserComplainMessage? TempSendMessage { get; private set; }

    protected static StorageCommon Common => StorageManager.Instance.GetStorage<StorageCommon>();

    /// <summary>
    /// A failed request leaves the earlier list in place.
    /// </summary>
    public void GetMessageList(Action? resultCB, Action? errorCB) =>
        APIManager.Instance.Send<CListUserComplainMessage, SListUserComplainMessage>(
            new(),
            reply =>
            {
                // Stored before the callback runs, because the callback reads MessageList.
                MessageList = reply;
                resultCB?.Invoke();
            },
            (code, text, _) => Fail(code, text, errorCB)
        );

    protected void Send(string message, string email, int lastLevel, Action? resultCB, Action? errorCB)
    {
        // Kept before the request goes out, so that the window can add it as a row on success
        // without fetching the list again. The next call replaces it, so callers must not overlap
        // two sendings if they read it afterwards.
        TempSendMessage = new()
        {
            Message = message,
            Email = email,
            LastLevel = (uint)lastLevel,
            PlayerId = Common.PlayerId,
            CreatedAt = TimeUtils.GetTimeStampMilliseconds(),
            RevenueUsdCents = Common.RevenueUSDCents,
            ResVersion = Common.ResVersion ?? "",
            DeviceType = DeviceHelper.GetDeviceType(),
            DeviceModel = DeviceHelper.GetDeviceModel(),
            DeviceMemory = DeviceHelper.GetTotalMemory().ToString(CultureInfo.InvariantCulture),
            NetworkType = DeviceHelper.GetNetworkStatus().ToString(),
            Platform = DeviceHelper.GetPlatform(),
            NativeVersion = DeviceHelper.GetVersionCode().ToString(CultureInfo.InvariantCulture),
        };
        APIManager.Instance.Send<CSendUserComplainMessage, SSendUserComplainMessage>(
            new() { Message = TempSendMessage },
            _ => resultCB?.Invoke(),
            (code, text, _) => Fail(code, text, errorCB)
        );
    }

    /// <summary>
    /// Both requests fail through here. The server's text goes only to the log; what the player is
    /// told is up to errorCB.
    /// </summary>
    private static void Fail(ErrorCode code, string text, Action? errorCB)
    {
        Log.Info($"Support was not reached: {code} {text}");
        errorCB?.Invoke();
    }
}
