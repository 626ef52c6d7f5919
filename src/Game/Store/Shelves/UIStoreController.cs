using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config.General;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.UI;
using Sdk.Plugins;
using static Game.Store.eStoreProductType;

namespace Game.Store;

/// <summary>
/// The store: a sheet of cards that scrolls sideways. It begins with the rows of the main page, and a card that brings the rest.
/// </summary>
[WindowPath(UINameConst.ShopUI)]
public partial class UIStoreController : UIWindow
{
    protected const string Folder = "UI/Osk3UI/Shop/";

    private static readonly Dictionary<eStoreProductType, (string Tree, Func<GameObject, UIStoreBaseItem> View)> Cards = new()
    {
        [Gold] = ("ShopItemSmall", static card => card.GetOrAdd<UIStoreSmallItem>()),
        [Diamond] = ("ShopItemDiamond", static card => card.GetOrAdd<UIStoreDiamondItem>()),
        [Bundle] = ("ShopItemBig", static card => card.GetOrAdd<UIStoreBigItem>()),
        [LimitBundle] = ("ShopItemLimitPurchase", static card => card.GetOrAdd<UIStoreLimitItem>()),
        [WatchRewardVideo] = ("ShopItemRV", static card => card.GetOrAdd<UIStoreSmallFreeItem>()),
        [RemoveAds] = ("ShopItemDV", static card => card.GetOrAdd<UIStoreRemoveAds>()),
    };

    private readonly List<UIStoreBaseItem> items = [];
    private GameObject more = null!;
    private GameObject gift = null!;
    private bool showsAll;
    private float untilRefresh;
    private (long Day, int Sales) seen;

    public static UIStoreController? Shown => UIManager.Instance.GetOpenedWindowByPath<UIStoreController>(UINameConst.ShopUI);

    public UICurrencyController CurrencyController { get; private set; } = null!;

    /// <summary>The rows on sale, and whether each is on the main page.</summary>
    protected virtual IEnumerable<(Shop Row, bool OnMainPage)> Rows =>
        from row in ShopRows.OfGroup
        where IsOffered(row)
        select (row, row.OnMainPage);

    protected virtual bool HasGift => StoreModel.Instance.CfgFree is not null;

    // Two other stores derive from this one; the home bar makes way only for the main one.
    private bool IsMainStore => WindowName == UINameConst.ShopUI;

    /// <summary>Makes cards ahead of the first visit.</summary>
    public static void InitPool()
    {
        Pool.Fill(Folder + Cards[Bundle].Tree, 5);
        Pool.Fill(Folder + Cards[Gold].Tree, 6);
    }

    /// <summary>Where goods other than coins land.</summary>
    public GameObject GetFlyEndPoint() => GetItem("Shop/FlyGoldPoint");

    public GameObject GetMoreBtn() => more;

    /// <summary>The whole window, at which the lesson ends.</summary>
    public GameObject GetMiddleItemBtn() => Node;

    /// <summary>Adds the rows that are not on the main page.</summary>
    public void RefreshALL()
    {
        if (showsAll)
            return;
        showsAll = true;
        Build();
        GlideBack();
    }

    /// <summary>The cards go first, and the window sounds as it is gone.</summary>
    public void OnClickClose()
    {
        if (IsClosing)
            return;
        Close(static () => AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel"));
        items.ForEach(static item => Leave(item.Node));
        Array.ForEach([gift, more], Leave);
    }

    protected override void PrivateAwake()
    {
        AwakeSheet();
        CurrencyController = GetItem<UICurrencyController>("Shop/TopGroup/UICurrencyGroup");
        CurrencyController.HideShopButton();
        CurrencyController.CountsUp = true;
        BindClick("Shop/TopGroup/CloseButton", OnClickClose, sound: "");
        gift = MakeGift(smallPanel);
        more = GameObject.Instantiate(Resources.Load<GameObject>(Folder + "ShopItemExpand")!, smallPanel);
        BindClick("ExpandButton", RefreshALL, parent: more);
    }

    /// <summary>The card that costs nothing.</summary>
    protected virtual GameObject MakeGift(GameObject panel)
    {
        var card = GameObject.Instantiate(Resources.Load<GameObject>(Folder + "ShopItemGift")!, panel);
        FreeButton.Bind(
            GetItem("GetButton", card),
            "UI_shop_take",
            static () => StoreModel.Instance.CanClaimFree() ? 0 : StoreModel.Instance.FreeTimeRemain,
            static () => StoreModel.Instance.Claim()
        );
        return card;
    }

    protected override void AddEventListener()
    {
        AddEvent(
            [
                EventEnum.HOTEL_PURCHASE_SUCCESS,
                EventEnum.HOTEL_CLAIM_FREE_SUCCESS,
                EventEnum.STORE_SALE_UPDATE,
                EventEnum.OnRemoveAds,
            ],
            Refresh
        );
        AddEvent<GameGuideTypeEvent>(EventEnum.OnLessonEnded, lesson =>
        {
            if (lesson.Lesson == QZ7GameGuideType.OpenShop)
                OnDoOpenShop();
        });
    }

    protected override void OnOpenWindow(object[] objs)
    {
        if (IsMainStore)
            HomeBar.HideOtherUIForPopPanel();
        EffectManager.Instance.RemoveCounters(CounterOf);
        EffectManager.Instance.AddCounters(CounterOf);
        showsAll = false;
        var seconds = Build();
        scroll.Normalised = Vector2.UnitY;
        StoreModel.Instance.SendActivityBI();
        Tweens.Delay(seconds, () => CurrencyController.ShowFeedbackEffect(TopCurrencyType.All), Node);
        OpenLesson(seconds);
    }

    // A sale or a day may end while the store is open.
    protected override void Tick(float dt)
    {
        untilRefresh -= dt;
        if (untilRefresh > 0)
            return;
        untilRefresh = 1;
        var now = (Days.Today, StoreModel.Instance.SaleConfigs.Values.Count(static sale => sale.IsOn));
        if (now != seen)
            Refresh();
        seen = now;
    }

    protected override void OnCloseWindow(bool destroy)
    {
        StopGliding();
        ReleaseCards();
        EffectManager.Instance.RemoveCounters(CounterOf);
        StoreModel.Instance.CheckVerifyUnfulfilledPayments();
        if (IsMainStore)
            EventDispatcher.Queue(EventEnum.OnCloseShopController);
    }

    internal static bool HasCardFor(eStoreProductType type) => Cards.ContainsKey(type);

    private static bool IsOffered(Shop row)
    {
        if (!row.OnSale || row.IsForHotel)
            return false;
        if (row.Type == RemoveAds && !StoreRemoveAdsModel.Instance.CanRemoveAd())
            return false;
        return row.OnMainPage ? IsListed(row) : row.Type is not (LimitBundle or WatchRewardVideo);
    }

    // A row for a video is no product of the store. Until the store has answered, all rows are shown.
    private static bool IsListed(Shop row)
    {
        if (row.Type == WatchRewardVideo || SDK.GetInstance().iapManager.GetAllProductInfo() is not { } products)
            return true;
        return products.Any(product => product.definition.storeSpecificId == row.Product_id);
    }

    private GameObject? CounterOf(int resourceId) => resourceId == ResourceId.Gold ? null : GetFlyEndPoint();

    // What "more" brings stands behind the main page.
    private IEnumerable<Shop> Page() =>
        from each in Rows
        where (each.OnMainPage || showsAll) && HasCardFor(each.Row.Type) && StoreModel.CanGrant(each.Row)
        orderby each.OnMainPage descending
        select each.Row;

    private void Refresh() => items.ForEach(static item => item.Refresh());

    /// <summary>Makes the cards anew and moves them in; returns the seconds that this takes.</summary>
    private float Build()
    {
        StopGliding();
        ReleaseCards();
        foreach (var row in Page())
        {
            var (tree, viewOf) = Cards[row.Type];
            var item = viewOf(Pool.Take(Folder + tree)!);
            item.Node.SetParent(item.ItemType == UIStoreItemType.Big ? bigPanel : smallPanel);
            item.Node.Name = $"Row{row.Id}";
            item.Init(row);
            items.Add(item);
        }
        gift.Active = HasGift;
        more.Active = !showsAll && Rows.Any(static each => !each.OnMainPage);
        var cards = items.ToLookup(static item => item.ItemType == UIStoreItemType.Big, static item => item.Node);
        GameObject[] small = [gift, .. cards[false], more];
        return Arrange([.. cards[true]], Array.FindAll(small, static card => card.Active));
    }

    private void ReleaseCards()
    {
        items.ForEach(static item => Pool.Give(item.Node));
        items.Clear();
    }
}
