using Engine.Drawing;
using Game.Cards.Rules;
using Game.Config;
using Game.Config.Slot;
using Game.Events.Activity;
using Game.Frame;
using Game.Wallet;
using Protocol;
using Sdk.Assets;
using Sdk.Storage;
using static Game.Wallet.SolitaireBIManager;
using ItemChangeReason = Game.Wallet.ItemChangeReason;
using Row = Game.Config.Slot.Reward;

namespace Game.Events.Slot;

/// <summary>The slot machine: card levels pay dollars, dollars buy spins, and spins bring prizes and points in a race.</summary>
public sealed partial class SlotActivityModel : ModelBase<SlotActivityModel>
{
    public const string Type = "OPS_EVENT_TYPE_SLOT";
    public const string GUID = "Slot";
    public const string BIActivityType = "slot";
    public const string RESOURCE_PATH = "EventSlot/";
    public const string DebugTitle = "Slot machine";
    public const string FRAME_FORMAT = "Slot_rank_frame_{0}";
    public const string NUMBER_FORMAT = "Slot_rank_number_{0}";
    public const string PORTRAIT_FORMAT = "Slot_rank_portrait_{0}";
    public const string Atlas = "EventSlot";
    public const string SymbolAtlas = "CommonUI/CommonUI";
    public const int DOLLAR_TO_COIN = 20;
    public const int SLOT_WHEEL_COUNT = 3;

    private const int UsualFirstDollars = 100;

    private static readonly string[] RankKeys = ["gold", "silver", "copper", "normal"];
    private static readonly string[] TypeFormats = [FRAME_FORMAT, NUMBER_FORMAT, PORTRAIT_FORMAT];

    public enum RewardType
    {
        AllInOne = 1,
        TwoAndOne = 2,
        Three = 3,
    }

    public enum RankImageType
    {
        Frame = 0,
        Number = 1,
        Portrait = 2,
    }

    public static SlotConfigManager ConfigMgr => SlotConfigManager.Instance;

    public static Base? ConfigBase => ConfigMgr.BaseList.FirstOrDefault();

    public static SlotOdds Odds => new(ConfigMgr);

    public static StorageDictionary<string, StorageActivitySlot> Data => Configure.GetData().ActivitySlot;

    public static int Dollars => CardPlayerModle.Instance.GetItemCountByItemType(CardItemType.Dollar);

    public override string ActivityType => Type;

    /// <summary>Tokens from the last card level that the button at home has not shown yet.</summary>
    public int levelRewardCount { get; set; }

    /// <summary>Without the machine's sheets the shipped ones are used. Those that are there must make sense.</summary>
    public override string? FaultIn(string configJson)
    {
        var tables = new SlotConfigManager();
        var fault = tables.Read(configJson) is null ? new SlotOdds(tables).Fault : null;
        return fault ?? Race.Model.FaultIn(configJson);
    }

    protected override void ReadRun(ResActivity entry)
    {
        ConfigMgr.InitConfig(entry.Config);
        InitFromServerRank();
    }

    public override void Dispose()
    {
        base.Dispose();
        Rank?.Release();
        Rank = null;
        recordedPlayerRank = 0;
        levelRewardCount = 0;
    }

    // A run that has paid its prize stays closed, even if the clock is set back.
    public override bool IsActivityOpened() => base.IsActivityOpened() && !HasRewarded();

    /// <summary>
    /// False once the run has paid. <see cref="ModelBase.IsActivityActive"/> stays true on that day, because it also answers for
    /// the race, whose standings remain.
    /// </summary>
    public override bool IsActivityActiveWithRes() => base.IsActivityActiveWithRes() && !HasRewarded();

    public StorageActivitySlot GetData() => Data.GetOrAdd(StorageKey, static _ => new());

    public bool HasRewarded() => Data.TryGetValue(StorageKey, out var data) && data.HasRewarded;

    /// <summary>
    /// One spin, paid, won and saved before a reel moves: the symbol of each reel, or null when there was none.
    /// </summary>
    public List<int>? TurnOne(int betIndex, bool isGuide, out List<ItemData>? rewards, out int score)
    {
        rewards = null;
        score = 0;
        if (ConfigMgr.BetList.ElementAtOrDefault(betIndex) is not { } bet || Rank is not { } race || !IsActivityOpened())
            return null;
        var ratio = bet.BetRatio;
        SolitaireBIManager.Instance.SendGameEvent("GameEventSlots", extras: ("bet", $"{ratio}"));
        var cost = Odds.BaseCost;
        if (!Frame.UserData.Instance.CanAfford(cost.id, cost.count * ratio))
            return null;
        var symbols = new List<int>();
        var prizes = new List<ItemData>();
        var points = 0;
        StorageManager.Instance.InOneWrite(() =>
        {
            Row row;
            symbols = isGuide ? GuideResult(out row) : RandomResult(out row);
            prizes = SlotOdds.PrizesOf(row, ratio);
            points = row.Score * ratio;
            Gifts.Take(cost.id, cost.count * ratio, new(ItemChangeReason.Spin));
            // The race's own timer stands still while the computer sleeps.
            race.UpdateAI();
            race.AddScore(points);
            race.ReSortRank();
            var reason = ForPlace(ItemChangeReason.SpinReward, race.PlayerProoerty.MyRank);
            SolitaireBIManager.Instance.SendItemChangeEvent("Chips", points, race.PlayerProoerty.MyScore, reason);
            prizes.ForEach(prize => Gifts.Grant(prize.id, prize.count, reason));
            SaveRankOnActivityEnd();
        });
        rewards = prizes.Count > 0 ? prizes : null;
        score = points;
        return symbols;
    }

    public List<int> RandomResult(out Row reward)
    {
        var data = GetData();
        reward = Odds.Draw(data.GuaranteedCount);
        data.GuaranteedCount = SlotOdds.IsThreeOfAKind(reward) ? 0 : data.GuaranteedCount + 1;
        return Odds.Show(reward);
    }

    public List<int> GuideResult(out Row reward)
    {
        reward = Odds.Guided!;
        return Odds.Show(reward);
    }

    /// <summary>The tokens of a card level that begins now; null outside the event.</summary>
    public SlotDeal? Deal() => IsActivityOpenedWithRes() ? Odds.Deal : null;

    public void OnCardPassRewardDollar(int count) => levelRewardCount = count;

    public List<string> AddFirstTimeCurrency()
    {
        var amount = ConfigBase?.InitCurrency ?? UsualFirstDollars;
        Gifts.Grant(ResourceId.Dollar, amount, new(ItemChangeReason.EventFree) { extras = { ["event_type"] = "slots_events" } });
        return [$"{ResourceId.Dollar}|{amount}"];
    }

    /// <summary>Gives the player her first tokens of a run, once.</summary>
    public void Welcome() =>
        StorageManager.Instance.InOneWrite(() =>
        {
            if (!IsActivityActive() || GetData().HasOpenedUi)
                return;
            AddFirstTimeCurrency();
            GetData().HasOpenedUi = true;
        });

    public Sprite? GetSpriteByName(string resName) => ResourcesManager.Instance.GetSprite(Atlas, resName);

    public string GetFormatByType(int type) => TypeFormats[type];

    public Sprite? GetRankImageSprite(int type, int rank) =>
        GetSpriteByName(
            GetFormatByType(type).Replace("{0}", RankKeys[Math.Clamp(rank, 1, RankKeys.Length) - 1], StringComparison.Ordinal)
        );

    protected override void OnActivityStateUpdate(State stateOld, State stateNew) => JoinRace();

    private static ItemChangeReasonArgs ForPlace(ItemChangeReason reason, int rank) =>
        new(reason) { extras = { ["level"] = $"{rank}" } };
}
