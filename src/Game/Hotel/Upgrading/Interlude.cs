using Engine.Animation;
using Game.Homecoming;

namespace Game.Hotel;

/// <summary>
/// Leads from a won hotel level straight to the next one. What home would have shown comes in between: the gifts of the levels,
/// and an upgrade that the player can afford now.
/// </summary>
public static class Interlude
{
    // Until the deliveries that the level held up have been told. An open window would turn to them.
    private const float DeliverySeconds = 0.1f;

    private static ClientMgr Hub => ClientMgr.Instance;

    public static void Begin() => GiveGifts(static () => Tweens.Delay(DeliverySeconds, OfferUpgrade));

    /// <summary>Gives and shows all gifts that the prepared map's levels still owe.</summary>
    public static void GiveGifts(Action then)
    {
        var (gifts, box) = UILevelReward.Claim(Hub.PrepareLevelRewards());
        Whereabouts.Instance.ShouldShowLevelReward = false;
        if (gifts.Count > 0)
            GiftBagOpenController.Show(gifts, box, then);
        else
            then();
    }

    private static void OfferUpgrade()
    {
        // A video may have doubled the coins since the advice was made.
        Hub.UpgradeModel?.CheckUpgradeRecommendUpgradeID();
        var window = Hub.UpgradeModel is { NeedRecommend: true } model ? UpgradeWindow.OpenAdvised(model) : null;
        if (window is null)
            PlayNext();
        else
            window.Next = PlayNext;
    }

    // Does nothing when the player has left the hotel meanwhile.
    private static void PlayNext()
    {
        if (Hub.MapBaseController is { mIsOpen: true })
            HotelWindows.Play(Hub.CurLevelId);
    }
}
