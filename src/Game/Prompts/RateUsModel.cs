using Game.Cards.Rules;
using Game.Config;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Prompts;

/// <summary>Asks for a rating at most once a day of the player's own calendar, until the player has answered.</summary>
public sealed class RateUsModel : Singletion<RateUsModel>
{
    /// <summary>True when the question is asked for the first time. Nothing in the game reads it.</summary>
    public bool IsFirstPop { get; set; }

    public StorageRateUs Saved => StorageManager.Instance.GetStorage<StorageHotel>().RateUsData;

    public bool IsUnlocked =>
        QZ7Utils.GetGlobalConfigList() is [var global, ..] && CardPassModle.Instance.IsReached(global.RateUsUnlockLevel);

    public bool ShouldPopUpRateUs()
    {
        if (!IsUnlocked || Saved.Finished)
            return false;
        if (Saved.LastPopUpTime == 0)
            IsFirstPop = true;
        return Saved.LastPopUpTime < CommonUtils.ConvertDateTimeToTimeStampWithZone(Utils.LocalNow.Date);
    }

    public UIWindow? PopUpRateUs(params object[]? objs) => UIManager.Instance.OpenWindow(RateUsController.Path, objs ?? []);
}
