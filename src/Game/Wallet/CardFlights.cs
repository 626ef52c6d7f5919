using Engine;
using Game.Cards.Rules;
using Game.Config;
using Game.UI;

namespace Game.Wallet;

/// <summary>
/// Items fly from a place to a place and then call back, once, with the first that lands. A gift that goes to its counter flies by
/// <see cref="Gifts"/>.
/// </summary>
public static partial class CardFlights
{
    extension(CardUtil)
    {
        /// <summary>
        /// One picture of the item; of coins as many as the amount is worth. A late start spreads several rewards.
        /// </summary>
        public static void FlyItem(
            CardItemType itemType,
            int num,
            Vector2 orgPos,
            Vector2 endPos,
            Action? callBack = null,
            bool isDelay = false,
            FlyItemType flyItemType = FlyItemType.Parabola
        )
        {
            if (CardPassItemModle.GetItemConfigByItemType(itemType)?.ItemIcon is not { Length: > 0 } icon)
            {
                callBack?.Invoke();
                return;
            }
            var isCoin = itemType == CardItemType.Gold;
            EffectManager.Instance.Fly(
                new Flight(icon, orgPos, endPos)
                {
                    Count = isCoin ? EffectManager.GetFlyGoldCount(num) : 1,
                    Path = flyItemType,
                    Scatter = 30,
                    Delay = isDelay ? 0.1f + 0.4f * Host.Random.NextSingle() : 0,
                    StartSound = isCoin ? "sfx_ui_Common_Coins" : "sfx_ui_Common_Item",
                    LandSound = "sfx_ui_Common_Coins_down",
                    Landed = index =>
                    {
                        if (index == 0)
                            callBack?.Invoke();
                    },
                }
            );
        }
    }
}
