using Engine;
using Game.Cards.Rules;
using Game.Config.Hotel;
using Sdk.Core;

namespace Game.Store;

/// <summary>Announces a sale when the player comes home, once in a run of the game.</summary>
public sealed partial class DiscountModel : Singletion<DiscountModel>
{
    public static DiscountModel I => Instance;

    /// <summary>Whether a sale runs, and the player has reached the level for it.</summary>
    public static bool IsOn => IsOldEnough && StoreModel.Instance.GetDiscountOne() is not null;

    /// <summary>True once the sale was announced in this run of the game.</summary>
    public bool NoShowUI { get; set; }

    public bool IsDue => !NoShowUI && IsOn;

    private static bool IsOldEnough =>
        CardPassModle.Instance.IsReached(HotelConfigManager.Instance.HotelGlobalConfig.SaleUnlockLevel);

    public bool TryShow()
    {
        Log.Info(DEBUG_Info());
        if (!IsDue)
            return false;
        NoShowUI = true;
        return UIDiscountController.Show() is not null;
    }

    public string DEBUG_Info() =>
        $"Below the level: {!IsOldEnough}, no sale: {StoreModel.Instance.GetDiscountOne() is null}, shown: {NoShowUI}";
}
