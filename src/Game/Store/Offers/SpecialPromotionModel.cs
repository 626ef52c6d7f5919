using Game.Cards.Rules;
using Game.Common;
using Game.Config.General;
using Game.Frame;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Store;

/// <summary>One bundle, for an hour at a time: daily for a new player, later only after some wins and every few days.</summary>
public sealed partial class SpecialPromotionModel : Manager<SpecialPromotionModel>, ITimedOffer
{
    public const string BUNDLE_PRODUCT_ID = "com.ambergrove.pennmark.bundle1";

    public const int START_LEVEL = 20015;
    public const int FIRST_STAGE_DAYS = 3;
    public const int SECOND_STAGE_DAYS = 7;
    public const int SECOND_STAGE_LEVEL_COUNT = 5;
    public const int LAST_STAGE_CYCLE_DAYS = 3;
    public const int LAST_STAGE_LEVEL_COUNT = 5;
    public const int LAST_TIME_PER_POP = 3600;

    private const long RestAfterPurchase = 3 * Days.Seconds;
    private const string Changed = "Event_SpecialPromotionChange"; // as partners know it

    private readonly EventListeners events = new();
    private int passLevelCountThisTime;

    public bool HasSentIconShowBi { get; set; }

    public bool Available => SecondsLeft > 0 && !IsResting;

    /// <summary>None after the clock was set back to before its hour.</summary>
    public long SecondsLeft => End - Now is > 0 and <= LAST_TIME_PER_POP and var left ? left : 0;

    public Shop? Row => GetConfig();

    private static long Now => Utils.GetTimeStampSeconds();

    private bool IsResting => GetStorage().LastBuyTime > 0 && Now < GetStorage().LastBuyTime + RestAfterPurchase;

    // The end of the hour that runs or ran last, in seconds; 0 when there was none.
    private long End => IsBundleValid() && LastPop != 0 ? LastPop + LAST_TIME_PER_POP : 0;

    private long LastPop => GetStorage().LastPopTime;

    public Shop? GetConfig() => ShopRows.OfGroup.Find(static row => row.Product_id == BUNDLE_PRODUCT_ID);

    public bool IsBundleValid() => GetConfig() is { } row && ShopRows.BundleOf(row) is not null;

    public StorageSpecialPromotion GetStorage() =>
        StorageManager.Instance.GetStorage<StorageHotel>().SpecialPromotionDatas.GetOrAdd(BUNDLE_PRODUCT_ID, static _ => new());

    public void ResetStorage()
    {
        GetStorage().LastPopTime = 0;
        GetStorage().LastBuyTime = 0;
    }

    public bool CheckShouldPop()
    {
        if (!IsBundleValid() || !CardPassModle.Instance.IsReached(START_LEVEL))
            return false;
        if (Utils.GetDayInterval(Now, LastPop) < 1 || Now - LastPop <= LAST_TIME_PER_POP)
            return false;
        var bought = GetStorage().LastBuyTime;
        var installed = (long)StorageManager.Instance.GetStorage<StorageCommon>().InstalledAt / 1000;
        // Days since the installation. A buyer is never new.
        var age =
            bought > 0 ? SECOND_STAGE_DAYS
            : installed == 0 ? 0
            : Utils.GetDayInterval(Now, installed);
        return age switch
        {
            < FIRST_STAGE_DAYS => true,
            < SECOND_STAGE_DAYS => passLevelCountThisTime >= SECOND_STAGE_LEVEL_COUNT,
            _ => passLevelCountThisTime >= LAST_STAGE_LEVEL_COUNT
                && Utils.GetDayInterval(Now, Math.Max(LastPop, bought)) >= LAST_STAGE_CYCLE_DAYS,
        };
    }

    /// <summary>Opens the panel, and with it an hour of the offer. If the panel does not open, the hour is not used up.</summary>
    public bool PopWindow()
    {
        var before = LastPop;
        GetStorage().LastPopTime = Now;
        var isShown = SpecialPromotionPanelController.Show();
        if (isShown)
            EventDispatcher.Queue(EventEnum.OffersChanged, Changed);
        else
            GetStorage().LastPopTime = before;
        return isShown;
    }

    public void OnSendBundle(Shop row)
    {
        if (row.Product_id != BUNDLE_PRODUCT_ID)
            return;
        GetStorage().LastBuyTime = Now;
        EventDispatcher.Queue(EventEnum.OffersChanged, Changed);
    }

    protected override void Awake()
    {
        events.Add<bool>(EventEnum.OnCardPassQuit, won =>
        {
            if (won)
                passLevelCountThisTime++;
        });
        events.Add<Shop>(EventEnum.Event_OnSendBundle, OnSendBundle);
    }

    protected override void OnDestroy()
    {
        events.RemoveAll();
        base.OnDestroy();
    }
}
