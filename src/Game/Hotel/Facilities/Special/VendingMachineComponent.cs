using Engine;

namespace Game.Hotel;

/// <summary>Sells the first guest of its line a souvenir, which may be one that is sold out. Each level finds it empty.</summary>
public sealed partial class VendingMachineComponent(HotelFloor floor, HotelComponentData data)
    : HotelBaseComponent(floor, data),
        ITakesGuests
{
    /// <summary>One place behind the glass.</summary>
    public sealed class VendingGoodsData(int itemId, int level, bool isSell, GameObject? itemTransform)
    {
        public int ItemId = itemId;
        public int Level = level;

        /// <summary>True while the place is empty: its goods are sold.</summary>
        public bool IsSell = isSell;

        /// <summary>Its picture; null without a screen.</summary>
        public GameObject? ItemTransform = itemTransform;

        public VendingGoodsData()
            : this(0, 0, isSell: false, itemTransform: null) { }
    }

    private readonly List<Guest> guests = [];

    public List<VendingGoodsData> VendingGoodsItemDatas { get; } = [];

    /// <summary>Who ordered last, even if that guest has left.</summary>
    public Guest? CurServiceGuest { get; private set; }

    /// <summary>The goods ordered last; 0 for none, and after a sale. Goods that a guest gave up on stay wanted.</summary>
    public int CurVendingItemId { get; private set; }

    public override HotelItemData? CurNeedItem => ItemNeed.FirstOrDefault();

    public override bool IsNoGuestNeedItemNow => CurVendingItemId != 0 && IsItemSellOut(CurVendingItemId);

    public static bool IsNeedServiceStatus(Guest guest) => guest.Status == GuestServiceState.CallVendingService;

    public bool IsFull() => VendingGoodsItemDatas.Count > 0 && !IsNeedSupply();

    public bool IsAllItemSellOut() => VendingGoodsItemDatas.TrueForAll(static place => place.IsSell);

    public bool IsItemSellOut(int itemId) => Stocked(itemId) is null;

    public override bool IsNeedSupply() => VendingGoodsItemDatas.Exists(static place => place.IsSell);

    public override void ReceivedSupply() => VendingGoodsItemDatas.ForEach(static place => place.IsSell = false);

    /// <summary>Draws the next guest's order.</summary>
    public int GetRandomItem()
    {
        CurVendingItemId = VendingGoodsItemDatas.Count == 0 ? 0 : Floor.Dice.Pick(VendingGoodsItemDatas).ItemId;
        return CurVendingItemId;
    }

    public bool SellItem(int itemId)
    {
        if (Stocked(itemId) is not { } place)
            return false;
        place.IsSell = true;
        return true;
    }

    public bool TryAddGuest(Guest? guest)
    {
        if (guest is null)
            return false;
        guests.Add(guest);
        if (guests.Count == 1)
            LetFirstOrder();
        return true;
    }

    public bool RemoveGuest(Guest? guest)
    {
        if (guest is null || !guests.Remove(guest))
            return false;
        if (guests.Count > 0)
            LetFirstOrder();
        return true;
    }

    public override void Reset()
    {
        base.Reset();
        guests.Clear();
        CurServiceGuest = null;
        CurVendingItemId = 0;
        InitDataAndComponent();
    }

    public override eCanWorkReason WorkFor(Employee? worker) =>
        guests.Count == 0 ? eCanWorkReason.NoGuest
        : IsAllItemSellOut() || IsNoGuestNeedItemNow ? eCanWorkReason.NotEnoughMaterial
        : guests.Exists(IsNeedServiceStatus) ? eCanWorkReason.OK
        : eCanWorkReason.NoWork;

    protected override void OnUpgrade()
    {
        var wasFull = IsFull();
        InitDataAndComponent();
        if (wasFull)
            ReceivedSupply();
    }

    protected override void WorkDone()
    {
        base.WorkDone();
        if (guests.Find(IsNeedServiceStatus) is not { } guest)
            return;
        SellItem(CurVendingItemId);
        // Before the service, because that lets the next guest order.
        CurVendingItemId = 0;
        guest.DoService();
    }

    private VendingGoodsData? Stocked(int itemId) =>
        itemId == 0 ? null : VendingGoodsItemDatas.Find(place => place.ItemId == itemId && !place.IsSell);

    private void LetFirstOrder()
    {
        CurServiceGuest = guests[0];
        CurServiceGuest.CallVendingService();
    }

    private void InitDataAndComponent()
    {
        VendingGoodsItemDatas.Clear();
        if (VendingGoods.Count < Slots || VendingGoods is [] or [0, ..])
            return;
        var level = Floor.Host.LevelOf(VendingGoods[0]) ?? 0;
        VendingGoodsItemDatas.AddRange(
            VendingGoods.Take(Slots).Select(id => new VendingGoodsData(id, level, isSell: true, itemTransform: null))
        );
    }
}
