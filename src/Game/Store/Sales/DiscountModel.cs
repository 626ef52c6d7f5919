using Engine;
using Game.Config.Hotel;
using Game.Hotel;
using Sdk.Core;

namespace Game.Store;

/// <summary>
/// Tells of a sale when the player comes home, once a run at most, and then rests for as long as the table says.
/// </summary>
public sealed class DiscountModel : Singletion<DiscountModel>
{
    public static DiscountModel I => Instance;

    /// <summary>Whether a sale runs, and the player has come far enough to be told.</summary>
    public static bool IsOn => IsOldEnough && StoreModel.Instance.GetDiscountOne() is not null;

    /// <summary>She was told since the game started.</summary>
    public bool NoShowUI { get; set; }

    public bool IsDue => !NoShowUI && IsOn;

    private static bool IsOldEnough => HotelUtils.IsArrivedLevel(HotelConfigManager.Instance.HotelGlobalConfig.SaleUnlockLevel);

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
