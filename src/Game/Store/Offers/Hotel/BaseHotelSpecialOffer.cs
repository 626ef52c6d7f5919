using Engine;
using Game.Cards.Rules;
using Game.Config;
using Game.Config.General;
using Game.Config.Hotel;
using Game.Frame;
using Game.Hotel;
using Sdk.Core;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Store;

/// <summary>
/// One kind of offer of the hotel game, in several tiers. Won and lost levels open the current tier, a purchase moves on to the
/// next.
/// </summary>
public abstract partial class BaseHotelSpecialOffer(int offerType, List<HotelSpecialOfferConfig> tiers) : ITimedOffer, IDisposable
{
    private readonly EventListeners events = new();

    public int OfferType => offerType;

    /// <summary>The current tier; null after the last.</summary>
    public HotelSpecialOfferConfig? Cfg => tiers.Find(tier => tier.Level == Record.Level);

    public DateTime BeginTime => new(Math.Clamp(Record.BeginTime, 0, DateTime.MaxValue.Ticks), DateTimeKind.Utc);

    public bool IsWorking => Record.BeginTime != 0;

    // A clock that was set back before the beginning also ends the offer.
    public bool Available => IsWorking && Elapsed >= 0 && Elapsed <= Cfg?.Duration && Row is not null;

    public long SecondsLeft => Available ? Cfg!.Duration - Elapsed : 0;

    /// <summary>Counts hours beyond a day, too: "26:03:04".</summary>
    public string TimeLeft(bool inFull) => Utils.GetTimeString("%hh:%mm:%ss", (int)SecondsLeft);

    public Shop? Row => Cfg is { } tier ? StoreModel.Instance.GetShopConfigById(tier.ShopItemId) : null;

    private long Elapsed => (long)(Utils.Now - BeginTime).TotalSeconds;

    private StorageSpecialOffer Record
    {
        get
        {
            var records = StorageManager.Instance.GetStorage<StorageHotel>().SpecialOffers;
            var record = records.GetOrAdd(offerType, static _ => new());
            if (record.Level == 0)
                record.Level = tiers.Min(static tier => tier.Level);
            return record;
        }
    }

    private IEnumerable<(eSpecialOfferOpenType Rule, int Number)> Rules =>
        CheckCanBegin()
            ? Cfg!.OpenType.Zip(Cfg.OpenTypeParam, static (rule, number) => ((eSpecialOfferOpenType)rule, number))
            : [];

    public void Init()
    {
        events.Add(EventEnum.HOTEL_LEVEL_FAILD, _ => OnLevelFaild());
        events.Add(EventEnum.HOTEL_LEVEL_PASS, _ => OnLevelPass(ClientMgr.Instance.CurLevelId));
    }

    public void Dispose()
    {
        events.RemoveAll();
        GC.SuppressFinalize(this);
    }

    public bool CheckCanBegin() => Row is not null && CardPassModle.Instance.IsReached(Cfg!.OpenLevel);

    /// <param name="reached">The level after the one that was won.</param>
    public void OnLevelPass(int reached)
    {
        var opens = false;
        foreach (var (rule, number) in Rules)
        {
            if (rule == eSpecialOfferOpenType.None)
            {
                // The last rule of its row: what stands behind it does not count.
                opens |= reached == Cfg!.OpenLevel;
                break;
            }
            if (rule == eSpecialOfferOpenType.ContinuousLevel)
                opens |= OpensAgain(reached, distance: number);
        }
        if (opens)
            Begin();
    }

    public void OnLevelFaild()
    {
        if (Rules.Any(static each => each.Rule == eSpecialOfferOpenType.LevelFaild && IsLucky(each.Number)))
            Begin();
    }

    /// <summary>Opens the tier and asks for its window at home. An open tier keeps its time.</summary>
    public void Begin()
    {
        Update();
        if (!IsWorking)
        {
            Record.BeginTime = Utils.Now.Ticks;
            EventDispatcher.Queue(EventEnum.OffersChanged, EventEnum.HOTEL_SPECIALOFFER_BEGIN, offerType);
        }
        HotelSpecialOfferModel.Instance.SetPopOffer(offerType);
    }

    public void Update()
    {
        if (IsWorking && !Available)
            End();
    }

    /// <summary>False, and no callback, when the offer does not run.</summary>
    public bool ShowUI(Action? onClosed = null) => OnShowUI(_ => onClosed?.Invoke());

    public abstract GameObject? CreateButton(GameObject parent);

    public void Purchase()
    {
        if (!Available || Cfg is not { } tier)
            return;
        StoreModel.Instance.Purchase(tier.ShopItemId);
        // Reported when the purchase begins, whether it succeeds or not.
        var items = HotelItemModel.Instance;
        foreach (var (id, count) in tier.RewardItemList.Zip(tier.RewardItemCountList))
            HotelBI.Instance.SendItemChangeEvent(
                $"{items.GetItemTypeById(id)}",
                count,
                items.ItemNumber(id),
                new(ItemChangeReason.Bag) { data1 = $"{tier.Id}" }
            );
    }

    /// <summary>Grants the tier that was paid for, which may no longer be the current one. The store shows the goods.</summary>
    public void PurchasedSuccessfully(HotelSpecialOfferConfig tier)
    {
        var items = HotelItemModel.Instance;
        foreach (var (id, count) in tier.RewardItemList.Zip(tier.RewardItemCountList))
        {
            // Without a reason the statistics hear nothing: of coins and diamonds they have heard when the purchase began.
            var isCurrency = items.GetItemTypeById(id) is eBoosterType.Coin or eBoosterType.Diamond;
            items.AddItem(id, count, isCurrency ? null : new(ItemChangeReason.Iap), disEvent: false);
        }
        OnPurchasedSuccessfully();
        if (tier.Level != Record.Level)
            return;
        Record.Level++;
        End();
    }

    protected abstract bool OnShowUI(Action<bool> onClosed);

    protected virtual void OnPurchasedSuccessfully() { }

    // It opens again exactly this many levels after the last time; a level further on is too late.
    private bool OpensAgain(int reached, int distance)
    {
        var map = HotelUtils.GetMapIdByLevelId(reached);
        var hasOpened = Record.MapOpenRecord.TryGetValue(map, out var last);
        if (hasOpened && reached - last != distance)
            return false;
        Record.MapOpenRecord[map] = reached;
        return true;
    }

    // The tables count from 0 to 99: with 0 it happens once in a hundred times, with 99 always.
    private static bool IsLucky(int number) => Host.Random.Next(100) <= number;

    private void End()
    {
        Record.BeginTime = 0;
        EventDispatcher.Queue(EventEnum.OffersChanged, EventEnum.HOTEL_SPECIALOFFER_END, offerType);
    }
}
