/*
 * StoreModel casts the server's 1 and 2 straight to these values; other numbers become None.
 */
namespace Game.Store;

public enum StoreSaleGemDisplayStyle
{
    None = 0,
    Button = 1,
    RedPoint = 2,
}
