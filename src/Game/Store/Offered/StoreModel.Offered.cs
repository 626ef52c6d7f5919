using Game.Config.General;

namespace Game.Store;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class StoreModel
{
    /// <summary>The numbers that the first shop table had for the types of row.</summary>
    public enum eProductType
    {
        None = 0,
        Diamond = None,
        Gold = 1,
        Sale = 2,
        Bundle = 3,
        StaterPack = 4,
        SpecialOffer = 5,
        PiggyBank = 6,
        BattlePassGoldenTicket = 8,
        Recall = 9,
        LimitBundle = 12,
    }

    public static string GetProductId(Shop row) => row.Product_id;

    public void AddBuyCount(int id) => AddBuyCount(id, FreeCopies.Of(GetSaleConfigByShopId(id)));
}
