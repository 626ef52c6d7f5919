using Game.Config.Hotel;
using Game.Hotel;
using Sdk.Core;

namespace Game.Store;

/// <summary>Tells of a sale when the player comes home, once a run.</summary>
public sealed class DiscountModel : Singletion<DiscountModel>
{
    public static DiscountModel I => Instance;

    /// <summary>Whether a sale runs, and the player has come far enough to be told.</summary>
    public static bool IsOn => IsOldEnough && StoreModel.Instance.GetDiscountOne() is not null;

    public bool NoShowUI { get; set; }

    public bool IsDue => !NoShowUI && IsOn;

    private static bool IsOldEnough => HotelUtils.IsArrivedLevel(HotelConfigManager.Instance.HotelGlobalConfig.SaleUnlockLevel);

    public bool TryShow()
    {
        if (!IsDue) return false;
        NoShowUI = true;
        return UIDiscountController.Show() is not null;
    }

    public string DEBUG_Info() => $"Below the level: {!IsOldEnough}, no sale: {StoreModel.Instance.GetDiscountOne() is null}, shown: {NoShowUI}";
}
