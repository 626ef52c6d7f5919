namespace Game.Hotel;

/// <summary>Sells the first guest of its line a souvenir, which may be one that is sold out. Each level finds it empty.</summary>
public sealed partial class VendingMachineComponent(HotelFloor floor, HotelComponentData data)
    : HotelBaseComponent(floor, data),
        ITakesGuests
{
    /// <summary>One place behind the glass.</summary>
    public sealed record VendingGoodsData(int ItemId, int Level)
    {
        /// <summary>True while the place is empty: its goods are sold.</summary>
        public bool IsSell { get; internal set; } = true;
    }

    private readonly List<Guest> guests = [];

    public List<VendingGoodsData> VendingGoodsItemDatas { get; } = [];

    public Guest? CurServiceGuest => guests.FirstOrDefault();

    /// <summary>The ordered goods; 0 for none.</summary>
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

    public bool TryAddGuest(Guest guest)
    {
        guests.Add(guest);
        if (guests.Count == 1)
            guest.CallVendingService();
        return true;
    }

    public bool RemoveGuest(Guest guest)
    {
        if (!guests.Remove(guest))
            return false;
        CurVendingItemId = 0;
        CurServiceGuest?.CallVendingService();
        return true;
    }

    public override void Reset()
    {
        base.Reset();
        guests.Clear();
        CurVendingItemId = 0;
        InitDataAndComponent();
    }

    public override eCanWorkReason WorkFor(Employee? worker) =>
        CurServiceGuest is not { } guest ? eCanWorkReason.NoGuest
        : IsAllItemSellOut() || IsNoGuestNeedItemNow ? eCanWorkReason.NotEnoughMaterial
        : IsNeedServiceStatus(guest) ? eCanWorkReason.OK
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
        if (CurServiceGuest is not { } guest || !IsNeedServiceStatus(guest))
            return;
        SellItem(CurVendingItemId);
        guest.DoService();
    }

    private VendingGoodsData? Stocked(int itemId) => VendingGoodsItemDatas.Find(place => place.ItemId == itemId && !place.IsSell);

    private void InitDataAndComponent()
    {
        VendingGoodsItemDatas.Clear();
        if (VendingGoods.Count < Slots || VendingGoods is [] or [0, ..])
            return;
        var level = Floor.Host.LevelOf(VendingGoods[0]) ?? 0;
        VendingGoodsItemDatas.AddRange(VendingGoods.Take(Slots).Select(id => new VendingGoodsData(id, level)));
    }
}
