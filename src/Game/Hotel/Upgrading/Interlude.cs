using Game.Homecoming;
using Game.Tasks;
using Game.UI;
using Game.Wallet;

namespace Game.Hotel;

/// <summary>
/// From a win straight to the next level. What home would have brought comes on the way: the levels' gifts, and the upgrade that
/// she can afford now.
/// </summary>
public static class Interlude
{
    private static ClientMgr Hub => ClientMgr.Instance;

    public static void Begin() => GiveGifts(OfferUpgrade);

    /// <summary>Hands over all that the prepared map's levels still owe, and shows it.</summary>
    public static void GiveGifts(Action then)
    {
        var owed = Hub.PrepareLevelRewards();
        var gifts = Gifts.Sum(owed.GetAllCanGet().SelectMany(HotelLevelRewardModel.ItemsOf));
        owed.GetReward();
        Whereabouts.Instance.ShouldShowLevelReward = false;
        if (gifts.Count > 0)
            GiftBagOpenController.Show(gifts, ClaimRewardWindow.PurpleType, then);
        else
            then();
    }

    private static void OfferUpgrade()
    {
        // The shift is over: what is due may be delivered.
        Whereabouts.Instance.IsInTheGame = false;
        var model = Hub.PrepareUpgrades();
        // A video may have doubled the win since the advice was given.
        model.CheckUpgradeRecommendUpgradeID();
        var isAdvised = model.NeedRecommend;
        model.NeedRecommend = false;
        if (isAdvised && UpgradeWindow.Open(model.GetRecommendID()) is { } window)
            window.Closed = PlayNext;
        else
            PlayNext();
    }

    // Whoever has left the hotel meanwhile stays where she is.
    private static void PlayNext()
    {
        if (Hub.MapBaseController is { mIsOpen: true })
            HotelWindows.Play(Hub.CurLevelId);
    }
}
