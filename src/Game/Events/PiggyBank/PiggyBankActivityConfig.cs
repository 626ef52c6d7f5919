using Game.Config.General;
using Game.Config.Hotel;

namespace Game.Events.PiggyBank;

/// <summary>One bank. Its amounts are coins.</summary>
public sealed class PiggyBankActivityConfig
{
    /// <summary>Banks follow each other in the order of these as texts: give them equal length.</summary>
    public string Id = "";
    public int UnlockLevel;
    public int ShopItemId;

    /// <summary>The gift in a new bank; from how much it can be bought; what it holds at most.</summary>
    public int RewardBegin;
    public int RewardDown;
    public int RewardUp;

    /// <summary>Shown while the store knows no price.</summary>
    public string CurPrice = "";

    /// <summary>Seconds.</summary>
    public int LiveTime;

    /// <summary>When its time is up it falls back to the gift.</summary>
    public bool IsTimeoutClear;

    /// <summary>What a win adds: from the first to below the second.</summary>
    public List<int> RandomDropDiamond = [];

    // For those who keep the table; the game goes by none of them.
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
