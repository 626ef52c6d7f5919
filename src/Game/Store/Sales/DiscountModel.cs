using Engine.Data;
using Game.Config.Hotel;
using Game.Hotel;
using Sdk.Core;

namespace Game.Store;

/// <summary>
/// Tells of a sale when the player comes home, once a run at most, and then rests for as long as the table says.
/// </summary>
public sealed class DiscountModel : Singletion<DiscountModel>
{
    private const string ToldAt = "saleNotice_ToldAt";

    public static DiscountModel I => Instance;

    /// <summary>Whether a sale runs, and the player has come far enough to be told.</summary>
    public static bool IsOn => IsOldEnough && StoreModel.Instance.GetDiscountOne() is not null;

    public bool NoShowUI { get; set; }

    public bool IsDue => !NoShowUI && IsOn && !IsResting;

    private static bool IsOldEnough => HotelUtils.IsArrivedLevel(HotelConfigManager.Instance.HotelGlobalConfig.SaleUnlockLevel);

    // Either way: a clock that was set far back does not silence the notice for good.
    private static bool IsResting =>
        long.TryParse(Preferences.GetString(ToldAt), out var told)
        && Math.Abs(Utils.GetTimeStampSeconds() - told) < HotelConfigManager.Instance.HotelGlobalConfig.SaleNoticeRest;

    public bool TryShow()
    {
        if (!IsDue)
            return false;
        NoShowUI = true;
        Preferences.SetString(ToldAt, $"{Utils.GetTimeStampSeconds()}");
        Preferences.Save();
        return UIDiscountController.Show() is not null;
    }

    public string DEBUG_Info() =>
        $"Below the level: {!IsOldEnough}, no sale: {StoreModel.Instance.GetDiscountOne() is null}, shown: {NoShowUI || IsResting}";
}
