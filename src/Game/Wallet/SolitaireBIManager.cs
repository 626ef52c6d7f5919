using Engine;
using Game.Frame;
using Google.Protobuf;
using Protocol;
using Sdk.Network;
using Sdk.Storage;
using static Protocol.BiEventCommon.Types;
using static Protocol.BiEventPennmark.Types;

namespace Game.Wallet;

/// <summary>Through this class the card game sends all its statistics.</summary>
public sealed partial class SolitaireBIManager : AnalyticsFacade<SolitaireBIManager>
{
    /// <summary>Why coins or items changed, with free details.</summary>
    public sealed class ItemChangeReasonArgs(ItemChangeReason reason = ItemChangeReason.Debug, string data1 = "")
    {
        public ItemChangeReason reason { get; set; } = reason;

        public string data1 { get; set; } = data1;

        public string data2 { get; set; } = "";

        public string data3 { get; set; } = "";

        /// <summary>For the caller's own use; it is not sent.</summary>
        public string data4 { get; set; } = "";

        public int boostId { get; set; }

        public Dictionary<string, string> extras { get; private init; } = [];

        public static ItemChangeReasonArgs? Copy(ItemChangeReasonArgs? args) =>
            args is null
                ? null
                : new(args.reason, args.data1)
                {
                    data2 = args.data2,
                    data3 = args.data3,
                    data4 = args.data4,
                    boostId = args.boostId,
                    extras = new(args.extras),
                };
    }

    /// <summary>The card level that is played, or was last. Times are whole seconds since 1970.</summary>
    public LevelInfo LevelInfo { get; private set; } = new();

    /// <summary>The level and the map that the player stands at. The card game sets it.</summary>
    public Func<(int Level, int Map)> Progress { get; set; } = static () => default;

    public void SendGameEvent(
        GameEventType eventType,
        string? data1 = null,
        string? data2 = null,
        string? data3 = null,
        Dictionary<string, string>? extras = null,
        string? status = null,
        bool isAuto = false
    ) =>
        SendEvent(
            new GameEvent
            {
                GameEventType = eventType,
                IsAuto = isAuto,
                Status = status ?? "",
                Data1 = data1 ?? "",
                Data2 = data2 ?? "",
                Data3 = data3 ?? "",
                Extras = { extras ?? [] },
            }
        );

    /// <summary>
    /// The short way for an event with named details: by the type's name. One that does not exist is an error in the log.
    /// </summary>
    public void SendGameEvent(string eventType, string data1 = "", params ReadOnlySpan<(string Key, string Value)> extras)
    {
        var details = new Dictionary<string, string>();
        foreach (var (key, value) in extras)
            details[key] = value;
        if (Enum.TryParse(eventType, out GameEventType type))
            SendGameEvent(type, data1, extras: details);
        else
            Log.Error($"The statistics know no event {eventType}");
    }

    /// <summary>A change without a reason is not sent.</summary>
    public void SendItemChangeEvent(string item, long amount, long current, ItemChangeReasonArgs? args)
    {
        if (args is null)
            return;
        SendEvent(
            new ItemChange
            {
                Item = "ITEM_" + item.ToUpperInvariant(),
                Amount = amount,
                Current = (ulong)current,
                Reason = (BiEventPennmark.Types.ItemChangeReason)args.reason,
                BoostId = (uint)args.boostId,
                Data1 = args.data1,
                Data2 = args.data2,
                Data3 = args.data3,
                Extras = { args.extras },
            }
        );
    }

    /// <summary>A level begins.</summary>
    public void InitLevelInfo(int mapId, int cardPassId, int betPro, int mapType) =>
        LevelInfo = new LevelInfo
        {
            LevelId = (uint)cardPassId,
            MapId = (uint)mapId,
            LevelBet = (uint)betPro,
            MapType = (uint)mapType,
        };

    /// <summary>A level was left: sends its record.</summary>
    public void SendLevelInfoEvent()
    {
        LevelInfo.LevelTime = unchecked((uint)(LevelInfo.LevelEndTime - LevelInfo.LevelStartTime));
        SendEvent(LevelInfo);
    }

    /// <summary>The store has granted its goods. The statistics get this as a second, successful step <c>Prepare</c>.</summary>
    public void SendIAPEvent(string productId, string paymentId) =>
        BIManager.Instance.SendCommonEvent(
            new IapDetail
            {
                IapStep = IapStep.Prepare,
                ProductId = productId,
                PaymentId = paymentId,
                Data = "success",
            }
        );

    protected override IMessage? Wrap(IMessage payload)
    {
        var envelope = payload switch
        {
            LevelInfo level => new BiEventPennmark { LevelInfo = level },
            GameEvent happened => new BiEventPennmark { GameEvent = happened },
            ItemChange change => new BiEventPennmark { ItemChange = change },
            Decoration decoration => new BiEventPennmark { Decoration = decoration },
            _ => null,
        };
        if (envelope is null)
            return null;
        var saved = StorageManager.Instance.TryGetStorage<StorageCommon>();
        envelope.Common = new() { SettingLanguage = saved?.Locale ?? "", Usergroupad = (uint)(saved?.AdsPredictUserGroup ?? 0) };
        if (!SceneFsm.mInstance || !SceneFsm.mInstance.ClientInited)
            return envelope;
        envelope.Common.CurrentCoin = (ulong)CardPlayerModle.Instance.GetPlayerCoinCount();
        var (reached, map) = Progress();
        envelope.Common.MaxLevelId = (uint)reached;
        envelope.Common.MaxMapId = (uint)map;
        return envelope;
    }
}
