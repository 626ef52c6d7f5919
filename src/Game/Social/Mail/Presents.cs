using Game.Frame;
using Game.UI;
using Game.Wallet;

namespace Game.Social;

internal static class Presents
{
    /// <summary>Flies a gift that came by post and is granted already, and tells its counter.</summary>
    public static void Fly(int itemId, int count, Vector2 from = default)
    {
        var land = Gifts.Landing(itemId, count);
        EffectManager.Instance.FlyRewards(itemId, count, from, () =>
        {
            land();
            // This message follows every gift by post, whatever it was. For coins it has just been sent.
            if (itemId != ResourceId.Gold)
                EventDispatcher.Queue(EventEnum.CHANGE_GOLD);
        });
    }
}
