using Game.Frame;
using Game.UI;
using Game.Wallet;

namespace Game.Social;

internal static class Presents
{
    /// <summary>Shows gifts that are granted already; the counters change when they land.</summary>
    public static void Fly(int itemId, int count, Vector2 from = default) =>
        EffectManager.Instance.FlyRewards(itemId, count, from, () =>
        {
            Gifts.Landed(itemId);
            // Listeners hear this one after every gift, whatever it is.
            if (itemId != ResourceId.Gold)
                EventDispatcher.Queue(EventEnum.CHANGE_GOLD);
        });
}
