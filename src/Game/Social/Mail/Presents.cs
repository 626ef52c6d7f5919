using Game.Frame;
using Game.UI;
using Game.Wallet;

namespace Game.Social;

internal static class Presents
{
    /// <summary>Flies a gift that came by post and is granted already, and tells its counter.</summary>
    public static void Fly(int itemId, int count, Vector2 from = default) =>
        EffectManager.Instance.FlyRewards(itemId, count, from, () =>
        {
            Gifts.Landed(itemId);
            TellCoins(itemId);
        });

    /// <summary>The same for what lay in a letter of the card game: as few pictures as for one, whatever the count.</summary>
    public static void FlyItem(int itemId) => Gifts.FlyItem(itemId, 1, () => TellCoins(itemId));

    // This message follows every gift by post, whatever it was. For coins it has just been sent.
    private static void TellCoins(int itemId)
    {
        if (itemId != ResourceId.Gold)
            EventDispatcher.Queue(EventEnum.CHANGE_GOLD);
    }
}
