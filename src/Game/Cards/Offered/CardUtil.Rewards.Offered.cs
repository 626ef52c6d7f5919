/*
 * Gives items to the player and starts the flights of items, coins and node copies, by handing
 * each call on to Gifts or EffectManager. Granting and flying are separate: only the two granting
 * methods here call Gifts. Copies of a node start from the settings of InCardGame, then leave 0.02
 * apart, are greeted only when there is a callback, and sound only on request.
 */
using Engine;
using Game.Common;
using Game.Config;
using Game.UI;
using Game.Wallet;
using static Game.Wallet.SolitaireBIManager;

namespace Game.Cards.Rules;

/// <summary>What <see cref="CardUtil"/> offers besides the rules, which know no wallet and no screen.</summary>
public static class CardUtilRewards
{
    /// <summary>
    /// Adds static methods to the type itself: callers write CardUtil.FlyItem, yet the rules need
    /// no reference to wallet or screen.
    /// </summary>
    extension(CardUtil)
    {
        // Gifts knows items by id, so the type is translated first. The result is the answer of
        // Gifts.
        public static bool AddPlayerItem(CardItemType itemType, int count, ItemChangeReasonArgs? argsBI = null) =>
            Gifts.Grant(CardPassItemModle.ItemTypeToItemId(itemType), count, argsBI);

        /// <summary>Gives a list of "id|count" entries; without a list, nothing.</summary>
        public static void AddRewardItemToPlayer(IEnumerable<string>? rewardList, ItemChangeReasonArgs? argsBI = null) =>
            Gifts.Grant(rewardList ?? [], argsBI);

        public static void FlyItem(
            CardItemType itemType,
            int num,
            Vector2 orgPos,
            Vector2 endPos,
            Action? callBack = null,
            bool isDelay = false,
            FlyItemType flyItemType = FlyItemType.Parabola
        ) => EffectManager.Instance.FlyItem(itemType, num, orgPos, endPos, callBack, isDelay, flyItemType);

        // The amount goes to the effect alone; this method itself adds nothing to the player's
        // coins.
        public static void CardPassFlyGold(int goldNum, Vector2 orgPos, Vector2 endPos, Action? callBack = null) =>
            EffectManager.Instance.FlyGold(goldNum, orgPos, endPos, callBack);

        /// <summary>Copies of a node fly, one after another.</summary>
        public static void CardPassFlyObj(
            int num,
            Vector2 orgPos,
            Vector2 endPos,
            GameObject target,
            Action? callBack = null,
            bool isPlaySound = false
        ) =>
            EffectManager.Instance.Fly(
                EffectManager.InCardGame("", orgPos, endPos, callBack) with
                {
                    Model = target,
                    Count = num,
                    Between = 0.02f,
                    Scatter = 0,
                    IsGreeted = callBack is not null,
                    StartSound = isPlaySound ? "sfx_ui_Common_Item" : "",
                    LandSound = isPlaySound ? "sfx_ui_Common_Coins_down" : "",
                }
            );
    }
}
