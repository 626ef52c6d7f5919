using Engine;
using Engine.Animation;
using Engine.Input;
using Engine.UI;
using Game.Common;
using Game.Frame;
using Game.UI;
using Game.Wallet;

namespace Game.Store;

/// <summary>Shows goods that are granted already, and flies them to their counters.</summary>
internal static class GoodsShow
{
    private const float Look = 1;
    private const float BetweenGoods = 0.1f;
    private const float FadeSeconds = 0.2f;

    public static void Play(List<Reward> goods)
    {
        AudioManager.Instance.PlaySound(goods.Count > 1 ? "sfx_iap_buybig" : "sfx_iap_buysmall");
        var show = GameObject.Instantiate(UIRoot.LoadPrefab("Store/Bought")!, UIRoot.Instance.EffectRoot);
        var list = show.Find("Goods")!;
        GoodsList.Fill(list, goods);
        EffectManager.Instance.Expect(Look + 0.1f);
        // Declared before it is made, because its own end refers to it, through OnBackKey.
        Tween? look = null;
        look = Tweens.Delay(Look, FlyToCounters).SetReal();
        show.Listen().OnTap(() => look.Complete());
        BackEventManager.Subscribe(OnBackKey, BackEventManager.OverWindows, "goods");

        bool OnBackKey()
        {
            look?.Complete();
            return true;
        }

        void FlyToCounters()
        {
            BackEventManager.UnSubscribe(OnBackKey, BackEventManager.OverWindows);
            foreach (var (i, (item, count)) in goods.Index())
            {
                // The first child of the list is the template of the others.
                var place = show ? list.Children[i + 1].CanvasPosition : default;
                Gifts.Fly(item.Id, count, place, i * BetweenGoods);
            }
            show.GetOrAdd<Group>().BlocksPointers = false;
            show.FadeTo(0, FadeSeconds).OnComplete(show.Destroy);
        }
    }
}
