using System.Globalization;
using Engine;
using Game.Cards.Rules;
using Game.Events.Activity;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Protocol;
using Sdk.Storage;

namespace Game.Events.PiggyBank;

/// <summary>
/// The player has one bank at a time. Wins fill it; from its minimum on she can buy it, and then gets the next. An empty id means
/// the current bank.
/// </summary>
public sealed partial class PiggyBankActivityModel : ModelBase<PiggyBankActivityModel>
{
    private const string WinKey = StorageCommon.ProgressNote + "PiggyBankWin";

    // Scenes to which the player can go from home.
    private static readonly SceneType[] Elsewhere =
    [
        SceneType.Home,
        SceneType.SeasonMap,
        SceneType.SeasonMap60002,
        SceneType.MapEctype,
        SceneType.MapEctype70002,
        SceneType.CardPassMap,
    ];

    private readonly EventListeners events = new();

    public override string ActivityType => "OPS_EVENT_TYPE_NEW_PIGGY_BANK";

    public static PiggyBankMainUIController? InsWindowUi =>
        UIManager.Instance.GetOpenedWindowByPath<PiggyBankMainUIController>(PiggyBankMainUIController.Path);

    public static PiggyBankWarningController? InsWarningUi =>
        UIManager.Instance.GetOpenedWindowByPath<PiggyBankWarningController>(PiggyBankWarningController.Path);

    /// <summary>
    /// True when a win has not been added to the bank yet. Saved, so that it is added at the next start if the game is closed on
    /// the result.
    /// </summary>
    public bool ShouldAddLevelWin
    {
        get => Notes.GetValueOrDefault(WinKey) is { Length: > 0 };
        set => Notes[WinKey] = value ? "1" : "";
    }

    /// <summary>What is in the player's bank.</summary>
    public int Coins => RecordOf(StorageKey, CurrentId)?.DiamondData ?? 0;

    /// <summary>True once the main window has opened by itself in this run of the game.</summary>
    public bool IsAutoOpenWindow { get; set; }

    /// <summary>While it is true, no bank counts as full. The game itself never sets it.</summary>
    public bool IsAutoOpenFullWindow { get; set; }

    /// <summary>False when the last level was won and the player has not opened the bank since.</summary>
    public bool HasOpen { get; set; } = true;

    private static PiggyBankActivityConfigManager Tables => PiggyBankActivityConfigManager.Instance;

    private static StorageDictionary<string, StorageActivityPiggyBank> Runs => Configure.GetData().ActivityPiggyBank;

    // The bank of this run. Before the player has seen one, it is the first that the run will bring.
    private string CurrentId =>
        Runs.TryGetValue(StorageKey, out var run) ? run.NowDataId
        : IsActivityInitialized() && Tables.GetPiggyBankActivityConfigIDs() is [var first, ..] ? first
        : "";

    private static StorageDictionary<string, string> Notes => StorageManager.Instance.GetStorage<StorageCommon>().Extensions;

    public override string? FaultIn(string configJson) =>
        FaultIn<PiggyBankActivityConfigManager>(configJson, static tables => tables.Fault());

    protected override void ReadRun(ResActivity entry)
    {
        Tables.InitConfigs(entry.Config);
        // Her bank may be gone from the new tables.
        LeaveLostBank();
    }

    /// <summary>With the first yes the run has a record in her save.</summary>
    public override bool IsActivityOpened() =>
        base.IsActivityOpened()
        && Tables.GetPiggyBankActivityConfigs() is [var first, ..]
        && CardPassModle.Instance.IsReached(first.UnlockLevel)
        && !GetOrBeginRun().IsFinishAll;

    /// <summary>After the end a bank stays only if it can be bought.</summary>
    public override bool IsActivityInReward() =>
        base.IsActivityInReward() && Runs.GetValueOrDefault(StorageKey) is { IsFinishAll: false } && GetRewardDiamondNumber() > 0;

    public bool Debug_IsActivityOpened() => base.IsActivityOpened();

    public bool GetAutoOpenState() => IsActivityOpenedWithRes() && !IsAutoOpenWindow;

    public bool GetIsFull() => !IsAutoOpenFullWindow && IsActivityActive() && Coins >= GetConfig()?.RewardUp;

    public int GetActivedPiggyId() => int.TryParse(CurrentId, CultureInfo.InvariantCulture, out var id) ? id : -1;

    public bool CheckIfCanOpen(string configId) =>
        Runs.GetValueOrDefault(StorageKey)?.OpenState.GetValueOrDefault(configId) ?? false;

    public PiggyBankActivityConfig? GetConfig(string configId = "") => Tables.RowOf(configId.Length > 0 ? configId : CurrentId);

    public long GetTimeStamp() => (long)Activity.Utils.GetServerTime();

    /// <summary>Milliseconds that the bank has left; 0 or less when its time is up.</summary>
    public long GetOneDataEndTime(string configId = "")
    {
        if (GetConfig(configId) is not { } row)
            return 0;
        return (RecordOf(StorageKey, row.Id)?.EndTimestamp ?? EndOfLife(row)) - GetTimeStamp();
    }

    public string GetPiggyBankLeftTimeString() => CommonUtils.FormatLongToTimeStr(GetOneDataEndTime());

    /// <summary>The coins in the bank; 0 below its minimum.</summary>
    public int GetRewardDiamondNumber(string configId = "") =>
        GetConfig(configId) is { } row && RecordOf(StorageKey, row.Id)?.DiamondData is { } held && held >= row.RewardDown
            ? held
            : 0;

    /// <summary>
    /// Her record of a bank, to show it or to change it. The first call starts the bank's lifetime, usually when its button
    /// appears at home.
    /// </summary>
    public StorageActivityPiggyBankOneData GetOrBegin(string configId = "")
    {
        var run = GetOrBeginRun();
        return GetConfig(configId) is { } row
            ? run.AllPiggyBankData.GetOrAdd(row.Id, _ => new() { EndTimestamp = EndOfLife(row) })
            : new();
    }

    /// <summary>Her record of the run, which begins when the run is first found open. Without a run or a bank it is not saved.</summary>
    public StorageActivityPiggyBank GetOrBeginRun()
    {
        if (Runs.TryGetValue(StorageKey, out var run))
            return run;
        run = new();
        if (!IsActivityInitialized() || Tables.GetPiggyBankActivityConfigs().Count == 0)
            return run;
        Runs[StorageKey] = run;
        OpenAllBanks(run);
        MoveOn(run);
        return run;
    }

    public void ForceResetStorageActivityData()
    {
        if (Runs.Remove(StorageKey))
            GetOrBeginRun();
    }

    public void SelectNextConfigId() => MoveOn(GetOrBeginRun());

    /// <summary>Adds the amount, or what a win brings if it is 0. Returns how much fitted in.</summary>
    public int AddRandomDiamondData(int amount = 0)
    {
        if (GetConfig() is not { } row)
            return 0;
        var bank = GetOrBegin();
        var room = Math.Max(row.RewardUp - bank.DiamondData, 0);
        if (amount <= 0)
            amount = Host.Random.Next(row.RandomDropDiamond[0], row.RandomDropDiamond[1]);
        var added = Math.Min(amount, room);
        bank.DiamondData += added;
        StorageManager.Instance.SyncForce = true;
        return added;
    }

    /// <summary>
    /// Called when the pelican, who is the old man in the save, has shown the bank: adds his gift, once for each bank.
    /// </summary>
    public void Introduce()
    {
        var bank = GetOrBegin();
        if (bank.OldManOpenState)
            return;
        bank.OldManOpenState = true;
        var gift = GetConfig()?.RewardBegin ?? 0;
        if (gift <= 0)
            return;
        AddRandomDiamondData(gift);
        EventDispatcher.Queue(EventEnum.HOTEL_PIGGYBANK_ADD);
    }

    /// <summary>The step at home after a win. The coins are added whether or not the player waits for the window.</summary>
    public bool PiggyBankCheck()
    {
        if (!ShouldAddLevelWin || !IsActivityOpenedWithRes() || GetIsFull())
            return false;
        var added = 0;
        StorageManager.Instance.InOneWrite(() =>
        {
            ShouldAddLevelWin = false;
            added = AddRandomDiamondData();
        });
        return WorldCheckModel.Instance.OpenAfterWinnings(() => PopUI(added));
    }

    public static bool PopUI(int added) =>
        UIManager.Instance.OpenWindow(PiggyBankRewardAniController.Path, UIWindowType.PopupTip, added) is not null;

    /// <summary>Begins the bank's lifetime anew.</summary>
    public void RefreshNowPiggyBank()
    {
        if (GetConfig() is not { } row)
            return;
        var bank = GetOrBegin();
        if (row.IsTimeoutClear)
        {
            bank.DiamondData = row.RewardBegin;
            bank.LastDiamondData = row.RewardBegin;
        }
        bank.EndTimestamp = EndOfLife(row);
        EventDispatcher.Queue(EventEnum.HOTEL_PIGGYBANK_ADD);
    }

    /// <summary>When the run is over, the bank is closed and the pelican says so.</summary>
    public void CheckActivityEndTimeOut()
    {
        if (!IsActivityResAllDownloaded() || IsActivityOpened())
            return;
        PiggyBankLeadController.Open(PiggyBankLeadController.HotelPiggyBankLeadType.EndActivity);
        Runs.GetValueOrDefault(StorageKey)?.IsFinishAll = true;
    }

    public void DEBUG_ClearStorageActivityData() => Runs.Clear();

    protected override void Awake()
    {
        events.Add(EventEnum.CardPass_EnterCardPass, _ => HasOpen = true);
        events.Add(EventEnum.CardPass_CardPassSuccess, _ =>
        {
            // The levels of an outing have their treasures, and bring the bank nothing.
            if (SceneFsm.mInstance.GetPreSceneType() is SceneType.MapEctype or SceneType.MapEctype70002)
                return;
            // A player in a hurry leaves home before the last win had its turn there.
            if (ShouldAddLevelWin && IsActivityOpenedWithRes())
                AddRandomDiamondData();
            ShouldAddLevelWin = true;
            HasOpen = false;
        });
        events.Add<bool>(EventEnum.HotelLevelSettled, won => ShouldAddLevelWin = won);
        foreach (var arrival in (string[])[EventEnum.OnTransSceneEnd, EventEnum.OnTransSceneEffectEnd])
            events.Add<SceneType>(arrival, DropWinWithoutRoom);
    }

    protected override void OnDestroy() => events.RemoveAll();

    // A win waits while the bank is full, so that a player who buys the bank at once has the coins in the next one. When she goes
    // on from home without buying, it is lost.
    private void DropWinWithoutRoom(SceneType arrivedIn)
    {
        var comesFromHome = SceneFsm.mInstance.GetPreSceneType() is SceneType.Home or SceneType.HomeQZ7;
        if (comesFromHome && Elsewhere.Contains(arrivedIn) && GetIsFull())
            ShouldAddLevelWin = false;
    }

    private static void OpenAllBanks(StorageActivityPiggyBank run) =>
        Tables.GetPiggyBankActivityConfigIDs().ForEach(id => run.OpenState[id] = true);

    private void LeaveLostBank()
    {
        if (Runs.GetValueOrDefault(StorageKey) is not { IsFinishAll: false } run || Tables.RowOf(run.NowDataId) is not null)
            return;
        // A record that never had a bank knows none to move on to.
        if (run.NowDataId.Length == 0)
            ForceResetStorageActivityData();
        else
            MoveOn(run);
    }

    private static void MoveOn(StorageActivityPiggyBank run)
    {
        List<string> banks =
        [
            .. run.OpenState.Keys.Where(static id => Tables.RowOf(id) is not null).Order(StringComparer.Ordinal),
        ];
        // If the bank is no longer in the tables, the first one follows.
        var next = banks.Skip(banks.IndexOf(run.NowDataId) + 1).FirstOrDefault(id => run.OpenState[id]);
        if (next is null)
            run.IsFinishAll = true;
        else
            run.NowDataId = next;
    }

    // Null for a bank that she has not seen.
    private static StorageActivityPiggyBankOneData? RecordOf(string run, string id) =>
        Runs.GetValueOrDefault(run)?.AllPiggyBankData.GetValueOrDefault(id);

    private long EndOfLife(PiggyBankActivityConfig row) => Math.Min(GetTimeStamp() + row.LiveTime * 1000L, (long)EndTime);
}
