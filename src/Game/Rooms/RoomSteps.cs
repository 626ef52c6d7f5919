using Engine;
using Engine.UI;
using Game.Frame;
using Game.Homecoming;
using Game.Rooms.Decorating;
using Game.Rooms.Model;
using Game.UI;
using HotelReason = Protocol.BiEventQuillane.Types.ItemChangeReason;

namespace Game.Rooms;

/// <summary>
/// Steps of decorating that a hook of the <see cref="MethodInjector"/> may replace. The game's own rooms always do what stands here.
/// </summary>
internal static class RoomSteps
{
    private static MethodInjector Hooks => MethodInjector.I;

    public static bool CanAffordPlace(ItemData price) => Hooks.ExAffordNodeTest(UserData.Instance.CanAfford, price);

    public static void PayPlace(ItemData price) =>
        Hooks.ExBuyNodeCost(static price => UserData.Instance.CosumeRes(price, new HotelChangeReason(HotelReason.Star)), price);

    /// <summary>Says where stars come from. A hook may sell what is missing, and then have the place bought.</summary>
    public static void OfferStars(ItemData price, Action buyPlace)
    {
        Hooks.ExBuyNodeLackRes(
            static (onPlay, _, _) => UILackOfStarController.Open(onPlay),
            PlayForStars,
            Hooks.ExLackResAmount(static price => price.count, price),
            buyPlace
        );

        static void PlayForStars(GameObject? tapped)
        {
            Hooks.ExCloseLackRes(static () => UIManager.Instance.CloseWindow(UINameConst.UILackOfStar));
            UIDecorationMainController.I?.BackToMainUIState();
            HomeBar.GotoCardPassBattle();
        }
    }

    public static void AddExp(RoomItem design) =>
        Hooks.ExAddExp(static design => Reputation.Instance.Model?.OnUnlockRoomItem(design), design);

    public static void BeforeExpFlies(int exp) => Hooks.ExFlyExpForeplay(static _ => { }, exp);

    /// <summary>Where experience flies, given its counter at home; null for nowhere.</summary>
    public static GameObject? ExpGoal(GameObject? counter) => Hooks.ExFlyExpTarget(static counter => counter, counter);

    public static string ExpTrail(string usual) => Hooks.ExRoomItemExpEffectPath(EffectManager.Instance.ExpEffectPath, usual);

    public static void DressBoardStar(GameObject star) => Hooks.ExReplaceBoardStar(static _ => { }, star);

    public static void DressExpBadge(Image badge) => Hooks.ExChangeReputationBadge(static () => { }, badge);

    public static bool IsSpecialPlace(int place) => Hooks.ExCantShowSpecialBubbles(static _ => false, place);
}
