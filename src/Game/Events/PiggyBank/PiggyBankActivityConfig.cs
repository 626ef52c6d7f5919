using Game.Config.General;
using Game.Config.Hotel;

namespace Game.Events.PiggyBank;

/// <summary>One bank. Its amounts are coins.</summary>
public sealed class PiggyBankActivityConfig
{
    /// <summary>The banks come in the order of these ids, compared as text: make them equally long.</summary>
    public string Id = "";
    public int UnlockLevel;
    public int ShopItemId;

    /// <summary>The gift in a new bank, the least for which it can be bought, and the most that it holds.</summary>
    public int RewardBegin;
    public int RewardDown;
    public int RewardUp;

    /// <summary>Shown while the store has not sent a price.</summary>
    public string CurPrice = "";

    /// <summary>Seconds.</summary>
    public int LiveTime;

    /// <summary>When the bank's time is up, only the gift stays in it.</summary>
    public bool IsTimeoutClear;

    /// <summary>The range of what a win adds: the second number is excluded.</summary>
    public List<int> RandomDropDiamond = [];

    // For the authors of the table; the game does not use these.
    public string Name = "";
    public string BoxPriceDiscount = "";
    public string IconPriceDiscount = "";
    public string IconBox = "";
    public string IconBoxFull = "";
    public List<int> OpenType = [];
    public List<int> OpenTypeParam = [];
    public int InitialDiamond;
    public float Price;

    public Shop? GetShopConfig() => HotelConfigManager.Instance.GetShopConfig(ShopItemId);
}
