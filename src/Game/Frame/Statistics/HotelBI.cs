using System.Text.Json;
using Engine;
using Game.Common;
using Game.Config.Hotel;
using Google.Protobuf;
using Protocol;
using Sdk.Network;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Frame;

/// <summary>The hotel game's statistics. Accounts, settings, the store and the rooms report here too.</summary>
public sealed partial class HotelBI : AnalyticsFacade<HotelBI>
{
    private EventDispatcher events = null!;

    /// <summary>The level of each upgrade by its id. The upgrades' owner sets it.</summary>
    public Func<IReadOnlyDictionary<int, int>?>? Upgrades { get; set; }

    /// <summary>The hotel game's coins. Their wallet sets it.</summary>
    public Func<int> Coins { get; set; } = static () => 0;

    protected override bool KeepsOrder => true;

    /// <summary><paramref name="duration"/> is not sent: the message has no field for it.</summary>
    public void SendGameEvent(
        GameEventType type,
        string? data1 = null,
        string? data2 = null,
        string? data3 = null,
        string? status = null,
        ulong duration = 0,
        bool isAuto = false
    ) =>
        SendEvent(
            new GameEvent
            {
                GameEventType = type,
                IsAuto = isAuto,
                Data1 = data1 ?? "",
                Data2 = data2 ?? "",
                Data3 = data3 ?? "",
                Status = status ?? "",
            }
        );

    /// <summary>A change without a reason is not sent.</summary>
    public void SendItemChangeEvent(string item, long amount = 0, long current = 0, HotelChangeReason? args = null)
    {
        if (args is null)
            return;
        SendEvent(
            new ItemChange
            {
                Item = $"ITEM_{item}".ToUpperInvariant(),
                Amount = amount,
                Current = (ulong)current,
                Reason = args.reason,
                BoostId = args.boostId,
                Data1 = args.data1 ?? "",
                Data2 = args.data2 ?? "",
                Data3 = args.data3 ?? "",
            }
        );
    }

    /// <summary>The card game's reason that a table names; Debug when there is none.</summary>
    public static BiEventPennmark.Types.ItemChangeReason ParseItemChangeReason(string? name) =>
        TryParse(name, out BiEventPennmark.Types.ItemChangeReason reason, without: "ItemChangeReason") ? reason : default;

    protected override void Awake()
    {
        events = EventDispatcher.Instance;
        events.AddEventListener(EventEnum.OnDialogueContext, OnProgress);
        events.AddEventListener(EventEnum.OnReputationUpLv, OnProgress);
    }

    protected override void OnDestroy()
    {
        events.RemoveEventListener(EventEnum.OnDialogueContext, OnProgress);
        events.RemoveEventListener(EventEnum.OnReputationUpLv, OnProgress);
    }

    protected override IMessage? Wrap(IMessage payload)
    {
        var envelope = payload switch
        {
            LevelInfo level => new BiEventQuillane { LevelInfo = level },
            GameEvent happened => new BiEventQuillane { GameEvent = happened },
            ItemChange change => new BiEventQuillane { ItemChange = change },
            Decoration decoration => new BiEventQuillane { Decoration = decoration },
            OpsEvent ops => new BiEventQuillane { OpsEvent = ops },
            _ => null,
        };
        if (envelope is null)
            return null;
        var hotel = StorageManager.Instance.GetStorage<StorageHotel>();
        var saved = StorageManager.Instance.GetStorage<StorageCommon>();
        envelope.Common = new()
        {
            CurrentDiamond = (ulong)hotel.DiamondData.GetValue(),
            CurrentCoin = (ulong)Coins(),
            CurrentEnergy = (ulong)hotel.EnergyData.GetValue(),
            MaxLevelId = (uint)hotel.MaxLevel,
            MaxMapId = (uint)(hotel.MaxLevel / HotelConfigManager.MapGrade),
            Upgrade = Upgrades?.Invoke() is { Count: > 0 } levels ? JsonSerializer.Serialize(levels) : "",
            SettingLanguage = saved.Locale ?? "",
            Offline = !APIManager.Instance.HasNetwork,
            Usergroupad = (uint)saved.AdsPredictUserGroup,
        };
        return envelope;
    }

    private void OnProgress(BaseEvent message)
    {
        var type =
            message.type == EventEnum.OnDialogueContext
                ? GameEventType.GameEventFteStoryRoom2
                : GameEventType.GameEventPrestigeUpgrade;
        if (message.Optional<object>(0) is { } where && message.Optional<object>(1) is { } what)
            SendGameEvent(type, $"{where}", $"{what}");
    }

    /// <summary>
    /// Reads a name as tables write it: "GAME_EVENT_UPGRADE", or "ITEM_CHANGE_REASON_ADS" for the reason Ads, whose own name is
    /// <paramref name="without"/> the first words.
    /// </summary>
    internal static bool TryParse<T>(string? written, out T value, string? without = null)
        where T : struct, Enum
    {
        var name = StringUtils.UPPER_UNDERLINE_2_UpperCamelCase(written ?? "");
        if (without is not null)
            name = name.Replace(without, "");
        // Enum.TryParse alone would also take numbers and lists.
        if (Enum.TryParse(name, out value) && Enum.IsDefined(typeof(T), name))
            return true;
        value = default;
        Log.Error($"parse bi {typeof(T).Name} error: {written}");
        return false;
    }
}
