using Engine;
using Game.Cards.Rules;
using Game.Config.Hotel;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>
/// The facilities of the current map: which the player has, their levels, and the upgrades that are on their way.
/// </summary>
public sealed partial class HotelUpgradeModel : IDisposable
{
    // No delivery's window opens before the map has been prepared for this long.
    private const float FirstLookSeconds = 1;

    // The windows beside which a delivery's may open at home.
    private static readonly string[] MayBeOpen =
    [
        UINameConst.UIMainGroup,
        UINameConst.UIDecorationMain,
        UINameConst.UICurrencyGroup,
        UINameConst.UpgradeUI,
        WorldLessonWindow.Path,
    ];

    private readonly Dictionary<int, HotelUpgradeItem> items = [];
    private readonly List<HotelUpgradeConfig> rows;
    private readonly StorageMap map;
    private readonly EventListeners listeners = new();
    private float age;

    public HotelUpgradeModel(int mapId)
    {
        var tables = HotelConfigManager.Instance;
        var saved = HotelMapModel.Instance.GetStorageByMapID(mapId);
        map = saved ?? new StorageMap();
        // All who read the map's table find it in this order from now on.
        if (saved is not null)
            tables.HotelUpgradeConfigs = [.. tables.HotelUpgradeConfigs.OrderBy(static row => row.RecommendPriority)];
        rows = saved is null ? [] : tables.HotelUpgradeConfigs;
        Cfgs = rows.GroupBy(static row => row.ItemId).ToDictionary(static item => item.Key, static item => item.ToList());
        Goods = new GoodsValues(rows, tables.ToolsAreaConfigs, id => GetUpgradeItemByID(id)?.Level ?? 0);
        queue = rows.FindAll(static row => row is { ShowPriority: > 0, RecommendPriority: > 0 });
        if (saved is null)
            return;

        // A facility that is no longer in the table stays in the save.
        foreach (var record in map.Upgrades)
            if (Cfgs.TryGetValue(record.Id, out var levels) && !IsUnlock(record.Id))
                Add(new HotelUpgradeItem(record, levels));
        rows.ForEach(row => CheckUnLockItem(row));
        // A map's first advice leaves no rows out yet.
        if (FilterIds.Count > 0)
            UpdateRecommend();
        else
            CurRecommendUpgradeID = FindAdvice();
        listeners.Add(EventEnum.HOTEL_LEVEL_PASS, OnLevelPass);
        ClientMgr.Instance.AddTick(Tick);
        if (items.Count == 0)
            Log.Error($"No facility of the hotel map {mapId} is open");
    }

    /// <summary>The rows of each facility, by its id.</summary>
    public Dictionary<int, List<HotelUpgradeConfig>> Cfgs { get; }

    /// <summary>The prices of goods at the player's levels.</summary>
    public GoodsValues Goods { get; }

    /// <summary>The level of each facility that the player has, for the statistics.</summary>
    public Dictionary<int, int> DicUpgradeItemLvMap { get; set; } = [];

    /// <summary>Upgrades that are finished and not yet shown.</summary>
    public List<int> LstUpgradeOK { get; } = [];

    /// <summary>True when the delivery window may open by itself.</summary>
    public bool CanShowArrive { get; set; }

    public bool IsUnlock(int id) => items.ContainsKey(id);

    public HotelUpgradeItem? GetUpgradeItemByID(int id) => items.GetValueOrDefault(id);

    public List<HotelUpgradeConfig>? GetUpgradeLstByID(int id) => Cfgs.GetValueOrDefault(id);

    public bool IsUpgrade(int id) => GetUpgradeItemByID(id) is { Level: > 0 };

    public HotelUpgradeConfig? GetConfigByID(int id) => Goods.Row(id, GetUpgradeItemByID(id)?.Level ?? 0);

    /// <summary>At the highest level, the row of that level.</summary>
    public HotelUpgradeConfig? GetNextConfigByID(int id)
    {
        var next = GetUpgradeItemByID(id) is { } item ? Math.Min(item.Level + 1, item.MaxLevel) : 1;
        return Goods.Row(id, next);
    }

    public HotelUpgradeConfig? GetMaxConfig(int id) => GetUpgradeLstByID(id)?.MaxBy(static row => row.Level);

    /// <summary>A row of each facility that is offered: those that the player has come first.</summary>
    public IEnumerable<HotelUpgradeConfig> Listed() =>
        Cfgs
            .Values.Select(static levels => levels[0])
            .Where(static row => row.ShowPriority > 0)
            .OrderBy(row => !IsUnlock(row.ItemId))
            .ThenBy(static row => row.ShowPriority);

    public List<HotelUpgradeItem> GetAllUpgrading() => [.. items.Values.Where(static item => item.IsUpgrading)];

    public void StartUpgrade(int id)
    {
        if (GetUpgradeItemByID(id) is not { } item)
            return;
        item.StartUpgrade();
        if (!item.IsUpgrading || id != GetRecommendID())
            return;
        AddFilter(CurRecommendUpgradeID);
        UpdateRecommend();
    }

    /// <summary>Finishes a running upgrade: its time is up, or the caller has taken the price.</summary>
    public void SpeedUp(int id)
    {
        if (GetUpgradeItemByID(id)?.UpgradeNow() == true)
            LstUpgradeOK.Add(id);
    }

    /// <summary>Finishes a running upgrade for diamonds; false when the player has too few.</summary>
    public bool BuySpeedUp(int id)
    {
        var isPaid = false;
        StorageManager.Instance.InOneWrite(() =>
        {
            isPaid = HotelDiamondModel.Instance.CostDiamond(
                GetUpgradeItemByID(id)?.SpeedUpPrice ?? 0,
                new(ItemChangeReason.Speedup)
            );
            if (isPaid)
                SpeedUp(id);
        });
        return isPaid;
    }

    public void AfterWatchVideo(int id) => GetUpgradeItemByID(id)?.AfterWatchVideo();

    /// <summary>Gives the player the facility of a level-0 row, if she has come far enough.</summary>
    public bool CheckUnLockItem(HotelUpgradeConfig cfg)
    {
        if (cfg.Level != 0 || IsUnlock(cfg.ItemId) || !CardPassModle.Instance.IsReached(cfg.UnlockLevelId))
            return false;
        var record = new StorageMapUpgradeItem { Id = cfg.ItemId };
        map.Upgrades.Add(record);
        Add(new HotelUpgradeItem(record, Cfgs[cfg.ItemId]));
        return true;
    }

    /// <summary>Notes the level that a facility has reached.</summary>
    public void OnItemUpgrade(int id, int curLv) => DicUpgradeItemLvMap[id] = curLv;

    public void OnLevelPass(BaseEvent message)
    {
        var hasOpened = false;
        foreach (var row in rows)
        {
            if (!CheckUnLockItem(row))
                continue;
            hasOpened = true;
            EventDispatcher.Queue(EventEnum.HOTEL_COMPONENT_UNLOCK, row.ItemId);
        }
        foreach (var item in items.Values)
            item.ResetWatchRVTimes();
        if (hasOpened)
            UpdateRecommend();
    }

    /// <summary>Finishes due upgrades, but not during a level.</summary>
    public void Tick(float dt)
    {
        age += dt;
        if (Whereabouts.Instance.IsInTheGame)
            return;
        foreach (var item in items.Values)
        {
            item.FollowClock();
            if (item.IsDue)
                SpeedUp(item.Id);
        }
        if (age > FirstLookSeconds)
            CheckUpgradeComplete();
    }

    public void CheckUpgradeComplete()
    {
        if (CanShowArrive && LstUpgradeOK.Count > 0 && !Curtain.HidesScene && IsScreenFree())
            OpenUI();
    }

    public void OpenUI() => UIManager.Instance.OpenWindow(UINameConst.DeliveryUI, UIWindowType.PopupTip);

    public bool CheckAndOpen()
    {
        if (LstUpgradeOK.Count == 0)
            return false;
        OpenUI();
        return true;
    }

    public void DEBUG_timeover() => GetAllUpgrading().ForEach(static item => item.DEBUG_timeover());

    public void Dispose()
    {
        listeners.RemoveAll();
        ClientMgr.Instance.RemoveTick(Tick);
    }

    private void Add(HotelUpgradeItem item)
    {
        items.Add(item.Id, item);
        OnItemUpgrade(item.Id, item.Level);
    }

    private static bool IsScreenFree()
    {
        if (!SceneFsm.mInstance.IsAtHome)
            return UIManager.Instance.Stack is [UpgradeWindow];
        if (HotelWorldGuideManager.Instance is { HoldsHome: true, TeachesUpgrades: false })
            return false;
        return UIManager.Instance.OnlyThisUIOpen(MayBeOpen);
    }
}
