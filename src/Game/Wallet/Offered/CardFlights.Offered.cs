using Game.Cards.Rules;
using Game.Common;
using Game.Config;

namespace Game.Wallet;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class CardFlights
{
    extension(CardUtil)
    {
        public static void CardPassFlyGold(int goldNum, Vector2 orgPos, Vector2 endPos, Action? callBack = null)
        {
            AudioManager.Instance.PlaySound("Solitaire_CoinMoveBegin");
            CardUtil.FlyItem(CardItemType.Gold, goldNum, orgPos, endPos, callBack);
        }
    }
}
